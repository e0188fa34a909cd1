/*
 * Pins down that a survey is still open on its closing day, that an unreadable closing time
 * doesn't end it, and that completion by all children does.
 */
import { checkSurveyStatus } from './surveyRules';

const at = (time: string) => jest.useFakeTimers({ now: new Date(time) });
afterEach(() => void jest.useRealTimers());

test.each([
  ['2023-03-09 23:59:59', true],
  ['2023-03-10 00:00:00', false],
  ['unreadable', false],
])('a survey that closes at %s is over on 10 March: %s', (closing, over) => {
  at('2023-03-10T12:00');
  const done = { completedAt: '2023-03-01', completedBy: 7 };
  expect(checkSurveyStatus([done, { ...done, completedBy: null }], closing)).toBe(over);
  expect(checkSurveyStatus([done], closing)).toBe(true);
});
