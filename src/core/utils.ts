import { t } from '../i18n/t';
import { DATE_FORMAT_IS, DATE_MONTH_FORMAT, DATETIME_FORMAT } from './constants/app';
import { KitConstants } from './constants/kit';
import { now, readDate, type DateValue } from './dates';
import { showLoader } from './errors';
import { getSchoolConfigPersistStorage } from './storage';
import type { Dispatch } from './types';

interface RelationshipOption {
  ID: number;
  description: string;
  label?: string;
}

export function getRelationship(
  relationId: number | null | undefined,
  options: RelationshipOption[] = [],
): { ID?: number; name: string; label?: string } {
  const option = options.find(({ ID }) => ID === relationId);
  return option ? { ID: option.ID, name: option.description, label: option.label } : { name: '' };
}

export const getConfigValue = (entries: { key: string; value: string }[] = [], key = ''): string =>
  entries.find(entry => entry.key === key)?.value ?? '';

/** The payload of a service's reply. */
export const retrieveListOrObject = (reply: any, asList = true): any =>
  reply?.data?.data ?? (asList ? [] : {});

export function showLoaderPage(visible: boolean, wanted: boolean, dispatch?: Dispatch): void {
  if (dispatch && wanted) dispatch(showLoader(visible));
}

export function getGreetingTime(): string {
  const hour = now().hour();
  if (hour < 12) return t('common.goodMorning');
  return t(hour < 18 ? 'common.goodAfternoon' : 'common.goodEvening');
}

/** True for tomorrow as well; callers ask about days up to today. */
export const isToday = (day: string): boolean => now().diff(readDate(day, DATE_MONTH_FORMAT), 'day') === 0;

/** Nothing is left to ask: the survey is over, or each child's is done. */
export const checkSurveyStatus = (
  surveys: { completedAt?: string | null; completedBy?: unknown }[] = [],
  closingTime = '',
): boolean =>
  now().isAfter(readDate(closingTime, DATETIME_FORMAT), 'day') ||
  surveys.every(survey => survey.completedAt && survey.completedBy);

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
export function mapDataByDay(day: DateValue, groups: { healthChecks?: HealthCheck[] }[] = []) {
  const checks = groups[0]?.healthChecks ?? [];
  const { fromDate, toDate } = getStartEndDatesOfAMonth(day);
  const days = [];
  const first = readDate(fromDate);
  for (let date = readDate(toDate); date >= first; date = date.subtract(1, 'day')) {
    const healthChecks = checks
      .filter(check => readDate(check.date).isSame(date))
      .map(({ value, healthTypes, remarks, time }) => ({ temperature: value, healthTypes, remarks, time }));
    if (healthChecks.length) days.push({ date: date.format(DATE_FORMAT_IS), healthChecks });
  }
  return days;
}

/** From which temperature on a child has fever: the school's own value, as it stores it, or the usual one. */
export async function getBadTemperatureThreshold(): Promise<string | number> {
  const config = await getSchoolConfigPersistStorage();
  const entries: { key: string; value: string }[] = config?.data ?? [];
  return (
    getConfigValue(entries, KitConstants.TEMPERATURE_THRESHOLD) || KitConstants.BAD_TEMPERATURE_THRESHOLD
  );
}
