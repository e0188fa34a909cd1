import { askGraphQL, askService } from '../../../core/ask';
import { Config } from '../../../core/config';
import { MODULE_NAME } from '../../../core/constants/app';
import { makeServiceClient } from '../../../core/service';
import { getSchoolId } from '../../../core/storage';
import type { HttpReply } from '../../../core/http';
import type { Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlGetNotificationCount, gqlMarkNotifications, gqlNotificationList } from '../documents';
import {
  getSortedCombinedDataBasedOnCreatedAt,
  spanOf,
  transformNotificationMsData,
} from '../mergeNotifications';
import { notificationCountLoaded, notificationRead, notificationsLoaded } from '../slices';
import { checkMsDisabled, isObjectId, readMarks } from '../twoBackends';
import type { NotificationCount, NotificationRecord } from '../types';

const NOTIFICATION_MS = { page: 1, perPage: 100, channel: 'app' } as const;

const NOTIFICATION_ENDPOINT = { LIST_ALL: '', COUNT: '/count', MARK_READ: '/mark-as-read' };
const module = MODULE_NAME.NOTIFICATION;

const service = () => makeServiceClient({ baseURL: Config.NOTIFICATION_MS_API_URL });

/** A failure of the service is only logged: the other backend's part shows all the same. */
const askQuietly = (name: string, ms: () => Promise<HttpReply>) => askService(null, { name, module, ms });

export const getNotificationListMs = (fromDate: string, toDate?: string | null) =>
  askQuietly('getNotificationListMs', () =>
    service().get(NOTIFICATION_ENDPOINT.LIST_ALL, { ...NOTIFICATION_MS, fromDate, toDate }),
  );

export const getNotificationCountMs = () =>
  askQuietly('getNotificationCountMs', () => service().get(NOTIFICATION_ENDPOINT.COUNT));

export const markNotificationAsReadMs = (id: string) =>
  askQuietly('markNotificationAsReadMs', () =>
    service().post(NOTIFICATION_ENDPOINT.MARK_READ, { notificationIds: [id] }),
  );

/** The list belongs to whoever is signed in, whichever child is shown. */
export const notificationsOwner = {};

const marks = readMarks<NotificationRecord>(entry => ({ ...entry, read: true }));

interface Pagination {
  page?: number;
  perPage?: number;
  sort?: string[];
}

/**
 * Fetches a page of both backends' notifications into the store. Resolves to nothing when it couldn't be had; the store
 * then stays as it was.
 */
export const getNotificationList =
  (
    shouldShowLoader = false,
    pagination: Pagination = {},
  ): Thunk<Promise<{ data: { getNotifications: Listed<NotificationRecord> } } | undefined>> =>
  async (dispatch, getState) => {
    const { page = 1 } = pagination;
    const request = startRequest('notifications', notificationsOwner, page);
    const asSeen = marks.asSeen();
    const found = await askGraphQL(dispatch, {
      name: 'getNotificationList',
      module,
      query: gqlNotificationList,
      variables: { pagination },
      shouldShowLoader,
      read: (data: { getNotifications?: Listed<NotificationRecord> }) => data.getNotifications ?? {},
    });
    const answer = found && (found.data ?? []);
    const held = getState().notification.notificationList;
    // Without this backend's answer the service's news show all the same, beside what is known of the others. A later
    // page waits to be asked for again, or it would be left out.
    const known = page === 1 ? held?.data?.filter(({ ID }) => !isObjectId(ID)) : undefined;
    const entries = answer ?? known ?? [];
    const { fromDate, toDate } = spanOf(page, entries, held);
    const isAlone = await checkMsDisabled();
    const reply = isAlone ? undefined : await getNotificationListMs(fromDate, toDate);
    if (!answer && (page > 1 || !reply)) return undefined;
    // Nothing was found behind the list, but only one of them was heard.
    if (page > 1 && !entries.length && !reply && !isAlone) return undefined;

    const fromService = transformNotificationMsData(reply?.data?.data ?? []);
    const data = fromService.length
      ? getSortedCombinedDataBasedOnCreatedAt([...entries, ...fromService])
      : entries;
    // Of both together nobody knows the number.
    const value = { data: { getNotifications: { ...(isAlone && found), data: asSeen(data) } } };
    dispatch(notificationsLoaded({ value, reqParam: pagination, isPartial: !answer, request }));
    return value;
  };

interface CountFilter {
  fkUser?: number;
  channel?: string;
  read?: boolean;
}

/** Counts what both backends hold unread, for the badge of the tab. */
export const getNotificationCount =
  ({ fkUser, channel = NOTIFICATION_MS.channel, read = false }: CountFilter = {}): Thunk<Promise<unknown>> =>
  async dispatch => {
    const request = startRequest('notificationCount');
    const value = await askGraphQL(dispatch, {
      name: 'getNotificationCount',
      module,
      query: gqlGetNotificationCount,
      variables: { fkSchool: await getSchoolId(), ...(fkUser && { fkUser }), channel, read },
      read: (data: { getNotificationCount?: NotificationCount }) => ({ data }),
    });
    if (!value) return;
    const count = value.data?.getNotificationCount;
    if (count?.totalCountUnRead !== undefined && !(await checkMsDisabled()))
      count.totalCountUnRead += (await getNotificationCountMs())?.data?.unReadCount ?? 0;
    dispatch(notificationCountLoaded({ value, request }));
    return value;
  };

/** Marks notifications of the GraphQL backend read. A failure is only logged. */
export const markNotificationAsRead =
  (notificationIds: number[]): Thunk<Promise<{ markNotifications?: boolean } | undefined>> =>
  dispatch =>
    askGraphQL(dispatch, {
      name: 'markNotificationAsRead',
      module,
      mutation: gqlMarkNotifications,
      variables: { notificationIds, read: true },
      isRepeatable: true,
      isQuiet: true,
      read: (data: { markNotifications?: boolean }) => data,
    });

/** The parent reads a notification: it looks so at once, and is marked where it is kept. */
export const readNotification =
  (id: NotificationRecord['ID']): Thunk<Promise<unknown>> =>
  dispatch => {
    dispatch(notificationRead({ value: id }));
    return marks.during([id], async () =>
      isObjectId(id) && !(await checkMsDisabled())
        ? markNotificationAsReadMs(id)
        : dispatch(markNotificationAsRead([id as number])),
    );
  };
