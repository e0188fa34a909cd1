import { askGraphQL } from '../../../core/ask';
import { Config } from '../../../core/config';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { ShowErrorWithLog } from '../../../core/errors';
import { makeServiceClient, type ServiceClient } from '../../../core/service';
import { getSchoolId } from '../../../core/storage';
import type { GraphQLResult, Thunk } from '../../../core/types';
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

/** Asks the service. A failure is logged only: the other backend's part shows all the same. */
async function askService(
  functionName: string,
  extraData: object,
  ask: (service: ServiceClient) => Promise<{ data: any }>,
) {
  try {
    const { data } = await ask(makeServiceClient({ baseURL: Config.NOTIFICATION_MS_API_URL }));
    return data;
  } catch (e) {
    ShowErrorWithLog({ e, module, extraData }, { functionName });
  }
}

async function getNotificationListMs(span: {
  fromDate: string;
  toDate?: string;
}): Promise<NotificationRecord[]> {
  const params = { ...NOTIFICATION_MS, ...span };
  const reply = await askService('getNotificationListMs', params, service =>
    service.get(NOTIFICATION_ENDPOINT.LIST_ALL, params),
  );
  return transformNotificationMsData(reply?.data ?? []);
}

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
    const entries = await askGraphQL<NotificationRecord[]>(dispatch, {
      name: 'getNotificationList',
      module,
      query: gqlNotificationList,
      variables: { pagination },
      read: data => data.getNotifications?.data ?? [],
    });
    if (!entries) return undefined;
    const fromService = (await checkMsDisabled())
      ? []
      : await getNotificationListMs(spanOf(page, entries, getState().notification.notificationList));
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
    const value = await askGraphQL<GraphQLResult<{ getNotificationCount?: NotificationCount }>>(dispatch, {
      name: 'getNotificationCount',
      module,
      query: gqlGetNotificationCount,
      variables: {
        fkSchool: await getSchoolId(),
        ...(fkUser && { fkUser }),
        channel: NOTIFICATION_MS.channel,
        read: false,
      },
      read: data => ({ data }),
    });
    if (!value) return;
    const count = value.data?.getNotificationCount;
    if (count?.totalCountUnRead !== undefined && !(await checkMsDisabled())) {
      const reply = await askService('getNotificationCountMs', {}, service =>
        service.get(NOTIFICATION_ENDPOINT.COUNT),
      );
      count.totalCountUnRead += reply?.unReadCount ?? 0;
    }
    dispatch(notificationCountLoaded({ value, request }));
    return value;
  };

/** Marks a notification read where it is kept. A failure is only logged. */
export const markNotificationAsRead =
  (id: NotificationRecord['ID']): Thunk<Promise<unknown>> =>
  async dispatch => {
    if (isObjectId(id) && !(await checkMsDisabled())) {
      const body = { notificationIds: [id] };
      return askService('markNotificationAsReadMs', { ...body, read: true }, service =>
        service.post(NOTIFICATION_ENDPOINT.MARK_READ, body),
      );
    }
    return askGraphQL(dispatch, {
      name: 'markNotificationAsRead',
      module,
      mutation: gqlMarkNotifications,
      variables: { notificationIds: [id], read: true },
      isRepeatable: true,
      showGenericError: false,
      read: data => data,
    });
  };
