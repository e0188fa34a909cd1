import { log } from '../../../core/log';
import { getAuthToken } from '../../../core/storage';
import { showNotification } from '../../../platform/localNotifications';
import type { LocalNotification, PushMessageData } from '../../../platform/pushTypes';
import { chatNotification, chatPayloadOf, noticeNotification } from '../pushMessage';

/** A message can still be on its way to a parent who has left, and speaks of their child. */
const show = async (notification: LocalNotification) => {
  if (!(await getAuthToken())) return;
  await showNotification(notification).catch(error => log(String(error?.message), {}, 'error'));
};

/** Shows a chat message that came as a push; says whether it was one. */
export async function handleSendbirdPN({ data }: PushMessageData): Promise<boolean> {
  const payload = chatPayloadOf(data);
  if (payload) await show(chatNotification(payload, data));
  return !!payload;
}

/** The phone itself shows a school's notice only while the app isn't on screen. */
export async function handleFirebaseForegroundPN(message: PushMessageData): Promise<void> {
  if (!(await handleSendbirdPN(message))) await show(noticeNotification(message));
}
