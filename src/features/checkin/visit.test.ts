/*
 * Checks the rules of a visit against a clock held at 17:30 on 2 March 2026: which chosen children
 * can be recorded, have to wait or are done, when success is told, how failures are worded, what
 * is sent, and which days a link may name. Children are built from short strings of records, so a
 * case sets what was known at the scan beside what the backend knows at the press. One test moves
 * the clock on; the hook before each test sets it back.
 */
import type { ChildByParent } from './childByParent';
import {
  failureOf,
  linkRefusal,
  newVisit,
  recordOf,
  sortChosen,
  successOf,
  timeOfToday,
  type Way,
} from './visit';

// Months count from zero here, so 2 is March. This is the day that `child` writes into its
// records, and `newVisit` takes the visit's `day` from the same clock.
beforeEach(() => void jest.useFakeTimers({ now: new Date(2026, 2, 2, 17, 30) }));
afterAll(() => void jest.useRealTimers());

/** "1 in 08:00 verified", with the record's ID in front */
const child = (ID: number, ...records: string[]): ChildByParent => ({
  ...{ ID, firstname: `Child ${ID}`, currentLevel: { ID: 3, fkCentre: 12 } },
  checkInOuts: {
    data: records.map(record => {
      const [id, way, time, status] = record.split(' ');
      // Any word but "in" makes a check-out, so a typing error in a row would not be noticed here.
      const type: Way = way === 'in' ? 'check_in' : 'check_out';
      return {
        ...{ ID: Number(id), type, date: '2026-03-02', time: `2026-03-02 ${time}:00` },
        status: status as 'verified',
      };
    }),
  },
});
const came = '1 in 08:00 verified';
const visitOf = (way: Way, ...children: ChildByParent[]) =>
  newVisit({ way, source: 'qr_code', centreID: 12, children });

test.each<[string, Way, string[], string[], 'ready' | 'waiting' | 'done']>([
  // What the scan found, and what the backend knows when the parent has chosen
  ['a child who has not come yet', 'check_in', [], [], 'ready'],
  ['a child whom somebody has brought meanwhile', 'check_in', [], ['1 in 08:00 pending'], 'done'],
  ['a child whose check-in was confirmed meanwhile', 'check_in', ['1 in 08:00 pending'], [came], 'done'],
  ['a child whose check-in was declined meanwhile', 'check_in', [], ['1 in 08:00 declined'], 'ready'],
  ['the only child at the centre, who is in', 'check_in', [came], [came], 'done'],
  [
    'a child whose known check-in nobody confirms',
    'check_in',
    ['1 in 08:00 pending'],
    ['1 in 08:00 pending'],
    'ready',
  ],
  ['a child who is in', 'check_out', [came], [came], 'ready'],
  ['a child without a check-in', 'check_out', [], [], 'waiting'],
  ['a child whose check-in the staff have added meanwhile', 'check_out', [], [came], 'ready'],
  [
    'a child whose known check-out nobody confirms',
    'check_out',
    [came, '2 out 09:00 pending'],
    [came, '2 out 09:00 pending'],
    'waiting',
  ],
  ['a child who was brought and fetched meanwhile', 'check_in', [], [came, '2 out 12:00 verified'], 'ready'],
  ['the same, the check-out not yet confirmed', 'check_in', [], [came, '2 out 12:00 pending'], 'ready'],
  ['the same, the check-out declined', 'check_in', [], [came, '2 out 12:00 declined'], 'done'],
  [
    'a child who was fetched and brought back meanwhile',
    'check_out',
    [came],
    [came, '2 out 12:00 verified', '3 in 14:00 verified'],
    'ready',
  ],
  ['a child whom somebody has fetched meanwhile', 'check_out', [came], [came, '2 out 17:25 pending'], 'done'],
  [
    'a child who left earlier',
    'check_out',
    [came, '2 out 12:00 verified'],
    [came, '2 out 12:00 verified'],
    'waiting',
  ],
])('%s, %s', (_, way, before, latest, fate) => {
  // Child 2 is known but not chosen, so it must turn up in none of the lists.
  const sorted = sortChosen(
    visitOf(way, child(1, ...before), child(2)),
    [1],
    [child(1, ...latest), child(2)],
  );
  // The computed key comes last and replaces its empty list: child 1 has to be in the expected
  // list and in neither of the others.
  expect(sorted).toEqual({ ready: [], waiting: [], done: [], [fate]: [1] });
});

test("the morning's missing check-in that somebody has added meanwhile is there, though the child has left", () => {
  // With "manual" `isDone` skips the question whether a later record has reversed the check-in.
  // The same records after a scan give "ready", as a row of the table above shows.
  const visit = { ...visitOf('check_in', child(1)), source: 'manual' as const };
  expect(sortChosen(visit, [1], [child(1, came, '2 out 12:00 verified')]).done).toEqual([1]);
});

test('success is told once, of those whose record was taken, and on no other day', () => {
  const visit = visitOf('check_out', child(1), child(2));
  expect(successOf(visit, 'check_out', [])).toBeUndefined();
  // The order 2, 1 is deliberate: the message below still names child 1 first, because `namesOf`
  // goes through the visit's children and not through the IDs.
  visit.recorded.check_out = [2, 1];
  expect(successOf(visit, 'check_out', [2])).toBeUndefined();
  expect(successOf({ ...visit, sending: 1 }, 'check_out', [])).toBeUndefined();
  expect(successOf(visit, 'check_out', [])).toMatchObject({ message: 'Child 1\nChild 2' });
  // The visit keeps the day on which it was made, so moving the clock past midnight is enough to
  // silence its success.
  jest.setSystemTime(new Date(2026, 2, 3, 8, 0));
  expect(successOf(visit, 'check_out', [])).toBeUndefined();
});

test('a failure names its child where there are several', () => {
  expect(failureOf('check_in', [2], [child(1), child(2)]).text).toMatch(/^Child 2\n/);
  expect(failureOf('check_in', [1], [child(1)]).text).not.toContain('Child 1');
});

test('a time that was picked is one of today', () => {
  // The empty remarks must leave no `remarks` key behind, while the picked time becomes a full
  // moment of the visit's day.
  expect(recordOf(visitOf('check_out'), 'check_in', [1], { time: '08:30 AM', remarks: '' })).toEqual({
    ...{ idChildren: [1], idCentre: 12, checkInOutType: 'check_in', source: 'qr_code' },
    at: '2026-03-02 08:30:00',
  });
  // One minute after the clock's 17:30, so the text has to be read as an afternoon time of today
  // and not as 05:31.
  expect(timeOfToday('5:31 PM').isAfter(new Date())).toBe(true);
});

// "soon" can't be read as a day; it has to get the general error before past and future are
// compared.
test.each([
  ['2026-03-02', undefined],
  ['2026-03-01', 'common.missingCheckInErrorMessagePastDay'],
  ['2026-03-03', 'common.missingCheckInErrorMessageDayToCome'],
  ['soon', 'error.defaultError'],
])('a link for a record of %s', (day, refusal) => expect(linkRefusal(day)).toBe(refusal));
