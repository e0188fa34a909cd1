import type { PickedContent } from '../upload';

export interface ChatChannel {
  url: string;
  name: string;
  coverUrl?: string;
  /** What its maker wrote down with it. */
  data: string;
  /** What the app and the centre note about it; the service keeps texts only. */
  metadata: Record<string, string>;
  /** Names by chat user id. */
  members: Record<string, string>;
  unreadCount: number;
  lastMessage?: { text: string; type: string; at: number };
}

export interface ChatFile {
  url: string;
  name: string;
  type: string;
  size: number;
}

/** How far a message has come: the last three are the service's word, of all other members. */
export type MessageStatus = 'sending' | 'failed' | 'sent' | 'delivered' | 'read';

export interface ChatMessage {
  /** The same from the moment of its sending on. */
  id: string;
  from: string;
  isOwn: boolean;
  text: string;
  /** Whom it is for; empty for everybody. */
  type: string;
  /** Milliseconds since 1970. */
  at: number;
  status: MessageStatus;
  file?: ChatFile;
}

/** The service doesn't take a message, for a reason that its text tells the parent. */
export class Refusal extends Error {}

export type MessageDraft =
  | { text: string; mentions?: string[]; type?: string; isSilent?: boolean }
  | { file: { content: PickedContent; name: string; type: string; size: number } };

/** What an open channel shows at the moment. */
export interface RoomState {
  channel: ChatChannel;
  /** Oldest first; those under way and those that failed come last. */
  messages: ChatMessage[];
  hasOlder: boolean;
  /** Names of those who are writing. */
  typing: string[];
  isDeleted?: boolean;
}

export interface Room {
  loadOlder(): Promise<void>;
  /**
   * Shows the message at once; what becomes of it is its `status`. Resolves when the service has it, and raises what
   * kept it from that: a `Refusal`, or whatever went wrong.
   */
  send(draft: MessageDraft): Promise<void>;
  /** As `send`, also for a message that was refused. */
  sendAgain(message: ChatMessage): Promise<void>;
  setTyping(isTyping: boolean): void;
  markRead(): void;
  close(): void;
}

export interface ChannelFilter {
  /** Only channels whose metadata has this value. */
  metadata?: { key: string; value: string };
  withHidden?: boolean;
}

/** The chat service, signed in as one user. What can't be done raises. */
export interface ChatService {
  readonly userId: string;
  /** A page at a time; nothing after the last. */
  channels(filter: ChannelFilter): { next(): Promise<ChatChannel[] | undefined> };
  /** The channels in which a message has this text. */
  findMessages(text: string): Promise<string[]>;
  createChannel(params: ChannelParams): Promise<ChatChannel>;
  setMetadata(url: string, values: Record<string, string>): Promise<void>;
  sendText(url: string, text: string, options: { type: string; isSilent: boolean }): Promise<void>;
  /** Calls `show` at once and at each change, until the room is closed. Only messages of these types are in it. */
  open(url: string, types: string[], show: (state: RoomState) => void): Promise<Room>;
  unreadCount(): Promise<number>;
  /** Calls `listen` when something has happened in any channel; answers how to stop. */
  onChange(listen: () => void): () => void;
  registerPush(os: string, token: string): Promise<string>;
  unregisterPush(os: string, token: string): Promise<string>;
  /** Ends the connection and forgets what the phone keeps of the messages. */
  disconnect(): Promise<void>;
}

export interface ChannelParams {
  invitedUserIds: string[];
  operatorUserIds: string[];
  name: string;
  data: string;
  isStrict: boolean;
}

export interface ChatUser {
  id: string;
  nickname: string;
  /** Some backends issue none. */
  token?: string;
  /** A token lasts for some days, and the app may run for longer. */
  renewToken?: () => Promise<string>;
}

export type ConnectChat = (appId: string, user: ChatUser) => Promise<ChatService>;
