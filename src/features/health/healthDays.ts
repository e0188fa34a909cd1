import { DATE_FORMAT_IS, DATE_MONTH_FORMAT } from '../../core/constants/app';
import { atSchool, readDate, schoolClock, type DateValue } from '../../core/dates';

/** The month of a day, up to today at school while it runs. Its second-last day already counts as its end. */
export function getStartEndDatesOfAMonth(day: DateValue): { fromDate: string; toDate: string } {
  const date = readDate(day, DATE_MONTH_FORMAT);
  const lastDay = date.endOf('month').startOf('day');
  const today = schoolClock();
  const isRunning = lastDay.diff(today, 'day') >= 1;
  return {
    fromDate: date.startOf('month').format(DATE_FORMAT_IS),
    toDate: (isRunning ? today : lastDay).format(DATE_FORMAT_IS),
  };
}

export interface HealthCheck {
  date: string;
  value?: number | string;
  healthTypes?: any;
  remarks?: string;
  time?: string;
}

/** The day at school: a text that names its zone would fall on another one where the phone is. */
const dayOf = (date: string) =>
  (/:.*(Z|[+-]\d\d:?\d\d)$/i.test(date) ? atSchool(date) : readDate(date)).format(DATE_FORMAT_IS);

/** The health checks of a month by day, the latest day first. */
export function mapDataByDay(day: DateValue, groups: { healthChecks?: HealthCheck[] | null }[] = []) {
  const checks = groups[0]?.healthChecks ?? [];
  const { fromDate, toDate } = getStartEndDatesOfAMonth(day);
  const days = [];
  const first = readDate(fromDate);
  for (let date = readDate(toDate); date >= first; date = date.subtract(1, 'day')) {
    const day = date.format(DATE_FORMAT_IS);
    const healthChecks = checks
      .filter(check => dayOf(check.date) === day)
      .map(({ value, healthTypes, remarks, time }) => ({ temperature: value, healthTypes, remarks, time }));
    if (healthChecks.length) days.push({ date: day, healthChecks });
  }
  return days;
}
