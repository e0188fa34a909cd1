import { action } from '../../core/action';
import type { GraphQLResult } from '../../core/types';
import { on, slice } from '../../state/slice';
import type { PimCentreGetInTouchConfig } from './types';

type Categories = GraphQLResult<{ getPimCentreGetInTouchConfig?: PimCentreGetInTouchConfig | null }>;

export const enquiryCategoriesLoaded = action<{ value: Categories }>(
  'GET_PARENT_INTERACTION_CATEGORIES',
  'parentInteractionCategoriesListByCentreId',
);
export const pendingChannelSet = action<{ value: string }>('SENDBIRD_CHANNEL_URL');

export const chatSlices = {
  parentInteractionReducer: slice<{
    /** The last reply as it came; an empty list before the first. */
    categoryList: Categories | never[];
    /** The chat that a tapped message wants opened once the parent is in. */
    sendbirdChannelUrl: string;
  }>({
    initial: { categoryList: [], sendbirdChannelUrl: '' },
    on: [
      on(enquiryCategoriesLoaded, (held, { value }) => ({ ...held, categoryList: value })),
      on(pendingChannelSet, (held, { value }) => ({ ...held, sendbirdChannelUrl: value })),
    ],
  }),
};
