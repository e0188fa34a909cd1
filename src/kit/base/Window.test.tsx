/*
 * Replaces one window by another under a fixed pause of 450 ms and checks both sides of that
 * limit: at 400 ms the second is still held back, at 400 + 50 it is there.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Window } from './Window';

jest.mock('./windowPause', () => ({ windowPause: 450 }));

/**
 * A new name is a new key, so the old window is unmounted, not updated.
 */
const One = ({ name }: { name: string }) => (
  <Window key={name}>
    <Text>{name}</Text>
  </Window>
);

test('where windows get in each other’s way, the next one opens when the last has gone', () => {
  jest.useFakeTimers();
  render(<One name="scanner" />);
  act(() => jest.advanceTimersByTime(0));
  expect(screen.getByText('scanner')).toBeTruthy();
  screen.rerender(<One name="picker" />);
  act(() => jest.advanceTimersByTime(400));
  expect(screen.queryByText('picker')).toBeNull();
  act(() => jest.advanceTimersByTime(50));
  expect(screen.getByText('picker')).toBeTruthy();
});
