import Constants from 'expo-constants';
import notifee, { AndroidImportance, AndroidStyle, EventType, type Event } from 'react-native-notify-kit';
import type { LocalNotification } from './pushTypes';

// As text: the phone drops some of a record's fields and makes texts of others.
const pack = (data: unknown) => ({ payload: JSON.stringify(data ?? null) });
const unpack = (data?: Record<string, unknown>) =>
  typeof data?.payload === 'string' ? JSON.parse(data.payload) : data;

export async function showNotification(shown: LocalNotification): Promise<void> {
  const { id, title, body, data, channel, icon, timestamp } = shown;
  const channelId = await notifee.createChannel({ ...channel, importance: AndroidImportance.HIGH });
  await notifee.displayNotification({
    ...(id && { id }),
    title,
    body,
    data: pack(data),
    android: {
      channelId,
      smallIcon: 'notification_icon',
      color: Constants.expoConfig?.android?.adaptiveIcon?.backgroundColor,
      importance: AndroidImportance.HIGH,
      pressAction: { id: 'default' },
      // The package refuses a whole notification over a big text that is empty.
      ...(body && { style: { type: AndroidStyle.BIGTEXT, text: body } }),
      ...(icon && { largeIcon: icon, circularLargeIcon: true }),
      ...(timestamp && { timestamp, showTimestamp: true }),
    },
  });
}

type Listener = (data: any) => void;
const listeners = new Set<Listener>();

const hear = async ({ type, detail }: Event) => {
  if (type !== EventType.PRESS) return;
  const data = unpack(detail.notification?.data);
  listeners.forEach(listener => listener(data));
};

/** Calls `press` with the data of each notification that is pressed while the app runs; answers how to stop. */
export function onNotificationPress(press: Listener): () => void {
  if (!listeners.size) {
    notifee.onForegroundEvent(event => void hear(event));
    notifee.onBackgroundEvent(hear);
  }
  listeners.add(press);
  return () => void listeners.delete(press);
}

/** The notification whose press started the app, once. */
export async function getStartNotification(): Promise<{ id: string; data: any } | null> {
  const start = await notifee.getInitialNotification();
  return start && { id: start.notification.id ?? '', data: unpack(start.notification.data) };
}

export const clearNotifications = (): Promise<void> => notifee.cancelAllNotifications();

export const cancelNotification = (id: string): Promise<void> => notifee.cancelNotification(id);
