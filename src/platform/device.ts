import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { Platform } from 'react-native';

export const getAppVersion = (): string => Application.nativeApplicationVersion ?? '';
export const getBundleId = (): string => Application.applicationId ?? '';
export const getDeviceName = (): string => Device.deviceName ?? '';
export const getBrand = (): string => Device.brand ?? '';

/** "13" or "8.1.0". On Android `Platform.Version` is the API level instead. */
const getSystemVersion = (): string =>
  Platform.OS === 'android' ? Platform.constants.Release : String(Platform.Version);

/** Since Android 13 an app saves its files without a storage permission. */
export const isAndroid13OrLater = (): boolean =>
  Platform.OS === 'android' && Number(getSystemVersion()) >= 13;
export const isAndroidBelow13 = (): boolean => Platform.OS === 'android' && !isAndroid13OrLater();

/** Stays the same for this app on this phone. */
export async function getDeviceId(): Promise<string> {
  if (Platform.OS === 'android') return Application.getAndroidId();
  return (await Application.getIosIdForVendorAsync()) ?? '';
}

/** Some makers write their phones' names in letters that no header may hold: the request would fail. */
export const getUserAgent = async (): Promise<string> =>
  ((await Constants.getWebViewUserAgentAsync()) ?? '').replace(/[^\x20-\x7e]/g, '?');
