/*
 * Opens a child's chat for one category by searching the parent's channels first and creating one
 * when none fits. `openCategoryChat` shares one attempt among simultaneous calls and turns a
 * failure into a log entry, a message and `undefined`. `findOrMake` does the work in a fixed
 * order: connect, search, fetch the participants, create, note the metadata. The text for the
 * staff follows in the background, so it can't delay or fail the opening.
 */
import { askGraphQL } from '../../../core/ask';
import { gqlChildByID } from '../../../core/documents';
import { showErrorMessage } from '../../../core/errors';
import { getChildName } from '../../../core/children';
import type { Listed, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import type { ChatChannel, ChatService, ChannelFilter } from '../../../platform/chat/types';
import {
  existingChannel,
  getChannelMetaAndParams,
  MESSAGE_CUSTOM_TYPE,
  staffOnlyText,
  urlsOf,
  type NewChannel,
  type Tie,
} from '../channels';
import { baseErrorCatch, ChatLogger } from '../chatLog';
import { ofParentInteraction } from '../endpoints';
import { pimCentreOf } from './categories';
import { fetchChatParticipants } from './chatUser';
import { connectUserToSendbird } from './connect';

/** Every channel of a query, page after page. */
export async function allChannels(service: ChatService, filter: ChannelFilter): Promise<ChatChannel[]> {
  // The query keeps its own position, so one object has to serve the whole loop. A falsy page ends
  // it; an empty array would not.
  const query = service.channels(filter);
  const found: ChatChannel[] = [];
  for (let page = await query.next(); page; page = await query.next()) found.push(...page);
  return found;
}

const TRIES = 3;

/** Without its metadata nobody finds a channel again. */
async function note(service: ChatService, url: string, metadata: Record<string, string>, tries = TRIES) {
  try {
    await service.setMetadata(url, metadata);
  } catch (error) {
    // `tries` counts the attempts left, this one included: 3, 2, 1. The third failure is thrown on
    // to the caller, and there is no pause in between.
    if (tries <= 1) throw error;
    await note(service, url, metadata, tries - 1);
  }
}

/** The attempts under way, by parent, child and category: a second one would make a second chat. */
const underWay = new Map<string, Promise<string | undefined>>();

/**
 * Finds or makes the chat of one category for one child, whichever child is shown by the time it is there. Resolves to
 * the `channelUrl` for the screen `GroupChannel`; to nothing when that failed, which the parent has then been told.
 */
export const openCategoryChat =
  (category: { id: number; name: string }, childId: number): Thunk<Promise<string | undefined>> =>
  (dispatch, getState) => {
    // Parent 1, child 2 and category 1205 give "1,2,1205". The parent is part of it so that
    // another parent's attempt is not joined after a change of user.
    const key = [getState().userDetails.data?.me?.ID, childId, category.id].join();
    // The `catch` belongs to the shared promise, so a failure is logged and shown once however
    // many callers wait for it.
    const attempt =
      underWay.get(key) ??
      dispatch(findOrMake(category, childId))
        .catch(error => {
          ChatLogger.logChannelCreationFailure(category.name, error);
          dispatch(showErrorMessage(true, t('error.defaultError')));
          return undefined;
        })
        .finally(() => underWay.delete(key));
    // Runs before `finally` can, since promise callbacks wait for the current code to end. A
    // finished attempt therefore leaves no entry, and the next press searches afresh.
    underWay.set(key, attempt);
    return attempt;
  };

const findOrMake =
  (category: { id: number; name: string }, childId: number): Thunk<Promise<string>> =>
  async (dispatch, getState) => {
    const relation = getState().childList.find(({ child }) => child.ID === childId);
    // This centre is used to ask for the participants. `chat.centreId` below is the one of the
    // child's level, which goes into the metadata and the staff query.
    const centreId = pimCentreOf(relation);
    if (!relation || !centreId) throw new Error('Chat for a child without a centre');
    const chat: NewChannel = {
      childId,
      childName: getChildName(relation),
      childClass: relation.child.currentClass?.class?.label ?? '',
      centreId: relation.child.currentLevel?.centre?.ID,
      category,
    };
    const service = await dispatch(connectUserToSendbird());
    if (!service) throw new Error('No connection to the chat');

    const known = await allChannels(service, {});
    ChatLogger.logData(urlsOf(known), 'allChannels: ');
    for (const { metadata } of known) {
      ChatLogger.logData(metadata.childId, 'existingChildId: ');
      ChatLogger.logData(metadata.categoryCentreId, 'existingCategoryId: ');
    }
    const existing = existingChannel(known, chat);
    ChatLogger.logData(existing?.url, 'existingChannel: ');
    // A match without `childId` is a channel whose metadata was never written. It is not returned
    // yet but goes on below, where its url is used instead of creating a second channel.
    if (existing?.metadata.childId) return existing.url;

    // Comes before `createChannel`, so a failed request or a chat without staff leaves no new
    // channel behind.
    const people = await dispatch(fetchChatParticipants({ centreId, childId, categoryId: category.id }));
    // Nobody would ever answer, and every later attempt would find the same chat.
    if (!people.staff.some(({ sendbirdID }) => sendbirdID)) throw new Error('Chat without staff');
    const { channelMetadata, channelParams } = getChannelMetaAndParams(chat, people);
    // The names are taken out because the log may hold ids and flags only. For the same reason
    // `name` and `data` of `channelParams` are left out below.
    const { className, childName, categoryName, ...ids } = channelMetadata;
    ChatLogger.logData(ids, 'ChannelMetaData: ');
    const { invitedUserIds, operatorUserIds, isStrict } = channelParams;
    ChatLogger.logData({ invitedUserIds, operatorUserIds, isStrict }, 'ChannelParams: ');
    ChatLogger.logChannelCreation(category.name);
    const { url } = existing ?? (await service.createChannel(channelParams));
    // Awaited before the url is handed out. If it fails for good the opening fails too, but the
    // next attempt finds the bare channel by its name and `data`.
    await note(service, url, channelMetadata);
    ChatLogger.logChannelCreationSuccess(category.name, url);
    void dispatch(tellStaff(service, url, chat)).catch(baseErrorCatch);
    return url;
  };

const tellStaff =
  (service: ChatService, url: string, chat: NewChannel): Thunk<Promise<void>> =>
  async dispatch => {
    const relations = await askGraphQL<Tie[]>(dispatch, {
      module: ofParentInteraction.module,
      name: 'tellStaff',
      query: gqlChildByID,
      variables: { IDChild: chat.childId, centreID: chat.centreId ?? 0 },
      isQuiet: true,
      // Missing relations become an empty list, and the text then has blanks for the names.
      read: (data: { childByID?: { childRelations?: Listed<Tie> } }) =>
        data.childByID?.childRelations?.data ?? [],
    });
    // This type is not among `SHOWN_TYPES`, and the list of chats shows "..." in place of such a
    // message.
    const message = { type: MESSAGE_CUSTOM_TYPE.STAFF_ONLY, isSilent: true };
    await service.sendText(url, staffOnlyText(chat, relations), message);
  };
