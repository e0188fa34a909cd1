/*
 * Takes the day hook over two changes of day, one by its minute timer and one by a return to the
 * app, then checks that unmounting leaves no timer.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { useToday } from './clock';

test('a new day is told at midnight, and at a return after a night', () => {
  const appStates = jest.spyOn(AppState, 'addEventListener');
  jest.useFakeTimers({ now: new Date(2026, 11, 26, 23, 59, 30) });
  const { result, unmount } = renderHook(useToday);
  expect(result.current).toBe('2026-12-26');
  // The timer was set for 60,000 - 30,000 ms, so it fires exactly at midnight.
  act(() => jest.advanceTimersByTime(30_000));
  expect(result.current).toBe('2026-12-27');

  // Nothing runs while the phone sleeps.
  jest.setSystemTime(new Date(2026, 11, 28, 8));
  act(() => appStates.mock.calls.forEach(([, hear]) => ['background', 'active'].forEach(hear as never)));
  expect(result.current).toBe('2026-12-28');

  unmount();
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});
