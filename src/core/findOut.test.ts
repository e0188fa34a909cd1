/*
 * Checks when a failed change is looked up afterwards, how often, and which result the caller
 * gets.
 */
import { orFindOut } from './findOut';

// The fake clock also moves on by itself, so the pauses between tries end without help from the
// test.
beforeEach(() => void jest.useFakeTimers({ advanceTimers: 1000 }));
afterEach(() => void jest.useRealTimers());

const lost = Object.assign(new Error('lost'), { isUnclear: true });
const refused = Object.assign(new Error('refused'), { isUnclear: false });

// Null settles the question at the first try, while undefined or a failed look leads to another,
// up to three.
test.each<[string, unknown, unknown[], outcome: unknown, asked: number]>([
  ['an answered change', 'done', [], 'done', 0],
  ['a refused change', refused, [], refused, 0],
  ['a lost reply to a change that was made', lost, ['done'], 'done', 1],
  ['a lost reply to a change that was not', lost, [null], lost, 1],
  ['a network that comes back', lost, [undefined, lost, 'done'], 'done', 3],
  ['a network that stays away', lost, [undefined, undefined, undefined], lost, 3],
])('%s', async (_, change, truths, outcome, asked) => {
  const come = async (value: unknown) => {
    if (value instanceof Error) throw value;
    return value;
  };
  const findOut = jest.fn(() => come(truths.shift()));
  expect(await orFindOut(come(change), findOut).catch(e => e)).toBe(outcome);
  expect(findOut).toHaveBeenCalledTimes(asked);
});

// This promise never settles, so only the limit of 15 seconds can end the wait.
test('who asks what is true gets no answer for ever', async () => {
  const outcome = orFindOut(Promise.reject(lost), () => new Promise(() => {})).catch(e => e);
  await jest.advanceTimersByTimeAsync(15_000);
  expect(await outcome).toBe(lost);
});
