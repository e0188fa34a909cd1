import SendbirdChat, { SessionHandler, type SendbirdChatWith } from '@sendbird/chat';
import {
  type GroupChannel,
  GroupChannelHandler,
  GroupChannelModule,
  HiddenChannelFilter,
  type MessageCollection,
  MessageCollectionInitPolicy,
  MessageFilter,
} from '@sendbird/chat/groupChannel';
import {
  MentionType,
  type MessageRequestHandler,
  MessageSearchOrder,
  PushNotificationDeliveryOption,
  ReplyType,
  type BaseMessage,
  type FileMessage,
  type UserMessage,
} from '@sendbird/chat/message';
import { AppState, type AppStateStatus } from 'react-native';
import { onConnectivityChange } from '../connectivity';
import { asFile } from '../upload';
import { chatCache } from './cache';
import {
  Refusal,
  type ChatChannel,
  type ChatMessage,
  type ChatService,
  type ConnectChat,
  type MessageDraft,
  type MessageStatus,
  type Room,
  type RoomState,
} from './types';

type SendableMessage = UserMessage | FileMessage;
export type Client = SendbirdChatWith<[GroupChannelModule]>;

/** Between two attempts to come back in. */
const PAUSE = 15_000;

export const connectSendbird: ConnectChat = async (appId, { id, nickname, token, renewToken }) => {
  const client = SendbirdChat.init({
    appId,
    modules: [new GroupChannelModule()],
    localCacheEnabled: true,
    // After a sign-out the former one never again comes back in by itself.
    newInstance: true,
    useMMKVStorageStore: chatCache(),
  });
  client.setOnlineListener(whenBackOnline);

  const enter = async (key?: string) => {
    // A connection that is dead but not closed would count as the new one.
    await client.disconnectWebSocket();
    return client.connect(id, key);
  };
  let isOver = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  // Once a renewal has failed, the client never asks for a token again. What is open and unsent stays with it.
  const comeBack = () => {
    clearTimeout(timer);
    if (isOver) return;
    timer = setTimeout(async () => {
      // In the background a connected phone gets no push messages.
      const key = AppState.currentState === 'background' ? '' : await renewToken?.().catch(() => '');
      if (isOver) return;
      if (key) await enter(key).catch(comeBack);
      else comeBack();
    }, PAUSE);
  };
  if (renewToken) {
    const onSessionTokenRequired = (resolve: (next: string) => void, reject: (error: Error) => void) =>
      void renewToken().then(resolve, reject);
    client.setSessionHandler(
      new SessionHandler({ onSessionTokenRequired, onSessionClosed: comeBack, onSessionError: comeBack }),
    );
  }
  const leave = () => {
    isOver = true;
    clearTimeout(timer);
  };
  try {
    const { userId } = await enter(token);
    // A name that could not be written is written the next time.
    await client.updateCurrentUserInfo({ nickname }).catch(() => {});
    const service = serviceOver(client, userId);
    return { ...service, disconnect: () => (leave(), service.disconnect()) };
  } catch (error) {
    leave();
    throw error;
  }
};

/** React Native tells the client nothing of the network, and without it the client gives up within a minute. */
function whenBackOnline(reconnect: () => void) {
  let wasOffline = false;
  return onConnectivityChange(isOnline => {
    if (isOnline && wasOffline) reconnect();
    wasOffline = isOnline === false;
  });
}

const textsOf = (metadata: object): Record<string, string> =>
  Object.fromEntries(Object.entries(metadata ?? {}).map(([key, value]) => [key, String(value ?? '')]));

const readChannel = (channel: GroupChannel): ChatChannel => {
  const { lastMessage: last } = channel;
  return {
    url: channel.url,
    name: channel.name,
    data: channel.data,
    coverUrl: channel.coverUrl,
    metadata: textsOf(channel.cachedMetaData),
    members: Object.fromEntries((channel.members ?? []).map(({ userId, nickname }) => [userId, nickname])),
    unreadCount: channel.unreadMessageCount,
    lastMessage: last
      ? { text: last.message ?? '', type: last.customType ?? '', at: last.createdAt }
      : undefined,
  };
};

function statusOf(channel: GroupChannel, message: SendableMessage): MessageStatus {
  if (message.sendingStatus === 'pending') return 'sending';
  if (message.sendingStatus === 'failed' || message.sendingStatus === 'canceled') return 'failed';
  if (channel.getUnreadMemberCount(message) === 0) return 'read';
  return channel.getUndeliveredMemberCount(message) === 0 ? 'delivered' : 'sent';
}

function readMessage(channel: GroupChannel, userId: string, message: BaseMessage): ChatMessage {
  const { sender, reqId } = message as SendableMessage;
  const { name, type, size, messageParams } = message as FileMessage;
  // It has no address before it is uploaded.
  const onPhone = messageParams?.file && 'uri' in messageParams.file ? messageParams.file.uri : '';
  const url = (message as FileMessage).url || onPhone;
  return {
    id: reqId || String(message.messageId),
    from: sender?.userId ?? '',
    isOwn: sender?.userId === userId,
    text: message.message ?? '',
    type: message.customType ?? '',
    at: message.createdAt,
    status: sender ? statusOf(channel, message as SendableMessage) : 'sent',
    // Other clients may say less of a file than this app does.
    ...(message.isFileMessage() && { file: { url, name: name ?? '', type: type ?? '', size: size ?? 0 } }),
  };
}

/** A phone that is put away gets no push messages as long as the service takes it for connected. */
function followAppState(client: Client): () => void {
  const tell = (state: AppStateStatus) => {
    if (state === 'background') client.setBackgroundState();
    if (state === 'active') client.setForegroundState();
  };
  tell(AppState.currentState);
  const subscription = AppState.addEventListener('change', tell);
  return () => subscription.remove();
}

/** The service's own reasons have these codes; others tell of its trouble, or of the client's. */
const REASONS = /^(400|9000)/;

const outcomeOf = (sending: MessageRequestHandler) =>
  new Promise<void>((resolve, reject) =>
    sending
      .onSucceeded(() => resolve())
      .onFailed((error: Error & { code?: number }) =>
        reject(REASONS.test(String(error.code)) ? new Refusal(error.message) : error),
      ),
  );

let listeners = 0;

/** The app's contract in the words of the chat service's client. */
export function serviceOver(client: Client, userId: string): ChatService {
  const { groupChannel } = client;
  /** Asked for by itself, a channel comes without its metadata: only a list brings them. */
  async function channelOf(url: string) {
    const channel = await groupChannel.getChannel(url);
    if (Object.keys(channel.cachedMetaData).length) return channel;
    const query = groupChannel.createMyGroupChannelListQuery({
      channelUrlsFilter: [url],
      includeEmpty: true,
      includeMetaData: true,
      hiddenChannelFilter: HiddenChannelFilter.ALL,
      limit: 1,
    });
    return (await query.next().catch(() => []))[0] ?? channel;
  }
  const stopFollowing = followAppState(client);

  return {
    userId,
    channels({ metadata, withHidden }) {
      const query = groupChannel.createMyGroupChannelListQuery({
        includeEmpty: true,
        includeMetaData: true,
        hiddenChannelFilter: withHidden ? HiddenChannelFilter.ALL : HiddenChannelFilter.UNHIDDEN,
        limit: 20,
        ...(metadata && { metadataKey: metadata.key, metadataValues: [metadata.value] }),
      });
      return { next: async () => (query.hasNext ? (await query.next()).map(readChannel) : undefined) };
    },
    async findMessages(keyword) {
      const query = client.createMessageSearchQuery({
        keyword,
        limit: 30,
        exactMatch: false,
        order: MessageSearchOrder.SCORE,
        reverse: false,
      });
      return (await query.next()).map(({ channelUrl }) => channelUrl);
    },
    createChannel: async params => readChannel(await groupChannel.createChannel(params)),
    async setMetadata(url, values) {
      await (await channelOf(url)).updateMetaData(values, true);
    },
    async sendText(url, message, { type: customType, isSilent }) {
      const channel = await channelOf(url);
      await outcomeOf(
        channel.sendUserMessage({
          message,
          customType,
          ...(isSilent && { pushNotificationDeliveryOption: PushNotificationDeliveryOption.SUPPRESS }),
        }),
      );
    },
    open: async (url, types, show) => openRoom(await channelOf(url), userId, types, show),
    unreadCount: () => groupChannel.getTotalUnreadMessageCount(),
    onChange(listen) {
      const key = `listener ${++listeners}`;
      groupChannel.addGroupChannelHandler(
        key,
        new GroupChannelHandler({ onChannelChanged: listen, onChannelDeleted: listen }),
      );
      return () => groupChannel.removeGroupChannelHandler(key);
    },
    registerPush: (os, token) =>
      os === 'ios'
        ? client.registerAPNSPushTokenForCurrentUser(token)
        : client.registerFCMPushTokenForCurrentUser(token),
    unregisterPush: (os, token) =>
      os === 'ios'
        ? client.unregisterAPNSPushTokenForCurrentUser(token)
        : client.unregisterFCMPushTokenForCurrentUser(token),
    async disconnect() {
      stopFollowing();
      await client.clearCachedData().catch(() => {});
      await client.disconnect();
    },
  };
}

const byAge = (a: BaseMessage, b: BaseMessage) => a.createdAt - b.createdAt;

/** Past every message, whatever the phone's clock says. */
const NEWEST = Number.MAX_SAFE_INTEGER;

async function openRoom(
  channel: GroupChannel,
  userId: string,
  types: string[],
  show: (state: RoomState) => void,
): Promise<Room> {
  let collection: MessageCollection;

  const unsent = () => [...collection.pendingMessages, ...collection.failedMessages];
  const draw = (isDeleted = false) =>
    show({
      channel: readChannel(channel),
      messages: [
        ...[...collection.succeededMessages].sort(byAge),
        // The client has them newest first, once they have lain on the phone.
        ...unsent().sort(byAge),
      ].map(message => readMessage(channel, userId, message)),
      hasOlder: collection.hasPrevious,
      typing: channel.getTypingUsers().map(({ nickname }) => nickname),
      isDeleted,
    });

  function follow() {
    collection?.dispose();
    collection = channel.createMessageCollection({
      filter: new MessageFilter({ customTypesFilter: types, replyType: ReplyType.ALL }),
      startingPoint: NEWEST,
      limit: 30,
    });
    const redraw = () => draw();
    collection.setMessageCollectionHandler({
      onChannelUpdated: redraw,
      onChannelDeleted: () => draw(true),
      onMessagesAdded: redraw,
      onMessagesUpdated: redraw,
      onMessagesDeleted: redraw,
      // Too much was missed to fill it in: what is held can't be trusted any more.
      onHugeGapDetected: () => void follow().catch(() => {}),
    });
    return new Promise<void>((resolve, reject) =>
      collection
        .initialize(MessageCollectionInitPolicy.CACHE_AND_REPLACE_BY_API)
        .onCacheResult((_, messages) => {
          const isEmpty = !messages?.length && !unsent().length;
          if (isEmpty) return;
          draw();
          resolve();
        })
        .onApiResult(error => {
          if (error) return reject(error);
          draw();
          resolve();
        }),
    );
  }
  await follow();

  return {
    loadOlder: async () => {
      if (!collection.hasPrevious) return;
      await collection.loadPrevious();
      draw();
    },
    send: draft => send(channel, draft),
    async sendAgain({ id }) {
      const message = collection.failedMessages.find(({ reqId }) => reqId === id);
      if (!message) return;
      if (message.isResendable) return outcomeOf(channel.resendMessage(message as FileMessage));
      // What the service has refused the client sends only as a new message.
      await collection.removeFailedMessage(id);
      await outcomeOf(sendAnew(channel, message));
    },
    setTyping: isTyping => void (isTyping ? channel.startTyping() : channel.endTyping()).catch(() => {}),
    markRead: () => void channel.markAsRead().catch(() => {}),
    close: () => collection.dispose(),
  };
}

const sendAnew = (channel: GroupChannel, message: MessageCollection['failedMessages'][number]) =>
  message.isFileMessage()
    ? channel.sendFileMessage(message.messageParams!)
    : channel.sendUserMessage({ ...(message as UserMessage).messageParams, message: message.message });

/** The collection shows it from the first moment, and what becomes of it. */
async function send(channel: GroupChannel, draft: MessageDraft): Promise<void> {
  if ('file' in draft) {
    const { content, name, type, size } = draft.file;
    const file = await asFile(content, name, type);
    return outcomeOf(channel.sendFileMessage({ file, fileName: name, mimeType: type, fileSize: size }));
  }
  const { text: message, mentions } = draft;
  return outcomeOf(
    channel.sendUserMessage({
      message,
      ...(mentions?.length && { mentionType: MentionType.USERS, mentionedUserIds: mentions }),
    }),
  );
}
