import { checkIsFutureEnrolled, checkIsTemporaryWithdrawned } from '../core/children';
import { AppConstants } from '../core/constants/app';
import type { AppState, ChildRelation } from '../core/types';
import { activeRelation } from '../state/selectors';

const OWN_ACCOUNT = ['Otp', 'CreateNewPassword', 'EditPhoneNumber', 'Support'];

/** All that is open to a parent for a child whom she may merely bring and fetch. */
const COMPANIONS_PAGES = ['ClassAttendance', 'LeaveScreen', 'LeaveStatusScreen', ...OWN_ACCOUNT];

export const isCompanionsPage = (route?: string) => !!route && COMPANIONS_PAGES.includes(route);

export const isCompanionOnly = (relation: ChildRelation) =>
  relation.role?.name === AppConstants.CHECK_IN_OUT_ACCESS;

const isOpenFor = (route: string) => (relation: ChildRelation) =>
  !isCompanionOnly(relation) || isCompanionsPage(route);

const attendsNow = (relation: ChildRelation) =>
  !checkIsFutureEnrolled(relation.child.ID, [relation]) &&
  !checkIsTemporaryWithdrawned(relation.child.ID, [relation]);

/** Of the children that something concerns, the first for whom its page opens; one who attends goes before the others. */
export function childFor(route: string, children: ChildRelation[]): ChildRelation | undefined {
  const open = children.filter(isOpenFor(route));
  return open.find(attendsNow) ?? open[0];
}

/**
 * Whether the child in view is none whom this page may show, while another one is. A parent who has nobody but such
 * children is sent away by the page itself.
 */
export function isClosedToChild(route: string, state: AppState): boolean {
  const active = activeRelation(state);
  return !!active && !isOpenFor(route)(active) && state.childList.some(isOpenFor(route));
}
