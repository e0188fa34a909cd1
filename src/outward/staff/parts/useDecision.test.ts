/*
 * Checks on fake timers that useDecision ignores presses while a save runs and during its pause
 * afterwards, even when the save fails.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useDecision } from './useDecision';

test('a decision counts once; an owner that keeps the sheet open gets the next when it is done', async () => {
  jest.useFakeTimers();
  const { result } = renderHook(() => useDecision(true));
  let refuse = (_error: Error) => {};
  const save = jest.fn(() => new Promise((_, reject) => (refuse = reject)));
  const press = () => act(() => void result.current.decide(save));
  press();
  await jest.advanceTimersByTimeAsync(5000);
  press();
  expect(save).toHaveBeenCalledTimes(1);

  refuse(new Error('Not saved'));
  // 300 ms lies within the pause of 1000 ms that starts when the save ends, so the next press is
  // still ignored.
  await jest.advanceTimersByTimeAsync(300);
  press();
  expect(save).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1000);
  press();
  expect(save).toHaveBeenCalledTimes(2);
});
