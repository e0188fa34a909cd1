import { DATETIME_FORMAT } from '../../core/constants/app';
import { readDate, relativeTime, schoolClock } from '../../core/dates';

/** "5m" or "3h" for a day, then "05 Mar". The backends write the schools' time, without a zone. */
export function notificationTime(createdAt?: string): string {
  const [time, clock] = [readDate(createdAt, DATETIME_FORMAT), schoolClock()];
  return clock.diff(time, 'day', true) < 1 ? relativeTime(time, clock, false) : time.format('DD MMM');
}
