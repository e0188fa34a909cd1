import type { Notification } from 'expo-notifications';
import { Platform } from 'react-native';
import type { PushMessageData } from './pushTypes';

type Listener = (message: PushMessageData) => void;
type Emitter = typeof import('expo-notifications/build/NotificationsEmitter');

/** Nothing for a message of Firebase's, which tells of those itself. */
function messageOf({ request: { trigger } }: Notification): PushMessageData | undefined {
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return payload && !payload['gcm.message_id'] ? { data: payload } : undefined;
}

function listening(start: (emitter: Emitter) => { remove(): void }): () => void {
  if (Platform.OS !== 'ios') return () => {};
  // Without what else the package does, such as sending tokens about.
  const started = import('expo-notifications/build/NotificationsEmitter').then(start).catch(() => {});
  return () => void started.then(subscription => subscription?.remove());
}

/** The chat service reaches iPhones through Apple alone. Calls `hear` for what arrives while the app is on screen. */
export const onApplePush = (hear: Listener) =>
  listening(({ addNotificationReceivedListener }) =>
    addNotificationReceivedListener(notification => {
      const message = messageOf(notification);
      if (message) hear(message);
    }),
  );

/** Calls `open` for what the parent taps, the message that started the app included. */
export const onApplePushOpened = (open: Listener) =>
  listening(emitter => {
    const hear = ({ notification }: { notification: Notification }) => {
      const message = messageOf(notification);
      if (message) open(message);
    };
    const subscription = emitter.addNotificationResponseReceivedListener(hear);
    const start = emitter.getLastNotificationResponse();
    if (start) hear(start);
    return subscription;
  });
