import { DATETIME_FORMAT } from '../../core/constants/app';
import { readDate, schoolClock } from '../../core/dates';
import type { NotificationRecord } from './types';

const WINDOW_DAYS = 10;

/**
 * The span of time that a page of the GraphQL backend covers, for the service to fill. A page without an entry looks
 * back further each time that nothing was found.
 */
export function spanOf(
  page: number,
  entries: NotificationRecord[],
  held: { data?: NotificationRecord[]; emptyResponseCount?: number } = {},
): { fromDate: string; toDate?: string } {
  const isLater = page > 1;
  const oldest = isLater ? held.data?.at(-1)?.createdAt : undefined;
  const end = oldest ? readDate(oldest, DATETIME_FORMAT).subtract(1, 'second') : undefined;
  const days = WINDOW_DAYS * (1 + (isLater ? (held.emptyResponseCount ?? 0) : 0));
  return {
    fromDate:
      entries.at(-1)?.createdAt ?? (end ?? schoolClock()).subtract(days, 'day').format(DATETIME_FORMAT),
    toDate: end?.format(DATETIME_FORMAT),
  };
}

/** The newest first. Both backends write their times alike, so that the texts can be compared. */
export const getSortedCombinedDataBasedOnCreatedAt = (entries: NotificationRecord[]) =>
  [...entries].sort((a, b) => (b.createdAt ?? '').localeCompare(a.createdAt ?? ''));

/** A service's items as the GraphQL backend writes them. */
export const transformNotificationMsData = (items: any[]): NotificationRecord[] =>
  items.map(({ id, channel, read = false, createdAt, appNotificationContent: content = {} }) => ({
    ID: id,
    channel,
    content: { title: content.title ?? '', body: content.body ?? '' },
    read,
    navigate: content.navigateTo ?? '',
    createdAt,
    meta: { iconType: content.iconType, deepLink: content.deepLink },
  }));
