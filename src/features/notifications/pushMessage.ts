import { checkIfJson } from '../../core/text';
import type { Known } from '../../core/types';
import type { LocalNotification, PushMessageData } from '../../platform/pushTypes';

/** What the chat service tells of a new message. */
export type ChatPushPayload = Known<{
  push_title: string;
  sender: Known<{ name: string; profile_url: string }>;
  channel: Known<{ name: string; channel_url: string }>;
  message: string;
  message_id: number;
  /** Milliseconds since 1970. */
  created_at: number;
}>;

/** The chat's part of a message's data, which comes as JSON text or as a record; nothing in a school's notice. */
export function chatPayloadOf(data: PushMessageData['data']): ChatPushPayload | undefined {
  const payload = typeof data?.sendbird === 'string' ? checkIfJson(data.sendbird) : data?.sendbird;
  return payload && typeof payload === 'object' ? payload : undefined;
}

export const chatNotification = (
  payload: ChatPushPayload,
  data: PushMessageData['data'],
): LocalNotification => ({
  id: String(payload.message_id ?? ''),
  title: payload.sender?.name
    ? `New Message from ${payload.sender.name}`
    : (payload.push_title ?? payload.channel?.name ?? ''),
  body: payload.message ?? '',
  data,
  channel: { id: 'sendbird', name: 'Sendbird notifications' },
  icon: payload.sender?.profile_url,
  timestamp: payload.created_at,
});

export const noticeNotification = (message: PushMessageData): LocalNotification => ({
  id: message.messageId ?? '',
  title: message.notification?.title ?? '',
  body: message.notification?.body ?? '',
  data: message,
  channel: { id: 'firebase', name: 'Firebase notifications' },
});

/** Where a school's notice leads, and which children it concerns; a phone's push service makes texts of lists. */
export function targetOf({ data, notification }: PushMessageData): { link: string; children: number[] } {
  const { link = '', IDChild = '' } = (data?.link ? data : notification?.data) ?? {};
  return { link, children: (String(IDChild).match(/\d+/g) ?? []).map(Number) };
}
