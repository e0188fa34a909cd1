/*
 * Gathers notifications, messages, surveys and announcements, none of which is tied to the active
 * child, so all stay when another one is chosen. Notifications are joined by ID, whereas messages
 * are simply appended unless the action asks for a reset. The survey state alone is kept off the
 * device.
 */
import { at } from '../../core/at';
import { put, type Loose, type Slice } from './slice';

/** A page that repeats a notification refreshes the held one where it stands. */
const refreshed = (held: Loose[], more: Loose[]): Loose[] => [
  ...new Map([...held, ...more].map(entry => [entry.ID, entry])).values(),
];

/** What the school tells and asks the parent. */
export const messages = {
  notification: {
    initial: {},
    on: {
      // May run before the first list has come; the record then holds `loading` without `data`,
      // which is why the next handler has a default for it.
      SET_NOTIFICATION_LIST_LOADING: (held, { loading }) => ({
        ...held,
        notificationList: { ...held.notificationList, loading },
      }),
      GET_NOTIFICATION_LIST: (held, action) => {
        const { data = [], emptyResponseCount = 0 } = held.notificationList ?? {};
        const entries: Loose[] = at(action, 'value.data.getNotifications.data') ?? [];
        const later = (action.reqParam?.page ?? 1) > 1;
        // `emptyResponseCount` counts empty replies in a row. A first page with entries gives 0,
        // an empty second page 1, an empty third 2; any page with entries sets it back to 0, and
        // an empty first page starts it at 1.
        return {
          ...held,
          notificationList: {
            data: later ? refreshed(data, entries) : entries,
            emptyResponseCount: entries.length ? 0 : later ? emptyResponseCount + 1 : 1,
            loading: false,
          },
        };
      },
      GET_NOTIFICATION_COUNT: put('notificationCount', 'value.data.getNotificationCount', {}),
    },
  } as Slice<Loose>,

  messages: {
    initial: {},
    on: {
      // A reset builds the record anew and so drops `loading` as well, while an ordinary reply
      // sets it to false.
      LIST_MESSAGE: (held, { value = [], reset }) =>
        reset
          ? { data: value, done: true }
          : { ...held, data: [...(held.data ?? []), ...value], loading: false, done: true },
      // Both flags are overwritten, so an action with only `loading` clears the `done` that an
      // earlier list had set.
      LIST_MESSAGE_LOADER: (held, { loading, done }) => ({ ...held, loading, done }),
      MARK_BROADCAST_AS_READ: put('data'),
    },
  } as Slice<Loose>,

  parentSatisfactionSurvey: {
    initial: {
      pssConfigs: [],
      parentSurveyDetails: {},
      notificationSurveyConfig: [],
      messageModalStatus: false,
      childSelection: false,
    },
    on: {
      UPDATE_PSS_CONFIG: put('pssConfigs'),
      PARENT_SURVEY_DETAILS: put('parentSurveyDetails'),
      SURVEY_NOTIFICATION_CONFIG: put('notificationSurveyConfig'),
      TOGGLE_GM_MESSAGE_MODAL: put('messageModalStatus'),
      CHILD_SELECTION: put('childSelection'),
    },
    stored: false,
  } as Slice<Loose>,

  fetchCurrentAnnouncement: {
    initial: {},
    on: {
      FETCH_CURRENT_SYSTEM_ANNOUNCEMENT: put('data', 'value.data.getCurrentSystemAnnouncementV2', {}),
    },
  } as Slice<Loose>,

  parentInteractionReducer: {
    initial: { categoryList: [], sendbirdChannelUrl: '' },
    on: {
      GET_PARENT_INTERACTION_CATEGORIES: put('categoryList'),
      SENDBIRD_CHANNEL_URL: put('sendbirdChannelUrl'),
    },
  } as Slice<{ categoryList: any; sendbirdChannelUrl: string }>,
};
