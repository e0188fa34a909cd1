/*
 * Keeps one open Sendbird channel on the screen and sends to it. A message collection holds the
 * messages, from the client's cache first and then from the service; its events lead to a full
 * redraw, which turns the client's objects into the app's own types. Sending doesn't touch the
 * drawing directly: the collection lists pending and failed messages, and its events bring them
 * in. When too much was missed, the collection is replaced by a new one, so the code has to reach
 * it through the variable and not keep a copy.
 */
import {
  type GroupChannel,
  type MessageCollection,
  MessageCollectionInitPolicy,
  MessageFilter,
} from '@sendbird/chat/groupChannel';
import {
  MentionType,
  type MessageRequestHandler,
  ReplyType,
  type BaseMessage,
  type FileMessage,
  type UserMessage,
} from '@sendbird/chat/message';
import { asFile } from '../upload';
import {
  Refusal,
  type ChatChannel,
  type ChatMessage,
  type MessageDraft,
  type MessageStatus,
  type Room,
  type RoomState,
} from './types';

type SendableMessage = UserMessage | FileMessage;

/**
 * Null and undefined become '', so that readers meet strings alone: { classId: null } gives {
 * classId: '' }.
 */
const textsOf = (metadata: object): Record<string, string> =>
  Object.fromEntries(Object.entries(metadata ?? {}).map(([key, value]) => [key, String(value ?? '')]));

export const readChannel = (channel: GroupChannel): ChatChannel => {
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

/**
 * The sending status has to be looked at first: the member counts say something only about a
 * message that the service has.
 */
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
  // While a file is being uploaded, the phone's own copy can be shown; with neither address it is
  // ''.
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

/** The service's own reasons have these codes; others tell of its trouble, or of the client's. */
const REASONS = /^(400|9000)/;

/**
 * Turns the client's pair of callbacks into a promise. The code's first digits decide: 400111
 * matches and rejects with a `Refusal` that carries the service's text, while 800120, or an error
 * without a code, is passed on as it came.
 */
export const outcomeOf = (sending: MessageRequestHandler) =>
  new Promise<void>((resolve, reject) =>
    sending
      .onSucceeded(() => resolve())
      .onFailed((error: Error & { code?: number }) =>
        reject(REASONS.test(String(error.code)) ? new Refusal(error.message) : error),
      ),
  );

const byAge = (a: BaseMessage, b: BaseMessage) => a.createdAt - b.createdAt;

/** Past every message, whatever the phone's clock says. */
const NEWEST = Number.MAX_SAFE_INTEGER;

/** What a parent sees of an open chat, drawn anew by `show` at each change, and what can be done there. */
export async function openRoom(
  channel: GroupChannel,
  userId: string,
  types: string[],
  show: (state: RoomState) => void,
): Promise<Room> {
  let collection: MessageCollection;

  // Builds a new array at each call, so sorting it in `draw` leaves the collection's own lists
  // alone.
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

  // Starts from the newest messages with a fresh collection. The old one is disposed of first, so
  // that it can't go on drawing beside the new one; on the first call there is none yet.
  function follow() {
    collection?.dispose();
    collection = channel.createMessageCollection({
      filter: new MessageFilter({ customTypesFilter: types, replyType: ReplyType.ALL }),
      startingPoint: NEWEST,
      limit: 30,
    });
    // The wrapper keeps the handler's arguments away from `draw`, which would take the first for
    // `isDeleted`.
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
    // Settles with whichever comes first, messages from the cache or the service's answer. A
    // promise settles once, so if the cache has already been drawn, a later error from the service
    // changes nothing and the chat stays open offline.
    return new Promise<void>((resolve, reject) =>
      collection
        .initialize(MessageCollectionInitPolicy.CACHE_AND_REPLACE_BY_API)
        .onCacheResult((_, messages) => {
          // An empty cache can't tell an empty chat from one never loaded, so only the service's
          // answer may draw then.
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
      // Looked up by `reqId`, which is also what `readMessage` gives as the id of an unsent
      // message. One that is no longer among the failed ones is left alone, so a second tap sends
      // nothing twice.
      const message = collection.failedMessages.find(({ reqId }) => reqId === id);
      if (!message) return;
      if (message.isResendable) return outcomeOf(channel.resendMessage(message as FileMessage));
      // What the service has refused the client sends only as a new message.
      await collection.removeFailedMessage(id);
      // The failed one has been removed before this, or it would stay in the list beside its
      // successor.
      await outcomeOf(sendAnew(channel, message));
    },
    setTyping: isTyping => void (isTyping ? channel.startTyping() : channel.endTyping()).catch(() => {}),
    markRead: () => void channel.markAsRead().catch(() => {}),
    // Reads the variable at the time of the call, since `follow` may have replaced the collection
    // since the room was opened.
    close: () => collection.dispose(),
  };
}

/**
 * A file goes out with its first parameters; a text takes its own from the message, over whatever
 * the parameters hold.
 */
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
  // With no mentions, or an empty list, both mention fields are left out of the request.
  const { text: message, mentions } = draft;
  return outcomeOf(
    channel.sendUserMessage({
      message,
      ...(mentions?.length && { mentionType: MentionType.USERS, mentionedUserIds: mentions }),
    }),
  );
}
