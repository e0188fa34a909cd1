import { DATE_FORMAT_IS, DATE_MONTH_FORMAT } from '../../core/constants/app';
import { now, readDate, type DateValue } from '../../core/dates';

/** The month of a day, up to today while it runs. Its second-last day already counts as its end. */
export function getStartEndDatesOfAMonth(day: DateValue): { fromDate: string; toDate: string } {
  const date = readDate(day, DATE_MONTH_FORMAT);
  const lastDay = date.endOf('month').startOf('day');
  const isRunning = lastDay.diff(now(), 'day') >= 1;
  return {
    fromDate: date.startOf('month').format(DATE_FORMAT_IS),
    toDate: (isRunning ? now() : lastDay).format(DATE_FORMAT_IS),
  };
}

export interface HealthCheck {
  date: string;
  value?: number | string;
  healthTypes?: any;
  remarks?: string;
  time?: string;
}

/** The health checks of a month by day, the latest day first. */
export function mapDataByDay(day: DateValue, groups: { healthChecks?: HealthCheck[] | null }[] = []) {
  const checks = groups[0]?.healthChecks ?? [];
  const { fromDate, toDate } = getStartEndDatesOfAMonth(day);
  const days = [];
  const first = readDate(fromDate);
  for (let date = readDate(toDate); date >= first; date = date.subtract(1, 'day')) {
    const healthChecks = checks
      .filter(check => readDate(check.date).isSame(date, 'day'))
      .map(({ value, healthTypes, remarks, time }) => ({ temperature: value, healthTypes, remarks, time }));
    if (healthChecks.length) days.push({ date: date.format(DATE_FORMAT_IS), healthChecks });
  }
  return days;
}
