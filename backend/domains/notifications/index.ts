/*
 * Keeps the notifications of each person and serves them over GraphQL and REST. As with
 * broadcasts, a numeric ID belongs to GraphQL and a string to the service, and neither side lists,
 * counts or marks the other's. Every query, count and mark goes through ofPerson, which makes the
 * caller's own notifications the only ones within reach. Read marks are written to the stored
 * objects, so the counts follow at once.
 */
import { paged, passes } from '../../core/query';
import { present, timeText } from '../../core/time';
import type { Caller, Domain } from '../../core/types';

interface Notification {
  /** A number at the GraphQL backend, 24 hexadecimal digits at the service. */
  ID: number | string;
  /**
   * The ID of the person it is for, compared with that of the caller.
   */
  person: number;
  title: string;
  body: string;
  read: boolean;
  /** Names a screen. */
  navigate: string;
  /**
   * A full address inside the app. The samples set either this or navigate, or neither.
   */
  deepLink: string;
  iconType: string;
  createdAt: string;
}

declare module '../../core/types' {
  interface Data {
    notifications: Record<string, Notification>;
  }
}

const typeDefs = `
  type NotificationContent { title: String, body: String }
  type NotificationMeta { iconType: String, deepLink: String }
  type Notification {
    ID: Int!, channel: String, content: NotificationContent, read: Boolean, navigate: String, createdAt: Datetime
    meta: NotificationMeta
  }
  type NotificationList { totalCount: Int, data: [Notification!] }
  type NotificationCount { totalCountRead: Int, totalCountUnRead: Int }
  input NotificationFilter {
    fkSchool: FilterOnField, fkUser: FilterOnField, channel: FilterOnField, read: FilterOnField
  }
  type Query {
    getNotifications(pagination: Pagination): NotificationList
    getNotificationCount(notificationFilter: NotificationFilter): NotificationCount
  }
  type Mutation { markNotifications(notificationIds: [Int!]!, read: Boolean!): Boolean }
`;

const atService = ({ ID }: Notification) => typeof ID === 'string';

/**
 * Sorted newest first by comparing createdAt as text, which relies on one format for all entries.
 * The array is new, but its elements are the stored objects, and mark depends on that.
 */
const ofPerson = ({ data, me }: Caller, service: boolean) =>
  Object.values(data.notifications)
    .filter(each => each.person === me.ID && atService(each) === service)
    .sort((a, b) => b.createdAt.localeCompare(a.createdAt));

const unreadOf = (caller: Caller, service: boolean) =>
  ofPerson(caller, service).filter(({ read }) => !read).length;

/**
 * IDs that are unknown or belong to someone else are skipped, and the result is true in any case.
 * The comparison is strict, so the text "1" does not match the number 1.
 */
function mark(caller: Caller, service: boolean, ids: (number | string)[], read: boolean) {
  for (const each of ofPerson(caller, service)) if (ids.includes(each.ID)) each.read = read;
  return true;
}

/**
 * In milliseconds. At 10:40 UTC, ago(3) takes 7.67 hours of the day, rounds down and gives 07:00,
 * and it stays so until 11:00.
 */
const HOUR = 3_600_000;
/** Counted from the full hour: a world that is made anew is the same. */
const ago = (hours: number) => timeText(new Date(Math.floor(present().getTime() / HOUR - hours) * HOUR));

/**
 * The entries are partial because seed fills in the rest, with read as false unless given. The
 * deep link of number 3 ends in a child's ID and a broadcast's ID, and these must match a seeded
 * broadcast to that child for the link to lead anywhere.
 */
const seeded = (): Partial<Notification>[] => [
  {
    ID: '65a1b2c3d4e5f60718293a01',
    title: 'New photos',
    body: 'Sunflower was in the garden today.',
    navigate: 'HomeFeed',
    iconType: 'photo',
    createdAt: ago(0),
  },
  {
    ID: 1,
    title: 'Little concert',
    body: 'Please tell us whether Ann will come.',
    navigate: 'Event',
    iconType: 'event',
    createdAt: ago(3),
  },
  {
    ID: 2,
    title: 'Attendance',
    body: 'Ann was marked absent.',
    navigate: 'Attendance',
    iconType: 'alert',
    createdAt: ago(5),
  },
  {
    ID: 3,
    title: 'Announcement for Ben',
    body: 'Visit to the farm',
    deepLink:
      'zozivudavav://OVTabNavigator/OVMessageNavigator/OVMessageRoutes/MessageDetail/2/65a1b2c3d4e5f60718293b01',
    iconType: 'announcement',
    createdAt: ago(6),
  },
  {
    ID: '65a1b2c3d4e5f60718293a02',
    title: 'Your statement is ready',
    navigate: 'AccountStatement',
    iconType: 'document',
    createdAt: ago(50),
  },
  { ID: 4, title: 'The centre is closed', body: 'On the public holiday', navigate: 'Calendar', iconType: 'closure', createdAt: ago(75) }, // prettier-ignore
  { ID: 5, title: 'Leave approved', body: 'Ann, two days', iconType: 'approved', createdAt: ago(100), read: true }, // prettier-ignore
  { ID: 6, title: 'Welcome', body: 'News of your children stands here.', createdAt: ago(2000), read: true },
];

const domain: Domain = {
  typeDefs,
  resolvers: {
    Query: {
      // The stored entry is flat, while the schema nests its texts under content and its icon and
      // link under meta. What is left in rest already has the schema's names.
      getNotifications: (_: unknown, { pagination }: any, caller: Caller) => {
        const { totalCount, data } = paged(ofPerson(caller, false), pagination);
        return {
          totalCount,
          data: data.map(({ title, body, iconType, deepLink, ...rest }) => ({
            ...rest,
            channel: 'app',
            content: { title, body },
            meta: { iconType, deepLink },
          })),
        };
      },
      getNotificationCount: (_: unknown, { notificationFilter = {} }: any, caller: Caller) => {
        const unread = passes(caller.me.ID, notificationFilter.fkUser) ? unreadOf(caller, false) : 0;
        // The read count is what remains after the unread ones are taken from the total. The
        // seeded person has six entries here, two of them read, which gives 2 and 4.
        return { totalCountRead: ofPerson(caller, false).length - unread, totalCountUnRead: unread };
      },
    },
    Mutation: {
      markNotifications: (_: unknown, { notificationIds, read }: any, caller: Caller) =>
        mark(caller, false, notificationIds, read),
    },
  },
  routes(app) {
    app.get('/notification/v1', c => {
      // Dates are compared as text, with both ends included. The default "9" sorts after any
      // timestamp whose year begins with a lower digit, so it sets no upper limit.
      const { fromDate = '', toDate = '9', page, perPage } = c.req.query();
      const within = ofPerson(c.get('caller'), true).filter(
        ({ createdAt }) => createdAt >= fromDate && createdAt <= toDate,
      );
      // Paging gets only its own two parameters, after the range has been applied, so pages are
      // cut from the entries within the dates.
      const { totalCount, data } = paged(within, { page, perPage });
      return c.json({
        totalCount,
        data: data.map(({ ID, title, body, navigate, iconType, deepLink, read, createdAt }) => ({
          id: ID,
          channel: 'app',
          read,
          createdAt,
          appNotificationContent: { title, body, navigateTo: navigate, iconType, deepLink },
        })),
      });
    });
    app.get('/notification/v1/count', c => c.json({ unReadCount: unreadOf(c.get('caller'), true) }));
    app.post('/notification/v1/mark-as-read', async c => {
      const { notificationIds } = await c.req.json();
      // This route can only set the mark, whereas the GraphQL mutation can also take it away. The
      // IDs are expected as strings.
      return c.json({ value: mark(c.get('caller'), true, notificationIds, true) });
    });
  },
  seed(data) {
    // All samples go to person 101, so other people start with none. Each entry is spread over
    // these defaults, so that the stored one has every field and the mapping above never meets a
    // gap.
    const blank = { person: 101, title: '', body: '', read: false, navigate: '', deepLink: '', iconType: '' };
    data.notifications = Object.fromEntries(
      seeded().map(each => [each.ID, { ...blank, ...each } as Notification]),
    );
  },
};
export default domain;
