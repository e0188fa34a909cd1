/*
 * Moves a fake clock to show that the five seconds count from the arrival of an answer and not
 * from its sending.
 */
import { answerAhead } from './ahead';

test('an answer is shared while it is on its way, and for some seconds after it came', async () => {
  jest.useFakeTimers();
  const ahead = answerAhead<string>();
  expect(ahead.share()).toBeUndefined();
  let come = (_: string) => {};
  const answer = ahead.hold(new Promise(resolve => (come = resolve)));
  // Twenty seconds exceed the five, but a pending answer has no age.
  jest.advanceTimersByTime(20_000);
  expect(ahead.share()).toBe(answer);
  come('Mei');
  await answer;
  jest.advanceTimersByTime(4000);
  expect(ahead.share()).toBe(answer);
  jest.advanceTimersByTime(2000);
  expect(ahead.share()).toBeUndefined();
});
