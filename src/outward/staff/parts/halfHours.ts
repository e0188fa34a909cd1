import { DATE_TIME_FORMAT } from '../../constants';
import { readDate } from '../../../core/dates';

export const DAY = 'DD-MM-YYYY';
export const TIME = DATE_TIME_FORMAT.HH_mm_ss;

/** Announcements go out at full and half hours: the next one from a time on, past midnight on the next day. */
export function nextHalfHour(day: string, time: string) {
  const moment = readDate(`${day} ${time}`, `${DAY} ${TIME}`);
  const next = moment.add((30 - (moment.minute() % 30)) % 30, 'minute');
  return { day: next.format(DAY), time: next.format(TIME) };
}
