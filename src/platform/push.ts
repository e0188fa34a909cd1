import { getApp } from '@react-native-firebase/app';
import {
  AuthorizationStatus,
  getAPNSToken,
  getInitialNotification,
  getMessaging,
  getToken,
  hasPermission,
  onMessage,
  onNotificationOpenedApp,
  registerDeviceForRemoteMessages,
  requestPermission,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import type { PushMessageData } from './pushTypes';

// A local build has no Firebase project: every call then fails, and its caller goes on without push.
const messaging = () => getMessaging(getApp());

export const registerForPush = async () => registerDeviceForRemoteMessages(messaging());

const allowed: number[] = [AuthorizationStatus.AUTHORIZED, AuthorizationStatus.PROVISIONAL];
export const isPushAllowed = async () => allowed.includes(await hasPermission(messaging()));

export const askForPush = async () => void (await requestPermission(messaging()));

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

/** Calls `hear` for each message that arrives while the app is on screen; answers how to stop. */
export const onPush = (hear: Listener) =>
  listening(() => onMessage(messaging(), message => hear(message as PushMessageData)));

/** Calls `open` for each message that the parent taps while the app is in the background; answers how to stop. */
export const onPushOpened = (open: Listener) =>
  listening(() => onNotificationOpenedApp(messaging(), message => open(message as PushMessageData)));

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
