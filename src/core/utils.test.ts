import { checkSurveyStatus, getStartEndDatesOfAMonth, isToday, mapDataByDay } from './utils';
import { colorOpacity, getFullName } from './text';

const at = (time: string) => jest.useFakeTimers({ now: new Date(time) });
afterEach(() => void jest.useRealTimers());

test.each([
  ['2023-05-01T10:00', '2023-03-31'],
  ['2023-03-11T10:00', '2023-03-11'],
  ['2023-03-30T00:30', '2023-03-31'],
])('asked at %s, March runs to %s', (time, toDate) => {
  at(time);
  expect(getStartEndDatesOfAMonth('10 Mar 2023')).toEqual({ fromDate: '2023-03-01', toDate });
});

test('groups the health checks of a month by day, the latest first', () => {
  at('2023-05-01T10:00');
  const check = (date: string, value: number) => ({ date, value, time: `${date} 08:00:00` });
  const healthChecks = [
    check('2023-03-02', 36.5),
    check('2023-03-05', 37),
    check('2023-03-05', 38),
    check('2023-03-06 09:00', 36),
    check('2023-04-01', 36),
  ];
  const days = mapDataByDay('10 Mar 2023', [{ healthChecks }, { healthChecks: [check('2023-03-09', 36)] }]);
  expect(days.map(day => [day.date, day.healthChecks.map(({ temperature }) => temperature)])).toEqual([
    ['2023-03-05', [37, 38]],
    ['2023-03-02', [36.5]],
  ]);
  expect(mapDataByDay('no day', [{ healthChecks }])).toEqual([]);
});

test.each([
  ['09 Mar 2023', false],
  ['10 Mar 2023', true],
  ['11 Mar 2023', true],
  ['12 Mar 2023', false],
  ['', false],
])('on 10 March, %s is today: %s', (day, expected) => {
  at('2023-03-10T12:00');
  expect(isToday(day)).toBe(expected);
});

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
