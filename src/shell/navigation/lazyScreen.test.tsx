/*
 * One screen fails twice, first in loading its code and then in drawing, and each press of the
 * button has to get it one step further.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { lazyScreen } from './lazyScreen';

test('a screen that cannot load, or cannot draw, says so and can be tried again', async () => {
  let isOffline = true;
  let isBroken = true;
  function Content() {
    if (isBroken) throw new Error('no such child');
    return <Text>Ann</Text>;
  }
  const Screen = lazyScreen(async () => {
    if (isOffline) throw new Error('offline');
    return { default: Content };
  });
  // React reports the error that a component throws on the console, which would clutter the test's
  // output.
  const complaint = jest.spyOn(console, 'error').mockImplementation(() => {});

  render(<Screen />);
  expect(await screen.findByText("This page couldn't load.")).toBeTruthy();
  isOffline = false;
  fireEvent.press(screen.getByText('Try again'));
  // The code has loaded by now; the same words come from the boundary around the content.
  expect(await screen.findByText("This page couldn't load.")).toBeTruthy();
  isBroken = false;
  fireEvent.press(await screen.findByText('Try again'));
  expect(await screen.findByText('Ann')).toBeTruthy();
  complaint.mockRestore();
});
