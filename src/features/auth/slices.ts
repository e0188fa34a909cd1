/*
 * Declares the actions of sign-in and account, and the slices of the store that answer to some of
 * them. A dispatched action reaches a slice through its `on` entry, which makes the next state
 * from the held one and the payload. The slices keep the sign-in token, the user's details, the
 * role and the children.
 */
import { action } from '../../core/action';
import type { ChildRelation, GraphQLResult } from '../../core/types';
import { firstOfEach, merge, on, slice } from '../../state/slice';
import type { MeRecord } from './types';

/**
 * `me` may be null or missing even in a reply that arrived, so a reader has to check it first.
 */
type Me = GraphQLResult<{ me?: MeRecord | null }> & { loading?: boolean };

export const omnigateTokenReceived = action<{ value?: string }>('LOGIN_WITH_OMNIGATE');
export const userDetailsChanged = action<{ value: Me }>('FETCH_USER_DETAILS', 'userDetails');
/**
 * `false` and a missing value both reset the role to ''.
 */
export const userRoleSet = action<{ value?: string | false }>('SET_USER_ROLE', 'userRole');
export const childListSet = action<{ value?: ChildRelation[] }>('SET_CHILD_LIST', 'childList');

/** These change nothing in the store; they tell whoever watches it what became of a request. */
interface Answer {
  value: GraphQLResult | false | undefined;
}

export const deviceRegistered = action<{ value: { data: Answer['value']; error: unknown } }>(
  'ADD_OR_UPDATE_USER_DEVICE',
);
export const passwordChanged = action<Answer>('CHANGE_USER_PASSWORD', 'changePassword');
export const otpValidated = action<Answer>('GET_OTP_VALIDATION', 'getOtpValidation');
export const mobileNumberChanged = action<Answer>('UPDATE_MOBILE_NUMBER', 'updateMobileNumber');
export const otpResent = action<Answer>('RESEND_OTP', 'resendOtp');

/**
 * A missing value means something else to each handler: the token already held stays, the role
 * becomes '' and the child list becomes empty. Relations are keyed by the child's ID, not by their
 * own.
 */
export const authSlices = {
  loginWithOmnigate: slice<{ omniGateIdToken?: string }>({
    initial: {},
    on: [on(omnigateTokenReceived, (held, { value }) => (value ? { omniGateIdToken: value } : held))],
    // The one reader asks only whether the last sign-in was such a one; the token itself stays off the device.
    stored: held => (held.omniGateIdToken ? { omniGateIdToken: 'held' } : {}),
  }),

  userDetails: slice<Me>({ initial: {}, on: [on(userDetailsChanged, merge)] }),

  userRole: slice<string>({ initial: '', on: [on(userRoleSet, (_, { value }) => value || '')] }),

  childList: slice<ChildRelation[]>({
    initial: [],
    on: [on(childListSet, (_, { value = [] }) => firstOfEach(value, ({ child }) => child.ID))],
  }),
};
