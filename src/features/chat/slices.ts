import { action, type Owner } from '../../core/action';
import type { GraphQLResult } from '../../core/types';
import { on, ownerOf, slice, type List } from '../../state/slice';
import type { ChatChannel, PimCentreGetInTouchConfig, UserSendbird } from './types';

export type Categories = GraphQLResult<{ getPimCentreGetInTouchConfig?: PimCentreGetInTouchConfig }>;

export const enquiryCategoriesLoaded = action<{ value: Categories }>(
  'GET_PARENT_INTERACTION_CATEGORIES',
  'parentInteractionCategoriesListByCentreId',
);
export const chatUserLoaded = action<{ value: UserSendbird }>('GET_SENDBIRD_USER');
export const sessionTokenLoaded = action<{ value: string }>('SENDBIRD_SESSION_TOKEN');
export const waitingChannelSet = action<{ value: string }>('SENDBIRD_CHANNEL_URL');
export const activeChatsLoaded = action<{ value: ChatChannel[] }>('ACTIVE_CHATS_LOADED');

export const chatSlices = {
  parentInteractionReducer: slice<{
    /** The last reply as it came; an empty list before the first. */
    categoryList: Categories | never[];
    /** Whose centre's categories they are; nothing when they couldn't be had. */
    categoryOwner?: Owner;
    /** The signed-in parent, as the chat knows them. */
    getSendbirdUser: UserSendbird;
    /** Lets them in. */
    sendbirdSessionToken: string;
    /** The chat that opens in place of the first screen, once. */
    sendbirdChannelUrl: string;
  }>({
    initial: {
      categoryList: [],
      categoryOwner: undefined,
      getSendbirdUser: {},
      sendbirdSessionToken: '',
      sendbirdChannelUrl: '',
    },
    on: [
      on(enquiryCategoriesLoaded, (held, { value, request }) => {
        const owner = ownerOf(request)?.owner;
        // What this centre could be asked a while ago is worth more than nothing.
        if (value.errors && owner && JSON.stringify(owner) === JSON.stringify(held.categoryOwner))
          return held;
        return { ...held, categoryList: value, categoryOwner: value.errors ? undefined : owner };
      }),
      on(chatUserLoaded, (held, { value }) => ({ ...held, getSendbirdUser: value })),
      on(sessionTokenLoaded, (held, { value }) => ({ ...held, sendbirdSessionToken: value })),
      on(waitingChannelSet, (held, { value }) => ({ ...held, sendbirdChannelUrl: value })),
    ],
    stored: ({ sendbirdSessionToken, ...rest }) => rest,
    ofChild: ['categoryList', 'categoryOwner'],
  }),

  /** What stands in a chat is the chat service's to keep. */
  activeChats: slice<List<ChatChannel>>({
    initial: {},
    on: [on(activeChatsLoaded, (_, { value, request }) => ({ data: value, ...ownerOf(request) }))],
    stored: false,
    ofChild: true,
  }),
};
