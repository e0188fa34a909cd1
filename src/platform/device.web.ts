/*
 * Answers for a browser what the app asks about its phone: version and bundle id come from the
 * Expo config, the Android checks say no, and a device id is made once and kept in localStorage.
 */
import Constants from 'expo-constants';

const browser = typeof navigator === 'undefined' ? '' : navigator.userAgent;
const DEVICE_ID_KEY = 'deviceId';

export const getAppVersion = (): string => Constants.expoConfig?.version ?? '';
export const getBundleId = (): string => Constants.expoConfig?.extra?.BUNDLE_ID ?? '';
export const getDeviceName = (): string => 'Browser';
export const getBrand = (): string => '';
export const isAndroid13OrLater = (): boolean => false;
export const isAndroidBelow13 = (): boolean => false;

/** Kept apart from the app's own storage, which a sign-out empties. */
export async function getDeviceId(): Promise<string> {
  const known = localStorage.getItem(DEVICE_ID_KEY);
  if (known) return known;
  // Eight random bytes make 16 hex digits; without the padding, a byte of 10 would give "a"
  // instead of "0a".
  const id = Array.from(crypto.getRandomValues(new Uint8Array(8)), byte =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
  localStorage.setItem(DEVICE_ID_KEY, id);
  return id;
}

export const getUserAgent = async (): Promise<string> => browser;
