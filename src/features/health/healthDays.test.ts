import { getStartEndDatesOfAMonth, mapDataByDay } from './healthDays';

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
    // The 7th at school.
    check('2023-03-06T16:30:00Z', 39),
    check('2023-04-01', 36),
  ];
  const days = mapDataByDay('10 Mar 2023', [{ healthChecks }, { healthChecks: [check('2023-03-09', 36)] }]);
  expect(days.map(day => [day.date, day.healthChecks.map(({ temperature }) => temperature)])).toEqual([
    ['2023-03-07', [39]],
    ['2023-03-06', [36]],
    ['2023-03-05', [37, 38]],
    ['2023-03-02', [36.5]],
  ]);
  expect(mapDataByDay('no day', [{ healthChecks }])).toEqual([]);
});
