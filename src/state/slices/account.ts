/*
 * Turns sign-in, user and child actions into new slice values, each handler returning a fresh
 * record and leaving the held one unchanged. Handlers wrapped in `given` ignore an action whose
 * value is empty, so an empty token leaves the former one in place; the bare ones for role and
 * child list fall back to '' and [] instead. The sign-in token stays in memory only, and just
 * `childDetails` goes when another child is chosen.
 */
import { at } from '../../core/at';
import type { ChildRelation } from '../../core/types';
import { callingCodes } from './callingCodes';
import { firstOfEach, given, merge, put, type Loose, type Slice } from './slice';

interface ActiveChild {
  /**
   * The action's whole value lands here, so the ID stands one level down: a value of { data: 5 }
   * makes `childId.data` 5. The member is replaced, not merged, so a value with only `inProgress`
   * takes the former ID away.
   */
  childId?: { inProgress?: boolean; data?: number; error?: unknown };
}

/** The signed-in parent, the children and the one that is looked at. */
export const account = {
  login: {
    initial: {},
    on: { LOGIN_USER: given('value', put('data')) },
    stored: false,
  } as Slice<{ data?: string }>,

  loginWithOmnigate: {
    initial: {},
    on: { LOGIN_WITH_OMNIGATE: given('value', put('omniGateIdToken')) },
    // The one reader asks only whether the last sign-in was such a one; the token itself stays off the device.
    stored: held => (held.omniGateIdToken ? { omniGateIdToken: 'held' } : {}),
  } as Slice<{ omniGateIdToken?: string }>,

  userDetails: { initial: {}, on: { FETCH_USER_DETAILS: merge() } } as Slice<Loose>,

  userRole: { initial: '', on: { SET_USER_ROLE: (_, { value }) => value ?? '' } } as Slice<string>,

  childList: {
    initial: [],
    on: { SET_CHILD_LIST: (_, { value }) => firstOfEach(value ?? [], relation => relation.child?.ID) },
  } as Slice<ChildRelation[]>,

  activeChildId: {
    initial: {},
    on: { ACTIVE_CHILD_ID: given('value', put('childId')) },
  } as Slice<ActiveChild>,

  childEnrolled: {
    initial: {},
    on: { IS_FUTURE_ENROLLED_CHILD: given('value', put('isFutureEnrolled', 'value.data', false)) },
  } as Slice<{ isFutureEnrolled?: boolean }>,

  childWithdrawned: {
    initial: {},
    on: {
      IS_TEMPORARY_WITHDRAWNED_CHILD: given('value', put('isTemporaryWithdrawned', 'value.data', false)),
    },
  } as Slice<{ isTemporaryWithdrawned?: boolean }>,

  childDetails: { initial: {}, on: { GET_CHILD_BY_ID: merge() }, ofChild: true } as Slice<Loose>,

  commonVariableValues: { initial: {}, on: { SET_COMMON_VARIABLE: merge() } } as Slice<Loose>,

  mobileVersion: {
    initial: {},
    on: {
      // Without `given`, an answer that lacks the version empties the held one to {}.
      CHECK_MOBILE_VERSION: (_, action) => ({
        data: at(action, 'value.data.data.getLatestMobileVersion') ?? {},
      }),
    },
  } as Slice<{ data?: Loose }>,

  nricAlertOrToast: {
    initial: {},
    on: { NRIC_ALERT_OR_TOAST: given('payload', (_, { payload }) => ({ state: payload })) },
  } as Slice<{ state?: string }>,

  countryCodes: {
    initial: callingCodes
      .split(' ')
      .map(entry => ({ value: `+${entry.slice(2)}`, country: entry.slice(0, 2) })),
    stored: false,
  } as Slice<{ value: string; country: string }[]>,
};
