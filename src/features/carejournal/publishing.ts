import { AppConstants } from '../../core/constants/app';
import { now, readDate } from '../../core/dates';
import type { ActivityGroup, CheckInOut, ParentNotes } from './types';

/** What decides whether parents see what the staff have written today. */
export interface Publishing {
  /** The school publishes a day once the child has gone home. */
  isAfterCheckOut: boolean;
  isToday: boolean;
  /** The child has gone home today. */
  isChildDismissed: boolean;
}

export const checkIfChildIsDismissed = (records: CheckInOut[]) =>
  records.some(
    ({ type_string, status_string }) =>
      type_string === AppConstants.CHECK_OUT && status_string === AppConstants.VERIFIED,
  );

const isTodayHeldBack = (day: Publishing) => day.isAfterCheckOut && !day.isChildDismissed;

/** What parents may see of a group: at least what they have written themselves. */
export function filterCJData(group: ActivityGroup = {}, day: Publishing) {
  const entries = group.data ?? [];
  return day.isToday && isTodayHeldBack(day)
    ? entries.filter(({ fk_parent_user }) => fk_parent_user)
    : entries;
}

/** The teachers' requests that parents may see, whichever day is shown, and how many of them are still to be read. */
export function requestsToShow(
  { notes, ...counts }: ParentNotes,
  day: Publishing,
  acknowledged: number[] = [],
) {
  const { data } = notes ?? {};
  // The teachers know of these; the figures may be older.
  const since = data?.filter(({ id, fk_ack_user }) => !fk_ack_user && acknowledged.includes(id)) ?? [];
  const open = Math.max((counts.unacknowledged_data?.unack_note_count ?? 0) - since.length, 0);
  if (!data?.length || !isTodayHeldBack(day)) return { requests: data, ackCount: open };
  return {
    requests: data.filter(({ created_at }) => !readDate(created_at).isSame(now(), 'day')),
    ackCount: Math.max(open - (counts.today_unack_count ?? 0), 0),
  };
}
