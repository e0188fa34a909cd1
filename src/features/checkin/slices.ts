import { action } from '../../core/action';
import { on, slice } from '../../state/slice';
import type { ChildByParent } from './childByParent';

export const childrenLoading = action<{ loading: boolean }>('TOGGLE_FIND_ALL_CHILD_BY_PARENT_LOADING');
export const childrenLoaded = action<{ value: ChildByParent[] }>('FIND_ALL_CHILD_BY_PARENT');
/** Changes nothing in the store. */
export const childStatesLoaded = action<{ value: object[] }>('CHILD_STATES');

export const checkinSlices = {
  childCheckInOut: slice<{ allChildByParent: ChildByParent[]; allChildByParentLoading: boolean }>({
    initial: { allChildByParent: [], allChildByParentLoading: true },
    on: [
      on(childrenLoading, (held, { loading }) => ({ ...held, allChildByParentLoading: loading })),
      on(childrenLoaded, (_, { value }) => ({ allChildByParent: value, allChildByParentLoading: false })),
    ],
  }),
};
