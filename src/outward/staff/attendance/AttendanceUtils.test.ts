/*
 * Checks how a day's records are paired into rows, which of them are pending or verified, and
 * whether the day can still be edited. Days are written as short texts, and each record gets a
 * letter as its time, so that the expected results can be written as strings of letters.
 */
import { getCheckInOutPairs } from './AttendanceUtils';

/** "in verified, out pending" as records A, B, … */
const recordsOf = (text: string) =>
  text
    .split(', ')
    .filter(Boolean)
    .map((record, at) => {
      // The letter follows the position, so a day can have up to four records before the letters
      // run out.
      const [type, status] = record.split(' ');
      return { type: `check_${type}`, status, time: 'ABCD'[at] };
    });

const names = (records: { time?: string }[]) => records.map(({ time }) => time).join('');

// In the rows, a space parts two pairs and "-" is a side without a record. For "in verified, in
// verified, out verified" the first check-in stays alone and the other two join: "A- BC". Two rows
// have four sides for three records, so the day is editable.
test.each([
  ['', '--', '', '', true],
  ['in verified, out verified', 'AB', '', 'AB', false],
  ['in pending, out verified', 'AB', 'A', 'B', true],
  ['in verified, out pending', 'AB', 'B', 'A', true],
  ['in verified, out declined', 'AB', '', 'A', false],
  ['in approved, out verified', 'AB', '', 'B', false],
  ['out verified', '-A', '', 'A', true],
  ['in verified', 'A-', '', 'A', true],
  ['in declined', 'A-', '', '', true],
  ['in verified, in verified, out verified', 'A- BC', '', 'ABC', true],
  ['in verified, out verified, out pending', 'AB -C', 'C', 'AB', true],
  ['out pending, out pending', '-A -B', 'AB', '', true],
  ['in declined, out verified', 'A- -B', '', 'B', true],
  ['out verified, in verified, out verified', '-A BC', '', 'ABC', true],
  ['in verified, out verified, in verified, out verified', 'AB CD', '', 'ABCD', false],
])('a day of [%s] has the rows %s', (day, rows, pending, verified, isEditable) => {
  const result = getCheckInOutPairs(recordsOf(day));
  expect({
    rows: result.pairs
      .map(({ checkIn, checkOut }) => (checkIn.time || '-') + (checkOut.time || '-'))
      .join(' '),
    pending: names(result.checkInOutPending),
    verified: names(result.checkInOutVerified),
    isEditable: result.isEditable,
  }).toEqual({ rows, pending, verified, isEditable });
});
