import { findChild } from '../core/children';
import { AppConstants } from '../core/constants/app';
import type { RootState } from './reducer';

/** The child in view. */
export const activeChild = ({ activeChildId }: Partial<RootState>) => activeChildId?.childId?.data;

/** The child in view with all that is known of it, and what the parent is to it. */
export const activeRelation = (state: Partial<RootState>) => findChild(activeChild(state), state.childList);

const FULL_ROLES: string[] = [
  AppConstants.MAIN_APPLICANT,
  AppConstants.ALL_ACCESS,
  AppConstants.PARTIAL_ACCESS,
];

/**
 * The role whose rights count: what the parent is to the child in view. Of a child whom she may merely bring and fetch
 * hardly a page opens, so there she keeps the role that she came in with.
 */
export function roleInView(state: Partial<RootState>): string {
  const { userRole = '' } = state;
  const ofChild = activeRelation(state)?.role?.name ?? '';
  return FULL_ROLES.includes(userRole) && FULL_ROLES.includes(ofChild) ? ofChild : userRole;
}

/** Whether the child in view doesn't attend: not yet, or not for now. Most pages are closed to the parent then. */
export const isChildAway = ({ childEnrolled, childWithdrawned }: Partial<RootState>) =>
  !!(childEnrolled?.isFutureEnrolled || childWithdrawned?.isTemporaryWithdrawned);
