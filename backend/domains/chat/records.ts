import { dayFromToday, present } from '../../core/time';
import type { Data } from '../../core/types';

export interface Message {
  from: string;
  text: string;
  /** "staffOnly" is meant for the centre's staff. */
  type?: string;
  /** Milliseconds since 1970; now, unless a patch says otherwise. */
  at?: number;
  file?: { key?: string; url?: string; name: string; type: string; size: number };
  /** Chat users who are named in it. */
  mentions?: string[];
  /** What the sender calls it: the same one, sent twice, is one message. */
  reqId?: string;
}

export interface Channel {
  name: string;
  data?: string;
  /** Chat user id → name. */
  members: Record<string, string>;
  metadata: Record<string, string>;
  messages: Record<string, Message>;
  /** Who is typing. */
  typing: Record<string, boolean>;
  /** Up to when each member has read, and received; milliseconds since 1970. */
  read: Record<string, number>;
  delivered?: Record<string, number>;
}

declare module '../../core/types' {
  interface Data {
    chat: {
      channels: Record<string, Channel>;
      /** Push tokens that the chat service sends to, and whose they are. */
      pushTokens: Record<string, string>;
    };
  }
}

export const chatUserOf = (person: number | string) => `parent-${person}`;

/** The class teachers, by class. */
export const teachers: Record<number, { ID: number; firstname: string; lastname: string }> = {
  21: { ID: 901, firstname: 'Miss', lastname: 'Lim' },
  22: { ID: 902, firstname: 'Mr', lastname: 'Raj' },
  31: { ID: 903, firstname: 'Miss', lastname: 'Chua' },
};
export const staffChatUser = (ID: number) => `staff-${ID}`;

export function nameOf(data: Data, chatUser: string): string {
  const [, id] = chatUser.split('-');
  const person = data.people[id] ?? Object.values(teachers).find(({ ID }) => String(ID) === id);
  return person ? `${person.firstname} ${person.lastname}` : chatUser;
}

/** Whoever patches a message in, or the time of reading, may leave out when and all that is empty. */
export function complete(data: Data) {
  const at = present().getTime();
  for (const channel of Object.values(data.chat.channels)) {
    channel.members ??= {};
    channel.metadata ??= {};
    channel.messages ??= {};
    channel.typing ??= {};
    channel.read ??= {};
    for (const message of Object.values(channel.messages)) {
      message.at ??= at;
      message.text ??= '';
      if (message.file) message.file = Object.assign({ name: '', type: '', size: 0 }, message.file);
    }
  }
}

export const messagesOf = ({ messages }: Channel) =>
  Object.entries(messages)
    .map(([id, message]) => ({ id, ...message, at: message.at ?? 0 }))
    .sort((a, b) => a.at - b.at);

export const unreadIn = (channel: Channel, user: string) =>
  messagesOf(channel).filter(({ from, at }) => from !== user && at > (channel.read[user] ?? 0)).length;

const minute = 60_000;

export function seedChat(data: Data) {
  const [mei, lim] = [chatUserOf(101), staffChatUser(901)];
  const afternoon = dayFromToday(-1).getTime() + 16 * 60 * minute;
  data.chat = {
    pushTokens: {},
    channels: {
      'chat-ann': {
        name: 'Chat with Class Teachers',
        members: { [mei]: 'Mei Tan', [lim]: 'Miss Lim' },
        metadata: {
          childId: '1',
          categoryCentreId: '1205',
          categoryName: 'Chat with Class Teachers',
          classId: '21',
          archived: '0',
          className: 'Sunflower',
          childName: 'Ann Tan',
          centreId: '12',
          theFirstMessageIsSent: 'true',
          initiatedByStaff: '0',
          readDefaultMessage: '0',
          inactiveChild: '0',
        },
        messages: {
          1: { from: mei, text: 'Ann has her swimming things with her today.', at: afternoon },
          2: {
            from: lim,
            text: 'Thank you! She is very proud of the new goggles.',
            at: afternoon + 15 * minute,
          },
          3: { from: lim, text: 'She swam on her own for the first time.', at: afternoon + 70 * minute },
        },
        typing: {},
        read: { [mei]: afternoon, [lim]: afternoon + 70 * minute },
      },
    },
  };
}
