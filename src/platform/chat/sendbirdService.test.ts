/*
 * Runs the service's adapter against a hand-made client instead of the real one. `standIn` writes
 * the calls it gets into `asked`, in order, and the tests compare that list with what the adapter
 * should have requested. Its collection and channel hold fixed messages, so that a test can also
 * follow how they come out in the drawn state, and can fire the collection's events by hand.
 */
import { AppState, type AppStateStatus } from 'react-native';
import type { RoomState } from './types';
import { serviceOver, type Client } from './sendbirdService';

// Jest's Babel plugin lifts this above the imports, so the service loads without the phone's
// native store.
jest.mock('./cache', () => ({ chatCache: () => undefined }));

/**
 * Succeeds at once: `onSucceeded` runs its callback right away, so `outcomeOf` resolves, and
 * `onFailed` just keeps the chain going.
 */
const handler = { onSucceeded: (run: () => void) => (run(), handler), onFailed: () => handler };

/** A client of the chat service, as far as the app uses it; it notes what it is asked. */
function standIn() {
  const asked: [string, unknown][] = [];
  // Notes the call when it is made, not when its promise resolves, so `asked` shows the order of
  // the calls.
  const note = (name: string) => (what?: unknown) => {
    asked.push([name, what]);
    return Promise.resolve('success');
  };
  // The messages lie out of order on purpose: the succeeded ones newest first, and the pending one
  // with an earlier time than both. A drawing that didn't sort, or sorted all lists as one, would
  // come out differently.
  const collection = {
    hasPrevious: true,
    succeededMessages: [
      message({
        messageId: 2,
        createdAt: 20,
        sender: { userId: 'me' },
        reqId: 'r2',
        unread: 1,
        undelivered: 0,
      }),
      message({ messageId: 1, createdAt: 10, sender: { userId: 'teacher' } }),
    ],
    pendingMessages: [
      message({ reqId: 'r4', createdAt: 5, sender: { userId: 'me' }, sendingStatus: 'pending' }),
    ],
    failedMessages: [
      message({
        reqId: 'r3',
        createdAt: 30,
        sender: { userId: 'me' },
        sendingStatus: 'failed',
        isResendable: true,
      }),
    ],
    events: {} as Record<string, () => void>,
    // Keeps the room's handlers, so that a test can play the service and call them.
    setMessageCollectionHandler(events: Record<string, () => void>) {
      collection.events = events;
    },
    // The cache's callback is never run, while the service's answer comes at once without an
    // error; opening therefore draws exactly once.
    initialize: () => ({
      onCacheResult: () => ({ onApiResult: (run: (error: null) => void) => run(null) }),
    }),
    loadPrevious: note('loadPrevious'),
    dispose: note('dispose'),
  };
  const channel = {
    url: 'c1',
    name: 'Chat',
    data: '{}',
    cachedMetaData: { childId: '1', classId: null },
    members: [{ userId: 'teacher', nickname: 'Miss Lim' }],
    unreadMessageCount: 2,
    lastMessage: null,
    // Without counts a message has 0 unread, which is why the teacher's message comes out as
    // 'read'.
    getUnreadMemberCount: ({ unread = 0 }: any) => unread,
    getUndeliveredMemberCount: ({ undelivered = 0 }: any) => undelivered,
    getTypingUsers: () => [{ nickname: 'Miss Lim' }],
    createMessageCollection: (what: any) => (
      asked.push(['filter', what.filter.customTypesFilter]),
      collection
    ),
    updateMetaData: (values: object, upsert: boolean) => note('metadata')([values, upsert]),
    sendUserMessage: (what: object) => (asked.push(['send', what]), handler),
    resendMessage: ({ reqId }: any) => (asked.push(['again', reqId]), handler),
    markAsRead: note('read'),
  };
  const pages = [[channel], [channel, channel]];
  const client = {
    setBackgroundState: note('background'),
    setForegroundState: note('foreground'),
    clearCachedData: note('forget'),
    disconnect: note('disconnect'),
    groupChannel: {
      getChannel: async () => channel,
      createMyGroupChannelListQuery: (what: object) => {
        asked.push(['channels', what]);
        return {
          // A getter, because the adapter asks again before each page: true with two pages left
          // and with one, false once both are taken.
          get hasNext() {
            return pages.length > 0;
          },
          next: async () => pages.shift(),
        };
      },
    },
    registerAPNSPushTokenForCurrentUser: note('apns'),
    registerFCMPushTokenForCurrentUser: note('fcm'),
  };
  return { asked, collection, service: serviceOver(client as unknown as Client, 'me') };
}

const message = (given: object) => ({
  message: 'Hi',
  customType: '',
  sendingStatus: 'succeeded',
  isFileMessage: () => false,
  ...given,
});

test('reads channels page by page', async () => {
  const { asked, service } = standIn();
  const query = service.channels({ metadata: { key: 'inactiveChild', value: '0' }, withHidden: true });
  // The channel's classId is null in the metadata and has to arrive as ''.
  expect((await query.next())?.[0]).toMatchObject({
    metadata: { childId: '1', classId: '' },
    members: { teacher: 'Miss Lim' },
    unreadCount: 2,
  });
  expect(await query.next()).toHaveLength(2);
  expect(await query.next()).toBeUndefined();
  // One entry for three calls of `next`: the pages have to come from the same query, or each call
  // would start at the beginning again.
  expect(asked).toMatchObject([
    [
      'channels',
      { includeEmpty: true, hiddenChannelFilter: 'all', metadataKey: 'inactiveChild', metadataValues: ['0'] },
    ],
  ]);
});

test('shows an open channel in order, with what became of each message', async () => {
  const { asked, collection, service } = standIn();
  let state: RoomState | undefined;
  const room = await service.open('c1', ['', 'parentOnly'], next => (state = next));
  const told = () => state?.messages.map(({ id, isOwn, status }) => [id, isOwn, status]);
  // Sent messages come first by age, 10 and then 20; the unsent follow, 5 and then 30, though 5 is
  // the earliest of all. The first has no `reqId` and goes by its message id. 'r2' has 1 unread
  // and 0 undelivered, hence 'delivered'.
  expect(told()).toEqual([
    ['1', false, 'read'],
    ['r2', true, 'delivered'],
    ['r4', true, 'sending'],
    ['r3', true, 'failed'],
  ]);
  expect(state).toMatchObject({ hasOlder: true, typing: ['Miss Lim'], isDeleted: false });

  // Neither call is awaited: both reach the client before their first await, so `asked` is
  // complete on the next line.
  room.sendAgain(state!.messages[3]);
  room.send({ text: 'Hello @Miss Lim', mentions: ['teacher'] });
  expect(asked).toMatchObject([
    ['filter', ['', 'parentOnly']],
    ['again', 'r3'],
    ['send', { message: 'Hello @Miss Lim', mentionType: 'users', mentionedUserIds: ['teacher'] }],
  ]);
  // Replaces the list, as the client might; the event carries no messages, so the drawing has to
  // read the collection anew.
  collection.failedMessages = [];
  collection.events.onMessagesUpdated();
  expect(told()).toHaveLength(3);
  collection.events.onChannelDeleted();
  expect(state?.isDeleted).toBe(true);
});

test('notes and tells the staff without a push message, and registers each kind of phone', async () => {
  const { asked, service } = standIn();
  await service.setMetadata('c1', { archived: '0' });
  await service.sendText('c1', 'For you', { type: 'staffOnly', isSilent: true });
  await service.registerPush('ios', 'a');
  expect(await service.registerPush('android', 'f')).toBe('success');
  // The exact list also shows that no channel query was made: the channel already has metadata, so
  // `channelOf` returns it as it is.
  expect(asked).toEqual([
    ['metadata', [{ archived: '0' }, true]],
    ['send', { message: 'For you', customType: 'staffOnly', pushNotificationDeliveryOption: 'suppress' }],
    ['apns', 'a'],
    ['fcm', 'f'],
  ]);
});

test('the client is told when the app is put away and comes back, until the parent leaves the chat', async () => {
  const listeners = new Set<(state: AppStateStatus) => void>();
  // Stands in for the system's events; `remove` has to take the listener out, or the second
  // `change` would still reach the client.
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listen) => {
    listeners.add(listen as never);
    return { remove: () => void listeners.delete(listen as never) } as never;
  });
  const { asked, service } = standIn();
  // 'inactive' is passed through as well, and must lead to no call.
  const states: AppStateStatus[] = ['inactive', 'background', 'active'];
  const change = () => states.forEach(state => listeners.forEach(listen => listen(state)));
  change();
  await service.disconnect();
  change();
  // The second round of changes adds nothing, since `disconnect` stops following first; the cache
  // is cleared before the connection is closed.
  expect(asked.map(([name]) => name)).toEqual(['background', 'foreground', 'forget', 'disconnect']);
});
