import { action, type Owner } from '../../core/action';
import type { GraphQLResult } from '../../core/types';
import { on, ownerOf, slice, type List } from '../../state/slice';
import type { ChatChannel, PimCentreGetInTouchConfig } from './types';

export type Categories = GraphQLResult<{ getPimCentreGetInTouchConfig?: PimCentreGetInTouchConfig }>;

export const enquiryCategoriesLoaded = action<{ value: Categories }>(
  'GET_PARENT_INTERACTION_CATEGORIES',
  'parentInteractionCategoriesListByCentreId',
);
export const activeChatsLoaded = action<{ value: ChatChannel[] }>('ACTIVE_CHATS_LOADED');

export const chatSlices = {
  parentInteractionReducer: slice<{
    /** The last reply as it came; an empty list before the first. */
    categoryList: Categories | never[];
    /** Whose centre's categories they are; nothing when they couldn't be had. */
    categoryOwner?: Owner;
  }>({
    initial: { categoryList: [], categoryOwner: undefined },
    on: [
      on(enquiryCategoriesLoaded, (held, { value, request }) => ({
        ...held,
        categoryList: value,
        categoryOwner: value.errors ? undefined : ownerOf(request)?.owner,
      })),
    ],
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
