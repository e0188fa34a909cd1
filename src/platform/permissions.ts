import { PermissionsAndroid, Platform, type Permission, type PermissionStatus } from 'react-native';

/** Android's runtime permissions. Other phones ask by themselves when an ability is first used. */
export const askPermission = async (permission: string): Promise<PermissionStatus> =>
  Platform.OS === 'android' ? PermissionsAndroid.request(permission as Permission) : 'granted';
