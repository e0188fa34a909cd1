/*
 * Checks a day's text against a frozen clock, then names and colours, which need no clock.
 */
import { isToday } from './utils';
import { colorOpacity, getFullName } from './text';

const at = (time: string) => jest.useFakeTimers({ now: new Date(time) });
// A clock left frozen would reach the tests that follow.
afterEach(() => void jest.useRealTimers());

test.each([
  ['09 Mar 2023', false],
  ['10 Mar 2023', true],
  ['11 Mar 2023', true],
  ['12 Mar 2023', false],
  ['', false],
])('on 10 March, %s is today: %s', (day, expected) => {
  // Without an offset the time is read as local, so it is noon on 10 March in whatever zone the
  // tests run.
  at('2023-03-10T12:00');
  expect(isToday(day)).toBe(expected);
});

test.each([
  [[' Ann ', 'Tan', ''], 'Ann Tan'],
  [['Ann', 'Tan', ' Annie '], 'Annie'],
  [['', ' Tan '], 'Tan'],
  [['Ann', null], 'Ann'],
  [[null, null, null], ''],
])('%j is called %j', (names, full) => expect(getFullName(...names)).toBe(full));

test('writes an opacity behind the colour', () => {
  expect([0, 0.05, 0.5, 1].map(opacity => colorOpacity('#EC6608', opacity))).toEqual([
    '#EC660800',
    '#EC66080C',
    '#EC66087F',
    '#EC6608FF',
  ]);
});
