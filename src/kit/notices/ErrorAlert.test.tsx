/*
 * Checks with fake timers after how many seconds the error banner asks to be hidden.
 */
import { act, render } from '@testing-library/react-native';
import { ErrorAlert, type ErrorAlertProps } from './ErrorAlert';

/** Draws each state in turn, waits the seconds given with it, and tells after how many it was hidden. */
function hiddenAfter(...states: [seconds: number, state: Partial<ErrorAlertProps>][]) {
  let seconds = 0;
  const hidden: number[] = [];
  const showErrorMessage = () => void hidden.push(seconds);
  // Drawn hidden first, since a banner that is visible at its first effect starts no timer.
  const view = render(<ErrorAlert showErrorMessage={showErrorMessage} />);
  for (const [wait, state] of states) {
    view.rerender(<ErrorAlert showErrorMessage={showErrorMessage} {...state} />);
    for (let at = 0; at < wait; at++) {
      // Counted before the clock moves, so a hide at 5000 ms is noted as 5.
      seconds++;
      act(() => void jest.advanceTimersByTime(1000));
    }
  }
  return hidden;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const shown = { isVisible: true, errorMessage: 'one' };

// In the second row 'two' replaces 'one' at 3 seconds and starts afresh: 3 + 5 = 8. In the third
// the banner is shown again after 2 + 1 seconds, which also gives 8. In the last, `isAutoHide`
// turns false at 2 and the running timer is cleared.
test.each<[string, Parameters<typeof hiddenAfter>, number[]]>([
  ['hides by itself', [[8, shown]], [5]],
  [
    'another text has its own time',
    [
      [3, shown],
      [6, { ...shown, errorMessage: 'two' }],
    ],
    [8],
  ],
  [
    'the next banner has its own time',
    [
      [2, shown],
      [1, {}],
      [6, shown],
    ],
    [8],
  ],
  [
    'one that stays is left alone',
    [
      [2, shown],
      [9, { ...shown, isAutoHide: false }],
    ],
    [],
  ],
])('%s', (_, states, expected) => {
  expect(hiddenAfter(...states)).toEqual(expected);
});
