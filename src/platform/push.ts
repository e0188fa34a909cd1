import { getApp } from '@react-native-firebase/app';
import {
  deleteToken,
  getAPNSToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  registerDeviceForRemoteMessages,
  setBackgroundMessageHandler,
  unregisterDeviceForRemoteMessages,
} from '@react-native-firebase/messaging';
import notifee, { AuthorizationStatus } from 'react-native-notify-kit';
import { onApplePush, onApplePushOpened } from './applePush';
import type { PushMessageData } from './pushTypes';

// A local build has no Firebase project: every call then fails, and its caller goes on without push.
const messaging = () => getMessaging(getApp());

/** In milliseconds; a phone without a network may never say that it has given up its tokens. */
const FORGETTING = 10_000;
let forgotten: Promise<boolean> | undefined;

/** False when the phone has certainly kept its tokens, as it does without a network. */
async function forget(): Promise<boolean> {
  const steps = [deleteToken, unregisterDeviceForRemoteMessages].map(async step => step(messaging()));
  const limit = new Promise<true>(resolve => setTimeout(resolve, FORGETTING, true));
  const done = Promise.allSettled(steps).then(all => all.every(({ status }) => status === 'fulfilled'));
  return Promise.race([done, limit]);
}

/** The phone gives up its tokens: whatever the backend was told, nothing that is sent to them arrives any more. */
export const forgetPushTokens = () => void (forgotten = forget());

let registering: Promise<void> | undefined;

async function register() {
  // Or the next parent's tokens would be given up with the former one's.
  const isForgotten = await forgotten;
  // Or the next parent would get the former one's messages.
  if (isForgotten === false) await (forgotten = forget());
  await registerDeviceForRemoteMessages(messaging());
}

/** An iPhone gives a call up for the next one, so all who wait share one. */
export const registerForPush = (): Promise<void> =>
  (registering ??= register().finally(() => (registering = undefined)));

export const isPushAllowed = async () =>
  (await notifee.getNotificationSettings()).authorizationStatus >= AuthorizationStatus.AUTHORIZED;

/** Android asks from its release 13 on; Firebase's own request answers there without asking anybody. */
export const askForPush = async () => void (await notifee.requestPermission());

export async function getPushToken(): Promise<string> {
  await registerForPush();
  return (await getToken(messaging())) ?? '';
}

export async function getApnsToken(): Promise<string> {
  await registerForPush();
  return (await getAPNSToken(messaging())) ?? '';
}

type Listener = (message: PushMessageData) => void;

const nothingToStop = () => {};

function listening(start: () => () => void): () => void {
  try {
    return start();
  } catch {
    return nothingToStop;
  }
}

const both = (first: () => void, second: () => void) => () => {
  first();
  second();
};

/** Calls `hear` with each token that takes the place of the last one; answers how to stop. */
export const onNewPushToken = (hear: (token: string) => void) =>
  listening(() => onTokenRefresh(messaging(), hear));

/** Calls `hear` for each message that arrives while the app is on screen; answers how to stop. */
export const onPush = (hear: Listener) =>
  both(
    listening(() => onMessage(messaging(), message => hear(message as PushMessageData))),
    onApplePush(hear),
  );

/** Calls `open` for each message that the parent taps while the app is in the background; answers how to stop. */
export const onPushOpened = (open: Listener) =>
  both(
    listening(() => onNotificationOpenedApp(messaging(), message => open(message as PushMessageData))),
    onApplePushOpened(open),
  );

/**
 * What becomes of a message that arrives while the app isn't on screen. The phone keeps one handler, wants it before the
 * first screen, and may stop the app as soon as the handler's promise ends.
 */
export const handleBackgroundPush = (handle: (message: PushMessageData) => Promise<void>) =>
  void listening(() => {
    setBackgroundMessageHandler(messaging(), message => handle(message as PushMessageData));
    return nothingToStop;
  });

/** The message whose tap started the app, once. */
export async function getStartPush(): Promise<PushMessageData | null> {
  try {
    return (await getInitialNotification(messaging())) as PushMessageData | null;
  } catch {
    return null;
  }
}
