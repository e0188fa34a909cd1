import { askGraphQL, askService } from '../../../core/ask';
import { Config } from '../../../core/config';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { makeServiceClient } from '../../../core/service';
import { getSchoolId } from '../../../core/storage';
import type { Dispatch, Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlGetNotificationCount, gqlMarkNotifications, gqlNotificationList } from '../documents';
import {
  getSortedCombinedDataBasedOnCreatedAt,
  spanOf,
  transformNotificationMsData,
} from '../mergeNotifications';
import { notificationCountLoaded, notificationsLoaded } from '../slices';
import { checkMsDisabled, isObjectId } from '../twoBackends';
import type { NotificationCount, NotificationRecord } from '../types';

const NOTIFICATION_MS = { page: 1, perPage: 100, channel: 'app' } as const;

const NOTIFICATION_ENDPOINT = { LIST_ALL: '', COUNT: '/count', MARK_READ: '/mark-as-read' };
const module = MODULE_NAME.NOTIFICATION;

const service = () => makeServiceClient({ baseURL: Config.NOTIFICATION_MS_API_URL });

/** A failure of the service is logged only: the other backend's part shows all the same. */
const ofService = { module, isQuiet: true };

const getNotificationListMs = async (
  dispatch: Dispatch,
  span: { fromDate: string; toDate?: string },
): Promise<NotificationRecord[]> =>
  (await askService(dispatch, {
    ...ofService,
    name: 'getNotificationListMs',
    async ms() {
      const { data } = await service().get(NOTIFICATION_ENDPOINT.LIST_ALL, { ...NOTIFICATION_MS, ...span });
      return transformNotificationMsData(data?.data ?? []);
    },
  })) ?? [];

/** The list belongs to whoever is signed in, whichever child is shown. */
export const notificationsOwner = {};

/**
 * Fetches a page of both backends' notifications into the store. Resolves to nothing when it couldn't be had; the store
 * then stays as it was.
 */
export const getNotificationList =
  (page: number): Thunk<Promise<object | undefined>> =>
  async (dispatch, getState) => {
    const request = startRequest('notifications', notificationsOwner, page);
    const pagination = { page, perPage: AppConstants.PERPAGE_DEFAULT, sort: ['-created_at'] };
    const entries = await askGraphQL(dispatch, {
      name: 'getNotificationList',
      module,
      query: gqlNotificationList,
      variables: { pagination },
      read: (data: { getNotifications?: Listed<NotificationRecord> }) => data.getNotifications?.data ?? [],
    });
    if (!entries) return undefined;
    const fromService = (await checkMsDisabled())
      ? []
      : await getNotificationListMs(
          dispatch,
          spanOf(page, entries, getState().notification.notificationList),
        );
    const data = fromService.length
      ? getSortedCombinedDataBasedOnCreatedAt([...entries, ...fromService])
      : entries;
    const value = { data: { getNotifications: { data } } };
    dispatch(notificationsLoaded({ value, reqParam: pagination, request }));
    return value;
  };

/** Counts what both backends hold unread, for the badge of the tab. */
export const getNotificationCount =
  ({ fkUser }: { fkUser?: number } = {}): Thunk<Promise<unknown>> =>
  async dispatch => {
    const request = startRequest('notificationCount');
    const value = await askGraphQL(dispatch, {
      name: 'getNotificationCount',
      module,
      query: gqlGetNotificationCount,
      variables: {
        fkSchool: await getSchoolId(),
        ...(fkUser && { fkUser }),
        channel: NOTIFICATION_MS.channel,
        read: false,
      },
      read: (data: { getNotificationCount?: NotificationCount }) => ({ data }),
    });
    if (!value) return;
    const count = value.data?.getNotificationCount;
    if (count?.totalCountUnRead !== undefined && !(await checkMsDisabled())) {
      const unread = await askService<number>(dispatch, {
        ...ofService,
        name: 'getNotificationCountMs',
        ms: async () => (await service().get(NOTIFICATION_ENDPOINT.COUNT)).data?.unReadCount ?? 0,
      });
      count.totalCountUnRead += unread ?? 0;
    }
    dispatch(notificationCountLoaded({ value, request }));
    return value;
  };

/** Marks a notification read where it is kept. A failure is only logged. */
export const markNotificationAsRead =
  (id: NotificationRecord['ID']): Thunk<Promise<unknown>> =>
  async dispatch => {
    if (isObjectId(id) && !(await checkMsDisabled())) {
      return askService(dispatch, {
        ...ofService,
        name: 'markNotificationAsReadMs',
        ms: () => service().post(NOTIFICATION_ENDPOINT.MARK_READ, { notificationIds: [id] }),
      });
    }
    return askGraphQL(dispatch, {
      name: 'markNotificationAsRead',
      module,
      mutation: gqlMarkNotifications,
      variables: { notificationIds: [id], read: true },
      isRepeatable: true,
      showGenericError: false,
      read: (data: { markNotifications?: boolean }) => data,
    });
  };
