/*
 * Tests both ways of leaving a screen. `goBack` runs in a real native stack, because the result
 * that counts is the list of routes left over. `handleBackPress` runs on fake screens, with
 * `BackHandler` replaced by a set of handlers that the test can press itself.
 */
import { NavigationContainer, createNavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { goBack, handleBackPress } from './NavigationUtils';

// With `Menu` named, the stack Home, List, Form is cut down to Home and Menu is put on top.
// Without params only Form goes, and List shows again.
test.each([
  [{ backNavigation: 'Menu' }, ['Home', 'Menu']],
  [undefined, ['Home', 'List']],
])('from a screen opened with %j, back leads to %j', (params, names) => {
  const container = createNavigationContainerRef<any>();
  // Form fills this in when it renders, so it does nothing until Form has been opened.
  let leave = () => {};
  const Stack = createNativeStackNavigator<any>();
  const Nothing = () => null;
  const Form = ({ navigation }: any) => {
    leave = () => goBack(navigation);
    return null;
  };
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Nothing} />
        <Stack.Screen name="List" component={Nothing} />
        <Stack.Screen name="Menu" component={Nothing} />
        <Stack.Screen name="Form" component={Form} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Each step has its own `act`, so that one navigation is rendered before the next begins.
  act(() => container.navigate('List'));
  act(() => container.navigate('Form', params));
  act(() => leave());
  // Compares the whole stack: a List left beneath Menu would fail.
  expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual(names);
});

test('the back key leaves the screen that shows, until its subscription is removed', () => {
  // Stands for the platform's list of listeners; a set keeps them in the order in which they were
  // added.
  const handlers = new Set<(event: any) => unknown>();
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, handler) => {
    handlers.add(handler);
    return { remove: () => void handlers.delete(handler) };
  });
  // Without a state there is no `backNavigation`, so `goBack` ends in the screen's own `goBack`,
  // which is counted below.
  const screenThat = (isFocused: boolean) => ({
    goBack: jest.fn(),
    isFocused: () => isFocused,
    navigate: () => {},
    getState: () => undefined,
  });
  const [shown, beneath] = [screenThat(true), screenThat(false)];
  const subscriptions = [shown, beneath].map(handleBackPress);
  // True tells the platform that the press has been dealt with, false passes it on. The screen
  // beneath must answer false and stay where it is.
  expect([...handlers].map(press => press({}))).toEqual([true, false]);
  expect([shown, beneath].map(({ goBack: left }) => left.mock.calls.length)).toEqual([1, 0]);
  subscriptions.forEach(subscription => subscription.remove());
  expect(handlers.size).toBe(0);
});
