/*
 * Runs the push module against a make-believe phone. The mocked packages read and write one
 * `mockPhone`, so a test sets its flags, calls the module and looks at what it returned or what
 * the phone now holds. The tests depend on their order: tokens that one gives up are gone for the
 * next.
 */
import { Platform } from 'react-native';
import { askForPush, forgetPushTokens, getPushToken, isPushAllowed, onPush, onPushOpened } from './push';

jest.unmock('./push');

type Listener = (what: any) => void;

/** A phone as the three packages treat it: who is asked for leave, and who hears of which message. */
const mockPhone = {
  isAllowed: false,
  wasAsked: false,
  isOffline: false,
  lastResponse: null as object | null,
  tokens: ['first', 'second', 'third'],
  firebase: {} as Record<string, Listener>,
  apple: {} as Record<string, Listener>,
};

jest.mock('@react-native-firebase/app', () => ({ getApp: () => ({}) }));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  // On Android Firebase answers "authorized" and asks nobody.
  requestPermission: async () => 1,
  hasPermission: async () => 1,
  // Reads the list at the moment of the call, so the answer shows whether a deletion had already
  // finished. Deletion takes 5 seconds, well inside the 10 that the module waits at most.
  getToken: async () => mockPhone.tokens[0],
  // On a poor network nothing may come back, though it was done.
  deleteToken: () =>
    mockPhone.isOffline
      ? Promise.reject(new Error('SERVICE_NOT_AVAILABLE'))
      : new Promise(() => setTimeout(() => mockPhone.tokens.shift(), 5000)),
  registerDeviceForRemoteMessages: async () => {},
  unregisterDeviceForRemoteMessages: async () => {},
  onMessage: (_: unknown, hear: Listener) => ((mockPhone.firebase.arrived = hear), () => {}),
  onNotificationOpenedApp: (_: unknown, hear: Listener) => ((mockPhone.firebase.tapped = hear), () => {}),
}));
jest.mock('react-native-notify-kit', () => ({
  __esModule: true,
  AuthorizationStatus: { NOT_DETERMINED: -1, DENIED: 0, AUTHORIZED: 1, PROVISIONAL: 2 },
  default: {
    // Gives 1 when allowed, 0 when asked and refused, -1 when never asked. `isPushAllowed` wants
    // at least 1, so the last two both count as no.
    getNotificationSettings: async () => ({
      authorizationStatus: mockPhone.isAllowed ? 1 : mockPhone.wasAsked ? 0 : -1,
    }),
    requestPermission: async () => {
      mockPhone.wasAsked = true;
      mockPhone.isAllowed = true;
    },
  },
}));
jest.mock('expo-notifications/build/NotificationsEmitter', () => ({
  addNotificationReceivedListener: (hear: Listener) => (
    (mockPhone.apple.arrived = hear),
    { remove: () => delete mockPhone.apple.arrived }
  ),
  addNotificationResponseReceivedListener: (hear: Listener) => (
    (mockPhone.apple.tapped = hear),
    { remove: () => delete mockPhone.apple.tapped }
  ),
  getLastNotificationResponse: () => mockPhone.lastResponse,
}));

const chat = { aps: { alert: 'Hello' }, sendbird: { message_id: 1, channel: { channel_url: 'c1' } } };
const notice = { 'gcm.message_id': '2', link: 'app://news' };
const notificationOf = (payload: object) => ({ request: { trigger: { type: 'push', payload } } });

/** Firebase hears of its own messages only, the other package of all. */
function happens(what: 'arrived' | 'tapped', payload: Record<string, unknown>) {
  // A chat's payload has no `gcm.message_id` and reaches the Apple listener alone; a notice
  // reaches both, which is how a message could be told twice.
  if (payload['gcm.message_id']) mockPhone.firebase[what]({ messageId: '2', data: payload });
  const notification = notificationOf(payload);
  mockPhone.apple[what]?.(what === 'tapped' ? { notification } : notification);
}
/**
 * Lets promise callbacks that are already waiting run before the test goes on.
 */
const loaded = () => new Promise(setImmediate);

// Firebase's mock would answer 1 without touching `wasAsked`, so this fails if the module asks the
// wrong package.
test('the parent is asked for leave to notify', async () => {
  expect(await isPushAllowed()).toBe(false);
  await askForPush();
  expect(mockPhone.wasAsked).toBe(true);
  expect(await isPushAllowed()).toBe(true);
});

test('the next parent gets no token that the phone is about to give up', async () => {
  jest.useFakeTimers();
  expect(await getPushToken()).toBe('first');
  forgetPushTokens();
  // Asked while "first" is still being deleted. Without the wait for `forgotten` it would answer
  // "first"; with it, the deletion ends after 5 seconds and "second" is left.
  const next = getPushToken();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await next).toBe('second');
  jest.useRealTimers();
});

test('tokens that could not be given up without a network are given up before the next parent gets one', async () => {
  jest.useFakeTimers();
  mockPhone.isOffline = true;
  forgetPushTokens();
  // The refused deletion makes `forget` resolve to false, and "second" stays. Back online,
  // registering forgets once more before it asks, which leaves "third".
  await jest.advanceTimersByTimeAsync(60_000);
  mockPhone.isOffline = false;
  const next = getPushToken();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await next).toBe('third');
  jest.useRealTimers();
});

test('an iPhone tells of the chat’s messages too, and of each message once', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const arrived = jest.fn();
  const tapped = jest.fn();
  // A tap from before anybody listened: it must be told as soon as the listener is there.
  mockPhone.lastResponse = { notification: notificationOf(chat) };
  const stops = [onPush(arrived), onPushOpened(tapped)];
  await loaded();
  expect(tapped.mock.calls).toEqual([[{ data: chat }]]);

  for (const heard of [arrived, tapped]) {
    heard.mockClear();
    const what = heard === arrived ? 'arrived' : 'tapped';
    happens(what, chat);
    happens(what, notice);
    // The notice comes once, in Firebase's form with its `messageId`; the chat comes in the form
    // made from Apple's payload.
    expect(heard.mock.calls).toEqual([[{ data: chat }], [{ messageId: '2', data: notice }]]);
  }

  stops.forEach(stop => stop());
  await loaded();
  // Removing a listener deletes its entry, so an empty object proves that both were stopped.
  expect(mockPhone.apple).toEqual({});
});
