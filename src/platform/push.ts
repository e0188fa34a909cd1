import { getApp } from '@react-native-firebase/app';
import {
  AuthorizationStatus,
  getAPNSToken,
  getMessaging,
  getToken,
  hasPermission,
  registerDeviceForRemoteMessages,
  requestPermission,
} from '@react-native-firebase/messaging';

// A local build has no Firebase project: every call then fails, and its caller goes on without push.
const messaging = () => getMessaging(getApp());

export const registerForPush = async () => registerDeviceForRemoteMessages(messaging());

const allowed: number[] = [AuthorizationStatus.AUTHORIZED, AuthorizationStatus.PROVISIONAL];
export const isPushAllowed = async () => allowed.includes(await hasPermission(messaging()));

export const askForPush = async () => void (await requestPermission(messaging()));

export const getPushToken = async (): Promise<string> => (await getToken(messaging())) ?? '';

export const getApnsToken = async (): Promise<string> => (await getAPNSToken(messaging())) ?? '';
