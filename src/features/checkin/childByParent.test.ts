/*
 * Checks the attendance rules on days written as short texts. `child` turns such a text into a
 * child with records, and the two tables run it through the rules for one child and then through
 * those for the buttons.
 */
import { canCheckIn, canCheckOut, type ChildByParent, isCheckedIn, lacksCheckIn } from './childByParent';

/** "in 08:00 verified, out 12:00 pending" */
const child = (day = ''): ChildByParent => ({
  ID: 1,
  checkInOuts: {
    data: day.split(', ').flatMap((record, ID) => {
      const [way, time, status] = record.split(' ');
      const common = { ID, date: '2026-03-02', time: `2026-03-02 ${time}:00`, status: status as 'verified' };
      // An empty text still splits into one empty record, so `way` is '' and the child gets an
      // empty list.
      return way ? [{ ...common, type: way === 'in' ? 'check_in' : 'check_out' } as const] : [];
    }),
  },
});

test.each([
  // The day's records, checked in, lacks a check-in to check out from
  ['', false, true],
  ['in 08:00 pending', false, true],
  ['in 08:00 verified', true, false],
  ['in 08:00 verified, out 09:00 declined', true, false],
  ['in 08:00 verified, out 09:00 pending', true, true],
  ['in 08:00 verified, out 12:00 verified', false, true],
  ['in 08:00 verified, out 12:00 verified, in 13:00 verified', true, false],
  ['in 08:00 verified, in 08:10 declined', true, false],
])('after "%s"', (day, checkedIn, lacking) => {
  expect(isCheckedIn(child(day))).toBe(checkedIn);
  expect(lacksCheckIn(child(day))).toBe(lacking);
});

// `some` finds nobody in an empty list, so without children neither button is offered.
test.each([
  [[], false, false],
  [['in 08:00 verified'], false, true],
  [['in 08:00 verified', ''], true, true],
  [['in 08:00 verified, out 12:00 pending'], false, false],
  [['in 08:00 pending'], true, true],
])('with children after %j the buttons', (days, checkIn, checkOut) => {
  const children = days.map(day => child(day));
  expect([canCheckIn(children), canCheckOut(children)]).toEqual([checkIn, checkOut]);
});
