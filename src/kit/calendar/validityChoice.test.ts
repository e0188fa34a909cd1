/*
 * Takes each set of stored data through the same path as a dialog would: `openingChoice` first,
 * then `canConfirm`, then `choiceOf`. Rows without an expected choice check only that confirming
 * is refused. A last test separates an end that is missing from one that is too early.
 */
import { now } from '../../core/dates';
import { canConfirm, choiceOf, isEndBeforeStart, openingChoice } from './validityChoice';

/**
 * Missing days are filled with the present day, so the expected value comes from the same clock.
 */
const today = now().format('YYYY-MM-DD');

test.each([
  [{}, true, { dateRange: true, fromDate: today, toDate: today, applyToAll: false }],
  [{ type: 'indefinite', fromDate: today }, true, { indefinite: true, fromDate: today, applyToAll: false }],
  // The end that was chosen before the switch doesn't come along.
  [
    { type: 'indefinite', fromDate: '2030-01-02', toDate: '2030-01-01', applyToAll: true },
    true,
    { indefinite: true, fromDate: '2030-01-02', applyToAll: true },
  ],
  [{ fromDate: '2030-01-02' }, false, undefined],
  [{ fromDate: '2030-01-02', toDate: '2030-01-01' }, false, undefined],
  [
    { fromDate: '2030-01-02', toDate: '2030-01-02' },
    true,
    { dateRange: true, fromDate: '2030-01-02', toDate: '2030-01-02', applyToAll: false },
  ],
] as const)('%j may be confirmed: %s', (data, isGood, choice) => {
  const chosen = openingChoice(data);
  expect(canConfirm(chosen)).toBe(isGood);
  if (choice) expect(choiceOf(chosen)).toEqual(choice);
});

// Both choices are refused by `canConfirm`, but a missing end is merely unfinished and mustn't be
// shown as wrong.
test('only an end before the start is called wrong', () => {
  expect(isEndBeforeStart(openingChoice({ fromDate: '2030-01-02' }))).toBe(false);
  expect(isEndBeforeStart(openingChoice({ fromDate: '2030-01-02', toDate: '2030-01-01' }))).toBe(true);
});
