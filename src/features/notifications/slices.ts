import { action, type Owner } from '../../core/action';
import type { Listed } from '../../core/types';
import { on, ownerOf, slice, type Reply } from '../../state/slice';
import type { NotificationCount, NotificationRecord } from './types';

export const notificationsLoaded = action<
  Reply<'getNotifications', Listed<NotificationRecord>> & {
    reqParam?: { page?: number };
    isPartial?: boolean;
  }
>('GET_NOTIFICATION_LIST');
export const notificationCountLoaded =
  action<Reply<'getNotificationCount', NotificationCount>>('GET_NOTIFICATION_COUNT');
/** Before the backend has noted it: the parent has read it now. */
export const notificationRead = action<{ value: NotificationRecord['ID'] }>('NOTIFICATION_READ');

interface Notifications {
  notificationList?: {
    data?: NotificationRecord[];
    /** How many pages in a row came without an entry. */
    emptyResponseCount?: number;
    /** The first page lacks one backend's part: it has to be asked for again before the next. */
    isPartial?: boolean;
    owner?: Owner;
  };
  notificationCount?: NotificationCount;
}

/** A page that repeats a notification refreshes the held one where it stands. */
const refreshed = (held: NotificationRecord[], more: NotificationRecord[]) => [
  ...new Map([...held, ...more].map(entry => [entry.ID, entry])).values(),
];

export const notificationSlices = {
  notification: slice<Notifications>({
    initial: {},
    on: [
      on(notificationsLoaded, (held, { value, reqParam, isPartial, request }) => {
        const { data = [], emptyResponseCount = 0 } = held.notificationList ?? {};
        const entries = (value && value.data?.getNotifications?.data) || [];
        const isLater = (reqParam?.page ?? 1) > 1;
        const all = isLater ? refreshed(data, entries) : entries;
        // A page that only repeats what is held has found nothing, or the list would go on for ever.
        const found = all.length > (isLater ? data.length : 0);
        // What was looked for behind the last entry, and not found, isn't there at the next visit either.
        const before = isLater || entries.at(-1)?.ID === data.at(-1)?.ID ? emptyResponseCount : 0;
        return {
          ...held,
          notificationList: {
            data: all,
            emptyResponseCount: isLater ? (found ? 0 : before + 1) : Math.max(before, found ? 0 : 1),
            ...(isPartial && { isPartial }),
            ...ownerOf(request),
          },
        };
      }),
      on(notificationCountLoaded, (held, { value }) => ({
        ...held,
        notificationCount: (value && value.data?.getNotificationCount) || {},
      })),
      on(notificationRead, ({ notificationList, notificationCount, ...held }, { value }) => ({
        ...held,
        notificationList: {
          ...notificationList,
          data: notificationList?.data?.map(entry => (entry.ID === value ? { ...entry, read: true } : entry)),
        },
        notificationCount: {
          ...notificationCount,
          totalCountUnRead: Math.max(0, (notificationCount?.totalCountUnRead ?? 0) - 1),
        },
      })),
    ],
  }),
};
