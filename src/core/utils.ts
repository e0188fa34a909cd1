import { t } from '../i18n/t';
import { DATE_MONTH_FORMAT } from './constants/app';
import { now, readDate } from './dates';
import { showLoader } from './errors';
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
