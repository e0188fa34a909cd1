import { findChild } from '../core/children';
import type { RootState } from './reducer';

/** The child in view. */
export const activeChild = ({ activeChildId }: Partial<RootState>) => activeChildId?.childId?.data;

/** The child in view with all that is known of it, and what the parent is to it. */
export const activeRelation = (state: Partial<RootState>) => findChild(activeChild(state), state.childList);

/** Whether the child in view doesn't attend: not yet, or not for now. Most pages are closed to the parent then. */
export const isChildAway = ({ childEnrolled, childWithdrawned }: Partial<RootState>) =>
  !!(childEnrolled?.isFutureEnrolled || childWithdrawned?.isTemporaryWithdrawned);
