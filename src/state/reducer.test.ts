/*
 * Checks how the slices answer to actions, through reducer alone: rootReducer and the middleware
 * take no part, so neither the emptying on a switch of child nor the dropping of late replies
 * shows here. The helper after plays actions on an empty state, where each slice begins with its
 * initial value, and the tests read single slices from the outcome. The two exports at the end are
 * there for the compiler and not for a test run.
 */
import type { Action } from '../core/action';
import type { Dispatch } from '../core/types';
import { statementsLoaded } from '../features/fees/slices';
import { homeFeedLoaded, likeStarted } from '../features/home/slices';
import { notificationCountLoaded } from '../features/notifications/slices';
import { reducer, type RootState } from './reducer';
import { merge, on, slice } from './slice';

/** Written out, as they are sent: the creators agree with the slices by themselves. */
const after = (...actions: object[]) =>
  actions.reduce((state: RootState, action) => reducer(state, action as Action), {} as RootState);

/**
 * Builds a GraphQL reply: result('getAllEvents', list, { totalCount: 12 }) gives { data: {
 * getAllEvents: { data: list, totalCount: 12 } } }.
 */
const result = (query: string, data: unknown, more = {}) => ({ data: { [query]: { data, ...more } } });
const entries = (...ids: number[]) => ids.map(ID => ({ ID }));

test('countries stand under their calling code, the main one first', () => {
  // Countries can share a calling code, and find takes the first match. The order of the entries
  // in callingCodes therefore decides that +1 gives US.
  const countryOf = (code: string) =>
    after({ type: '' }).countryCodes.find(({ value }) => value === code)?.country;
  expect(['+65', '+1', '+7', '+47', '+44', '+61'].map(countryOf)).toEqual([
    'SG',
    'US',
    'RU',
    'NO',
    'GB',
    'AU',
  ]);
});

test('an action that no slice knows leaves the very same state', () => {
  // The first action, of an empty type, fills in the initial values. The second then finds nothing
  // to change, and toBe demands the same object, not merely an equal one.
  const state = after({ type: '' });
  expect(
    reducer(state, { type: 'GET_CHILD_MEDICAL_CONDITIONS_BY_CHILD_ID', value: 1 } as unknown as Action),
  ).toBe(state);
});

test('a child that comes twice is listed once', () => {
  const twice = [
    { child: { ID: 1 }, role: { name: 'parent' } },
    { child: { ID: 2 } },
    { child: { ID: 1 }, role: { name: 'guardian' } },
  ];
  // The third entry repeats child 1 with another role. The first one wins, so the role stays
  // 'parent'.
  expect(after({ type: 'SET_CHILD_LIST', value: twice }).childList).toEqual(twice.slice(0, 2));
});

test('the banner takes its three members and nothing else', () => {
  expect(after({ type: 'SHOW_ERROR_MESSAGE', payload: { isVisible: true, name: 'x' } }).error).toEqual({
    isVisible: true,
    errorMessage: '',
    isAutoHide: false,
  });
});

// Each list has its own way to go on after its first page.
const page1 = entries(1, 2);
/**
 * ID 2 comes again with an extra member, which shows what a list does with a repeated entry: keep
 * both, keep the held one or take the new one.
 */
const page2 = [{ ID: 2, again: true }, { ID: 3 }];
/**
 * For lists that simply append: IDs 1, 2, 2, 3.
 */
const plain = [...page1, ...page2];
/**
 * For lists that skip an ID they already hold: the first copy of 2 stays, without the extra
 * member.
 */
const heldWins = entries(1, 2, 3);
const sections = [
  { ID: 1, classResources: { totalCount: 1 } },
  { ID: 2, classResources: { totalCount: 0 } },
];

/**
 * Each row builds the action for a page in the form its slice expects, since the page number sits
 * in a different place from one action to the next, and LIST_MESSAGE has a reset flag instead.
 * read picks the list out of the state, and both is what it must hold after two pages.
 */
const lists: [
  type: string,
  message: (page: number, data: unknown) => object,
  read: (state: any) => unknown,
  both: unknown,
][] = [
  [
    'GET_HOME_FEED_V2',
    (page, data) => ({ value: result('getHomefeedV2', data), reqParam: { page } }),
    state => state.classActivity.homeFeedsV2.data,
    plain,
  ],
  [
    'GET_CLASS_ATTENDANCE',
    (page, data) => ({ value: result('getClassAttendance', data), reqParam: { pagination: { page } } }),
    state => state.classAttendanceList.classAttendanceList.childAttendance,
    plain,
  ],
  [
    'FETCH_CLASS_ACTIVITY_IMAGES',
    (page, data) => ({ value: result('findClassActivities', data), reqParam: { pageParams: { page } } }),
    state => state.classActivity.activityImages.data,
    plain,
  ],
  [
    'FETCH_PHOTO_ALBUM_DETAILS',
    (page, value) => ({ value, page }),
    state => state.classActivity.photoAlbumLists.data,
    heldWins,
  ],
  [
    'GET_NOTIFICATION_LIST',
    (page, data) => ({ value: result('getNotifications', data), reqParam: { page } }),
    state => state.notification.notificationList.data,
    [{ ID: 1 }, { ID: 2, again: true }, { ID: 3 }],
  ],
  ['LIST_MESSAGE', (page, value) => ({ value, reset: page === 1 }), state => state.messages.data, heldWins],
  [
    'FETCH_ALL_EVENT',
    (page, data) => ({ value: result('getAllEvents', data, { totalCount: 12 }), pageParams: { page } }),
    state => state.fetchAllEventList.data.data.getAllEvents,
    { data: plain },
  ],
  [
    'FETCH_PORTFOLIOS',
    (page, data) => ({
      value: result('getMyDownloadPortfolio', data, { totalCount: 12 }),
      reqParam: { page },
    }),
    state => state.fetchAllPortfolios.data.data.getMyDownloadPortfolio,
    { data: plain },
  ],
  [
    'FETCH_ALL_PARENT_NOTES',
    (page, data) => ({ value: { page, notes: { totalCount: 4, data }, today_unack_count: page } }),
    state => state.careJournal.careJournalParentNotes,
    { notes: { totalCount: 4, data: plain }, unacknowledged_data: {}, today_unack_count: 2 },
  ],
];

test.each(lists)(
  '%s goes on after its first page, and starts anew with the next first one',
  (type, message, read, both) => {
    const first = { type, ...message(1, page1) };
    const second = { type, ...message(2, page2) };
    expect(read(after(first, second))).toEqual(both);
    // A first page that comes again must leave nothing of the second behind, or a refreshed list
    // would still show old entries.
    expect(read(after(first, second, first))).toEqual(read(after(first)));
  },
);

test('sections without resources are left out on every page', () => {
  const page = (number: number) => ({
    type: 'FIND_ALL_CLASS_RESOURCES',
    value: result('findAllClassResources', sections),
    reqParam: { page: number },
  });
  // Section 2 has a totalCount of 0 and is dropped from both pages. Section 1 stands twice because
  // this list appends without looking for repeats.
  expect(after(page(1), page(2)).allClassResources.allClassResources).toEqual([sections[0], sections[0]]);
});

test('empty notification pages are counted until one has entries', () => {
  const page = (number: number, ...ids: number[]) => ({
    type: 'GET_NOTIFICATION_LIST',
    value: result('getNotifications', entries(...ids)),
    reqParam: { page: number },
  });
  // The optional chaining is for the type, as the slice may hold no list yet.
  const count = (...pages: object[]) => after(...pages).notification.notificationList?.emptyResponseCount;
  expect(count(page(1), page(2), page(3))).toBe(3);
  // page(3, 7) is page 3 with the single entry 7, which sets the count from 2 back to 0.
  expect(count(page(1), page(2), page(3, 7))).toBe(0);
});

test('health records join by child, never by place, and none comes twice', () => {
  const page = (number: number, child: number, ...ids: number[]) => ({
    type: 'GET_CHILD_HEALTH_CHECKS',
    payload: [{ Child: { ID: child }, HealthCheckRecords: entries(...ids) }],
    pagination: { page: number },
  });
  // Child 2 arrives at place 0 of its page, just where child 1 stood, so joining by place would
  // give record 4 to the wrong child. Record 2 is sent twice for child 1 and must be listed once.
  expect(after(page(1, 1, 1, 2), page(2, 1, 2, 3), page(2, 2, 4)).allHealthChecks.data).toEqual([
    { Child: { ID: 1 }, HealthCheckRecords: entries(1, 2, 3) },
    { Child: { ID: 2 }, HealthCheckRecords: entries(4) },
  ]);
});

describe('a like', () => {
  // User 8 has already liked this post; the likes below come from user 7, so the two must be kept
  // apart.
  const post = {
    ID: 5,
    likesCount: 2,
    classActivityParentInteractions: { data: [{ fkUser: 8, action: 'liked' }] },
  };
  const feed = { type: 'GET_HOME_FEED_V2', value: result('getHomefeedV2', [post, { ID: 6 }]), date: 'now' };
  // Turns the spinner on for post 5 alone, as it happens before the backend has answered.
  const wait = { type: 'SHOW_CLASS_ACTIVITY_LIKE_UNLIKE_LOADER', IDClassActivity: 5 };
  const like = (value: unknown) => ({
    type: 'LIKE_UNLIKE_CLASS_ACTIVITY',
    IDClassActivity: 5,
    userData: 7,
    value,
  });
  // The feed and the spinner always come first, so posts() without an action shows the state while
  // a like is waiting.
  const posts = (...actions: object[]) => after(feed, wait, ...actions).classActivity.homeFeedsV2.data;

  // The backend's yes is understood both as a bare true and as a full GraphQL reply.
  test.each([true, { data: { likeAndUnlikeClassActivity: true } }])(
    'counts once the backend took it: %j',
    answer => {
      expect(posts()?.[0].isLoading).toBe(true);
      expect(posts(like(answer))?.[0]).toMatchObject({
        likesCount: 3,
        isLoading: false,
        classActivityParentInteractions: { data: [{ fkUser: 8 }, { fkUser: 7, action: 'liked' }] },
      });
      // The same action again takes the like back: the count goes from 2 to 3 and back to 2, and
      // user 7 is gone from the interactions. Post 6 stays untouched throughout.
      expect(posts(like(answer), like(answer))).toEqual([{ ...post, isLoading: false }, { ID: 6 }]);
    },
  );

  // These are a plain no, no answer at all, a reply without data and a reply with errors. Each
  // must still end the spinner, or the post would seem to wait for ever.
  test.each([false, undefined, { data: null }, { data: {}, errors: [{ message: 'no' }] }])(
    'changes nothing but the spinner otherwise: %j',
    answer => expect(posts(like(answer))?.[0]).toEqual({ ...post, isLoading: false }),
  );
});

test('reasons stand under their category, once they have come', () => {
  // The answer names its own category in type, and the list is filed under that name.
  const reason = (data: unknown) => ({ type: 'GET_REASON_FOR_TRANSFER', value: { data } });
  const list = entries(1);
  // Only the inner data of result is taken here, because reason adds the outer one itself.
  const came = { type: 'withdrawal_reason_parent', data: result('findAllConfigByCategory', list).data };
  expect(after(reason(undefined)).fetchCategory).toEqual({});
  // An answer without data, coming later, must not wipe the reasons already held.
  expect(after(reason(came), reason(undefined)).fetchCategory).toEqual({ withdrawal_reason_parent: list });
});

// Never run: the compiler has to refuse each line that expects an error, or `npm run types` fails here.
export function refused(state: () => RootState, dispatch: Dispatch) {
  // @ts-expect-error no such slice
  void state().userDetail;
  // @ts-expect-error no such field of the parent
  void state().userDetails.data?.me?.firstnam;
  // @ts-expect-error a thunk sees the same store
  dispatch((_, getState) => getState().classActivity.homeFeedV2);
  // @ts-expect-error an action that no creator made
  dispatch({ type: 'LOG_OUT' });
  // @ts-expect-error a misspelt field of an action
  dispatch(likeStarted({ IDClassActivty: 5 }));
  // @ts-expect-error a missing one
  dispatch(likeStarted());
  // @ts-expect-error a misspelt query
  dispatch(homeFeedLoaded({ value: { data: { getHomeFeedV2: {} } } }));
  // @ts-expect-error a record of another kind
  dispatch(notificationCountLoaded({ value: { data: { getNotificationCount: 'many' } } }));
}

/**
 * A made-up state, with a record inside it so that a misspelt member is tried at both depths.
 */
interface Held {
  data?: string;
  list?: { page?: number };
}

export const refusedChanges = slice<Held>({
  initial: {},
  on: [
    // @ts-expect-error a misspelt member of the slice
    on(likeStarted, held => ({ ...held, dat: 'x' })),
    // @ts-expect-error and of a record in it
    on(likeStarted, held => ({ ...held, list: { pag: 1 } })),
    // @ts-expect-error a field that the action doesn't bring
    on(likeStarted, (held, { value }) => ({ ...held, data: value })),
    // @ts-expect-error an answer that the slice can't hold
    on(statementsLoaded, merge),
  ],
});
