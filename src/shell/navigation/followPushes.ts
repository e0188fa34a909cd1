import { Config } from '../../core/config';
import { log } from '../../core/log';
import { getItem, setItem } from '../../core/storage';
import { handleFirebaseForegroundPN } from '../../features/notifications/actions/push';
import { chatPayloadOf, targetOf } from '../../features/notifications/pushMessage';
import { openAddress, openForChild } from '../../frame/openAddress';
import {
  cancelNotification,
  getStartNotification,
  onNotificationPress,
} from '../../platform/localNotifications';
import { getStartPush, onPush, onPushOpened } from '../../platform/push';
import type { PushMessageData } from '../../platform/pushTypes';
import { restored, store } from '../../state/store';

const LAST_OPENED = 'openedPush';
let lastOpened: unknown;

const chatLink = (channel: string) =>
  `${Config.DEEP_LINK_PREFIX}OVTabNavigator/OVMoreOptionsNavigator/` +
  `OVMoreOptionRoutes/ParentInteraction/GroupChannel/${encodeURIComponent(channel)}`;

/**
 * Opens what a tapped message is about, for the child that it concerns. A phone may hand over one tap twice, and again
 * when the app is started from the list of recent ones days later.
 */
async function getNotificationData(message: PushMessageData) {
  const chat = chatPayloadOf(message.data);
  const id = message.messageId ?? chat?.message_id;
  if (id !== undefined) {
    if (id === lastOpened) return;
    lastOpened = id;
    if ((await getItem(LAST_OPENED)) === id) return;
    await setItem(LAST_OPENED, id);
  }
  if (chat) {
    const channel = chat.channel?.channel_url;
    return channel ? openAddress(chatLink(channel)) : undefined;
  }
  const { link, children } = targetOf(message);
  const isOpen = !!link && (await openAddress(link, children));
  if (isOpen && link.startsWith(Config.DEEP_LINK_PREFIX)) return;
  // Also where the link leads out of the app, or nowhere.
  await restored;
  await store.dispatch(openForChild('', {}, () => {}, children));
  if (isOpen) return;
  log(
    `Exception occurred while navigating to the deeplink : ${link} with childID: ${children} `,
    {},
    'error',
  );
}

const open = (message: PushMessageData) => void getNotificationData(message).catch(() => {});

/** A chat's notification hands back the message's data, a school's the whole message. */
const press = (data: any) => open(chatPayloadOf(data) ? { data } : (data ?? {}));

/** Opens the message that started the app and those tapped later; answers how to stop. */
export function followPushes(): () => void {
  const stops = [
    onPushOpened(open),
    onPush(message => void handleFirebaseForegroundPN(message)),
    onNotificationPress(press),
  ];
  void getStartPush().then(message => message && open(message));
  getStartNotification()
    .then(start => {
      if (!start) return;
      press(start.data);
      return cancelNotification(start.id);
    })
    .catch(() => {});
  return () => stops.forEach(stop => stop());
}
