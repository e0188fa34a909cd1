import type { Thunk } from '../../../core/types';
import type { ChatChannel, ChatService } from '../../../platform/chat/types';
import { startRequest } from '../../../state/requests';
import { isFound, isOfChild, urlsOf } from '../channels';
import { baseErrorCatch, ChatLogger } from '../chatLog';
import { activeChatsLoaded } from '../slices';
import { connectUserToSendbird } from './connect';

export const activeChatsOwner = (child: number, search = '') => ({ child, search });

async function filterChannelsBySearchQuery(service: ChatService, channels: ChatChannel[], search: string) {
  if (!search) return channels;
  const withMessage = await service.findMessages(search);
  ChatLogger.logData(withMessage, 'getChannelsByMessages: ');
  const found = channels.filter(channel => {
    ChatLogger.logData(channel.url, 'filterChannelsBySearchQuery: ');
    return withMessage.includes(channel.url) || isFound(channel, search);
  });
  ChatLogger.logData(urlsOf(found), 'channelFilterBySeachQuery: ');
  return found;
}

/** The later pages of a list are worth less than the first: without them it still shows the latest chats. */
async function readableChannels(service: ChatService): Promise<ChatChannel[]> {
  const query = service.channels({ metadata: { key: 'inactiveChild', value: '0' }, withHidden: true });
  const found = (await query.next()) ?? [];
  try {
    for (let page = await query.next(); page; page = await query.next()) found.push(...page);
  } catch (error) {
    baseErrorCatch(error);
  }
  return found;
}

/** Fetches a child's chats into the store, those that a search finds. Resolves to nothing when they couldn't be had. */
export const getActiveChats =
  (child: number, search = ''): Thunk<Promise<ChatChannel[] | undefined>> =>
  async dispatch => {
    const request = startRequest('activeChats', activeChatsOwner(child, search));
    const service = await dispatch(connectUserToSendbird());
    if (!service) return undefined;
    try {
      const ofChild = (await readableChannels(service)).filter(channel => isOfChild(channel, child));
      const value = await filterChannelsBySearchQuery(service, ofChild, search);
      ChatLogger.logData(urlsOf(value), 'filteredChannels: ');
      dispatch(activeChatsLoaded({ value, request }));
      return value;
    } catch (error) {
      baseErrorCatch(error);
      return undefined;
    }
  };
