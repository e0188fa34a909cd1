import notifee from 'react-native-notify-kit';

/** The number on the app's icon. */
export const setBadge = (count: number): Promise<void> => notifee.setBadgeCount(count);
