import { action } from '../../core/action';
import { on, slice } from '../../state/slice';
import type { ChildByParent } from './childByParent';

export const childrenLoading = action<{ loading: boolean }>('TOGGLE_FIND_ALL_CHILD_BY_PARENT_LOADING');
/** Without a `value` nobody answered. `day` is that of the records, "YYYY-MM-DD". */
export const childrenLoaded = action<{ value?: ChildByParent[]; day?: string }>('FIND_ALL_CHILD_BY_PARENT');
/** Changes nothing in the store. */
export const childStatesLoaded = action<{ value: object[] }>('CHILD_STATES');

export const checkinSlices = {
  childCheckInOut: slice<{
    allChildByParent: ChildByParent[];
    allChildByParentLoading: boolean;
    /** On any other day, and after a request that failed, nobody knows who has come and left. */
    day?: string;
  }>({
    initial: { allChildByParent: [], allChildByParentLoading: true },
    // By the next start the other parent may have fetched them: no button stays pale for it.
    stored: held => ({ ...held, day: undefined }),
    on: [
      on(childrenLoading, (held, { loading }) => ({ ...held, allChildByParentLoading: loading })),
      on(childrenLoaded, (held, { value = held.allChildByParent, day }) => ({
        allChildByParent: value,
        allChildByParentLoading: false,
        day,
      })),
    ],
  }),
};
