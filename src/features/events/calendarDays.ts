import type { AgendaItem, CalendarEvent, ChildLeave, DayMap, Holiday } from './types';

/** The day that a time "YYYY-MM-DD HH:mm:ss" lies in, as it is written. */
const dayOf = (time?: string | null) => /^\d{4}-\d\d-\d\d/.exec(time ?? '')?.[0];

function byDay<Row>(
  rows: Row[],
  timeOf: (row: Row) => string | null | undefined,
  itemOf: (row: Row) => AgendaItem,
) {
  const days: DayMap = {};
  for (const row of rows) {
    const day = dayOf(timeOf(row));
    if (day) (days[day] ??= []).push(itemOf(row));
  }
  return days;
}

/** A holiday stands under each of its days. */
export const holidaysByDay = (holidays: Holiday[]): DayMap =>
  byDay(
    holidays,
    ({ date }) => date,
    ({ ID, title, description, from, to, holidayImageKey, isPublic }) => ({
      eventType: 'holiday',
      id: ID,
      name: title,
      description,
      eventStartDate: from,
      eventEndDate: to,
      image: holidayImageKey,
      isPublic,
    }),
  );

/** An event stands under its first day. */
export const eventsByDay = (events: CalendarEvent[]): DayMap =>
  byDay(
    events,
    ({ from }) => from,
    ({ ID, title, description, from, to }) => ({
      eventType: 'event',
      id: ID,
      name: title,
      description,
      eventStartDate: from,
      eventEndDate: to,
    }),
  );

/** So does a leave. `start` and `end` are only what of it lies in the month asked for. */
export const leavesByDay = (leaves: ChildLeave[]): DayMap =>
  byDay(
    leaves,
    ({ leave }) => leave?.from,
    ({ leave }) => ({
      eventType: 'leave',
      id: leave?.ID,
      name: leave?.leaveType?.description,
      description: leave?.leaveType?.description,
      eventStartDate: leave?.from,
      eventEndDate: leave?.to,
      remark: leave?.remark,
      child: leave?.child,
    }),
  );

const withoutEmptyDays = (days: DayMap): DayMap =>
  Object.fromEntries(Object.entries(days).filter(([, items]) => items.length));

export const withoutEntry = (held: DayMap, id: number): DayMap =>
  withoutEmptyDays(
    Object.fromEntries(
      Object.entries(held).map(([day, items]) => [day, items.filter(item => item.id !== id)]),
    ),
  );

/**
 * The held days with the reply for a year, "YYYY", or a month, "YYYY-MM". That time is replaced whole, so that what has
 * been cancelled since is gone. A month's reply also brings what began in another one, of which it doesn't tell all.
 */
export function withPeriod(held: DayMap, period: string, reply: DayMap): DayMap {
  const next: DayMap = Object.fromEntries(Object.entries(held).filter(([day]) => !day.startsWith(period)));
  for (const [day, items] of Object.entries(reply)) {
    const fresh = new Set(items.map(({ id }) => id));
    next[day] = [...(next[day] ?? []).filter(({ id }) => !fresh.has(id)), ...items];
  }
  return next;
}

/** All that a day holds: leaves first, then holidays, then events. */
export function mergeDays(
  empty: DayMap,
  { leaves, holidays, events }: Record<'leaves' | 'holidays' | 'events', DayMap>,
) {
  const merged = { ...empty };
  for (const day of new Set([leaves, holidays, events].flatMap(Object.keys)))
    merged[day] = [leaves, holidays, events].flatMap(days => days[day] ?? []);
  return merged;
}
