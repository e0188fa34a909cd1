/*
 * Checks how leaves, holidays and events are grouped by day, and how a month's reply is merged
 * into days already held. The results are mostly compared as lists of ids under each day.
 */
import { eventsByDay, holidaysByDay, leavesByDay, mergeDays, withoutEntry, withPeriod } from './calendarDays';

/**
 * A leave that begins and ends at the same moment, so it belongs to one day.
 */
const leave = (ID: number, from: string) => ({ leave: { ID, from, to: from }, start: from, end: from });
const idsOf = (days: Record<string, { id?: number | null }[]>) =>
  Object.fromEntries(Object.entries(days).map(([day, items]) => [day, items.map(({ id }) => id)]));

test('a day lists all that begins in it: leaves, holidays, events', () => {
  const time = '2024-03-05 09:00:00';
  // Within a day the order goes by kind, not by time. Event 5 has no date and appears nowhere,
  // while the empty day passed in stays.
  const days = mergeDays(
    { '2024-03-04': [] },
    {
      leaves: leavesByDay([leave(1, time), leave(2, '2024-03-05 14:00:00')]),
      holidays: holidaysByDay([{ ID: 3, date: time }]),
      events: eventsByDay([{ ID: 4, from: time }, { ID: 5 }]),
    },
  );
  expect(idsOf(days)).toEqual({ '2024-03-04': [], '2024-03-05': [1, 2, 3, 4] });
});

test('a leave over the end of a month stands under its first day, with its own dates', () => {
  const [from, to] = ['2024-02-28 00:00:00', '2024-03-04 23:59:00'];
  // `start` is cut to the month asked for, but the day comes from the leave's own `from`.
  const cut = { leave: { ID: 1, from, to }, start: '2024-03-01 00:00:00', end: to };
  expect(leavesByDay([cut])).toMatchObject({ '2024-02-28': [{ eventStartDate: from, eventEndDate: to }] });
});

test("a month's reply replaces that month, and of others only what it brings", () => {
  const held = leavesByDay([
    leave(1, '2024-02-28 00:00:00'),
    leave(2, '2024-02-28 00:00:00'),
    leave(3, '2024-03-04 00:00:00'),
    leave(4, '2024-04-01 00:00:00'),
  ]);
  const march = leavesByDay([leave(2, '2024-02-28 00:00:00'), leave(5, '2024-03-20 00:00:00')]);
  // Leave 3 goes because March no longer brings it; 1 and 4 lie outside March and stay; 2 is on
  // both sides and is listed once.
  const now = withPeriod(held, '2024-03', march);
  expect(idsOf(now)).toEqual({ '2024-02-28': [1, 2], '2024-03-20': [5], '2024-04-01': [4] });
  // A day that loses its last entry goes altogether, rather than staying as an empty list.
  expect(idsOf(withoutEntry(now, 5))).toEqual({ '2024-02-28': [1, 2], '2024-04-01': [4] });
});
