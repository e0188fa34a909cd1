import { session } from '../../../core/session';
import type { Dispatch, GraphQLResult } from '../../../core/types';
import { ActionTypes } from '../../../state/actionTypes';
import { setUserRole } from './landing';

/** Never in a log line, whatever happens to the request. */
export const SECRETS = ['password', 'omniGateIdToken'];

export const storeToken = (dispatch: Dispatch, token: string) =>
  dispatch({ type: ActionTypes.LOGIN_USER, key: 'login', value: token });

/**
 * Somebody comes in from outside. Replies for whoever was in before are dropped, and what the store still holds of
 * them opens no screen: until the new user's record is there, there is no role to land with.
 */
export function enter(dispatch: Dispatch, token: string) {
  session.signIns++;
  dispatch(setUserRole(''));
  storeToken(dispatch, token);
}

export const storeOmnigate = (dispatch: Dispatch, omniGateIdToken: string) =>
  dispatch({ type: ActionTypes.LOGIN_WITH_OMNIGATE, value: omniGateIdToken });

/** The token that a reply carries; nothing when the request layer has already sent the parent elsewhere. */
export const tokenOf = (reply: GraphQLResult | false | undefined, field: string): string =>
  (reply && reply.data?.[field]) || '';
