import { activeChildFound } from '../state/coreSlices';
import { store } from '../state/store';
import {
  getBroadcasting,
  getBroadcastingByIdMs,
  getBroadcastingMs,
  getNotificationCount,
  getNotificationList,
  getNotificationListMs,
  getSurveyNotificationConfig,
  markBroadcastingAsRead,
  markNotificationAsRead,
  markNotificationAsReadMs,
  saveBroadcastAsRead,
  setUserRole,
} from './actions';

// The phone's own database.
jest.mock('../platform/chat/cache', () => ({}));

// As another app calls them, which knows no more than the index.

/** What a backend answers, by the operation's name or the path's end; null breaks it. */
let answers: Record<string, object | null>;
/**
 * `body` holds the variables of a GraphQL request, the parsed body of another, or undefined where
 * none was sent.
 */
let asked: { name: string; query?: string; body?: any }[];

global.fetch = (async (address: string, { body }: { body?: string }) => {
  const sent = body && JSON.parse(body);
  const [path, query] = address.split('?');
  // A GraphQL request goes by its operation, 'getNotifications' for instance. Others go by what
  // follows the last '/v1', so an address that ends there has the name ''.
  const name = /^(?:query|mutation) (\w+)/.exec(sent?.query)?.[1] ?? path.split('/v1').at(-1)!;
  asked.push({ name, query, body: sent?.variables ?? sent });
  // Only null breaks a request; an operation missing from `answers` still succeeds, with the empty
  // reply built below.
  const status = answers[name] === null ? 500 : 200;
  return {
    status,
    headers: new Map(),
    text: async () => JSON.stringify(answers[name] ?? (sent?.query ? { data: {} } : {})),
  };
}) as any;

const { dispatch, getState } = store;
const id = '65a1b2c3d4e5f60718293a01';
const monitoring: any[] = [];

// `monitoring` is not emptied here, so a test has to read its last entry, not its first.
beforeEach(() => {
  asked = [];
  answers = {};
  Object.assign(window, { __monitoring: monitoring });
});

test("the service's news show without the other backend's answer, beside what is known of it", async () => {
  const pagination = { page: 1, perPage: 20, sort: ['-created_at'] };
  const titles = () => getState().notification.notificationList?.data?.map(({ ID }) => ID);
  const known = { ID: 7, createdAt: '2024-03-10 08:00:00' };
  answers = { getNotifications: { data: { getNotifications: { data: [known] } } } };
  await dispatch(getNotificationList(false, pagination));
  expect(titles()).toEqual([7]);

  // Now GraphQL reports an error and the service answers. Entry 7 stays from the first round, and
  // the service's later one, 09:00 against 08:00, comes before it.
  answers = {
    getNotifications: { errors: [{ message: 'Out of order' }] },
    '': { data: [{ id, createdAt: '2024-03-10 09:00:00' }] },
  };
  await dispatch(getNotificationList(false, pagination));
  expect(titles()).toEqual([id, 7]);
  // The page after it would be left out for good.
  expect(await dispatch(getNotificationList(false, { ...pagination, page: 2 }))).toBeUndefined();

  // Status 500 doesn't reject the call: it resolves to undefined, and the failure is found in the
  // monitoring record under the action's name.
  answers = { '': null };
  expect(await getNotificationListMs('2024-03-10 08:00:00', null)).toBeUndefined();
  const line = JSON.stringify(monitoring.at(-1));
  expect(line).toMatch(/getNotificationListMs/);
  expect(line).toMatch(/"env":"\w+","level":"error"/);
});

test('counts and marks take their filters and lists', async () => {
  await dispatch(getNotificationCount({ fkUser: 5, channel: 'email', read: true }));
  await dispatch(markNotificationAsRead([1, 2]));
  await markNotificationAsReadMs(id);
  await dispatch(markBroadcastingAsRead([3, 4], false));
  // The kind of id picks the backend: numbers go to GraphQL together, while this list of texts
  // leads to a single request, for its first id.
  await dispatch(markBroadcastingAsRead([id, 'another'], false));
  expect(asked.map(({ name, body }) => [name, body])).toEqual([
    ['getNotificationCount', expect.objectContaining({ fkUser: 5, channel: 'email', read: true })],
    ['markNotifications', { notificationIds: [1, 2], read: true }],
    ['/mark-as-read', { notificationIds: [id] }],
    ['markBroadcastingAsRead', { IDBroadcastings: [3, 4], isRead: true }],
    [`/read/${id}`, undefined],
  ]);
});

test('the pages of both backends make one list of broadcasts', async () => {
  const user = { ID: 9 };
  const reqParam = { page: 1, IDChild: 1 };
  const held = () => getState().messages.data?.map(({ ID, isRead }) => [ID, !!isRead]);
  // The active child is the one in `reqParam` and in the path '/child/1' answered below.
  dispatch(activeChildFound({ value: { data: 1, error: null } }));
  answers = {
    '/child/1': { data: [{ broadcast: { id } }] },
    getBroadcasting: { data: { getBroadcasting: { data: [{ ID: 3, user }, { ID: 4 }] } } },
    [`/id/${id}`]: { errCode: 'ERR_REPO_DATA_NOT_FOUND' },
  };
  await dispatch(getBroadcastingMs(false, undefined, reqParam, true, 1));
  expect(asked[0].query).toContain('page=1&perPage=1&');
  // The second backend's page joins the first one's instead of replacing it. Broadcast 4 arrives
  // in the same answer but isn't in the list.
  await dispatch(getBroadcasting(false, undefined, reqParam, 1));
  expect(held()).toEqual([
    [id, false],
    [3, false],
  ]);
  dispatch(saveBroadcastAsRead(1));
  // The argument is matched with the broadcast's `user.ID`, not its own: 9 marks broadcast 3,
  // whereas 1 belongs to neither entry.
  dispatch(saveBroadcastAsRead(9));
  expect(held()).toEqual([
    [id, false],
    [3, true],
  ]);
  // Asking for one broadcast returns it in a list and leaves the held list at two entries, without
  // a duplicate.
  expect(await dispatch(getBroadcasting(false, 3, reqParam))).toEqual([{ ID: 3, user }]);
  expect(held()).toHaveLength(2);
  // The service's error code comes back as an entry of the result; the dispatch doesn't throw.
  expect(await dispatch(getBroadcastingByIdMs(id))).toMatchObject([{ errCode: 'ERR_REPO_DATA_NOT_FOUND' }]);
  // With the last argument true the list starts anew: the service's entry is gone, and 3 is unread
  // again because the fresh answer carries no mark.
  await dispatch(getBroadcasting(false, undefined, reqParam, 1, true));
  expect(held()).toEqual([[3, false]]);
});

test("the service's survey settings read like the GraphQL backend's", async () => {
  const setting = { key: 'survey_body', value: 'Dear parents', active: true };
  answers = {
    '/satisfaction-survey/get-survey-notification-config': {
      data: [{ ...setting, id: 1, created_at: 'then', created_by: 900 }],
    },
  };
  // The same setting under GraphQL's names: `id` becomes `ID`, `created_at` `createdAt` and
  // `created_by` `createdBy`. The service sent no `totalCount`; the expected 1 matches the one
  // setting in its list.
  const data = [{ ...setting, ID: 1, createdAt: 'then', createdBy: 900 }];
  expect(await dispatch(getSurveyNotificationConfig())).toEqual({
    totalCount: 1,
    data: { getSurveyNotificationConfig: { totalCount: 1, data } },
  });
  dispatch(setUserRole('guardian_all_access'));
  expect(getState().userRole).toBe('guardian_all_access');
});
