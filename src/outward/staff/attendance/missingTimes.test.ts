/*
 * Checks which message a day's gaps call for, the range a missing time may lie in, and how picked
 * times are kept.
 */
import { boundsOf, missingTexts, withEntry } from './missingTimes';

/**
 * An empty time stays empty instead of becoming a bare date, which would count as recorded.
 */
const row = (checkIn: string, checkOut: string) => ({
  checkIn: { time: checkIn && `2024-03-04 ${checkIn}` },
  checkOut: { time: checkOut && `2024-03-04 ${checkOut}` },
});

// Two gaps call for the combined message, whether they are in one row or in two.
test.each([
  [[row('', '17:00:00')], 'common.oopsCheckIn'],
  [[row('08:00:00', '')], 'common.oopsCheckOut'],
  [[row('08:00:00', ''), row('', '17:00:00')], 'common.oopsCheckInOut'],
  [[row('', '')], 'common.oopsCheckInOut'],
  [[row('08:00:00', '17:00:00')], undefined],
  [[], undefined],
])('of %j it says %s', (rows, key) => {
  expect(missingTexts(rows)?.[0]).toBe(key);
});

// The bounds leave out the recorded times themselves: 08:00:00 gives a minimum of 08:00:01, and
// 17:00:00 a maximum of 16:59:59.
test('a missing time lies between the recorded ones beside it, and the one picked in its row', () => {
  const rows = [row('08:00:00', ''), row('', '17:00:00')];
  expect(boundsOf(rows, 0, 'check_out', {})).toEqual({ minDate: '08:00:01', maxDate: undefined });
  expect(boundsOf(rows, 1, 'check_in', {})).toEqual({ minDate: undefined, maxDate: '16:59:59' });
  expect(boundsOf([row('', '')], 0, 'check_out', { checkIn: '09:00:00' })).toEqual({
    minDate: '09:00:01',
    maxDate: undefined,
  });
});

// Row and side identify an entry, so the one of row 1 stays, and so does the order.
test('a second pick takes the place of the first', () => {
  const first = { type: 'check_in', time: '08:00:00', id: 0, reason: '' } as const;
  const other = { ...first, id: 1 };
  const later = { ...first, time: '08:30:00' };
  expect(withEntry([first, other], later)).toEqual([later, other]);
});
