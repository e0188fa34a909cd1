import { getApp } from '@react-native-firebase/app';
import {
  getAPNSToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  registerDeviceForRemoteMessages,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import notifee, { AuthorizationStatus } from 'react-native-notify-kit';
import { onApplePush, onApplePushOpened } from './applePush';
import type { PushMessageData } from './pushTypes';

// A local build has no Firebase project: every call then fails, and its caller goes on without push.
const messaging = () => getMessaging(getApp());

export const registerForPush = async () => registerDeviceForRemoteMessages(messaging());

export const isPushAllowed = async () =>
  (await notifee.getNotificationSettings()).authorizationStatus >= AuthorizationStatus.AUTHORIZED;

/** Android asks from its release 13 on; Firebase's own request answers there without asking anybody. */
export const askForPush = async () => void (await notifee.requestPermission());

export const getPushToken = async (): Promise<string> => (await getToken(messaging())) ?? '';

export const getApnsToken = async (): Promise<string> => (await getAPNSToken(messaging())) ?? '';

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
