import SendbirdChat, { SessionHandler, type SendbirdChatWith } from '@sendbird/chat';
import { GroupChannelHandler, GroupChannelModule, HiddenChannelFilter } from '@sendbird/chat/groupChannel';
import { MessageSearchOrder, PushNotificationDeliveryOption } from '@sendbird/chat/message';
import { AppState, type AppStateStatus } from 'react-native';
import { onConnectivityChange } from '../connectivity';
import { chatCache } from './cache';
import { openRoom, outcomeOf, readChannel } from './sendbirdRoom';
import type { ChatService, ConnectChat } from './types';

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
