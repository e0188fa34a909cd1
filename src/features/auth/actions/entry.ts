import { MODULE_NAME } from '../../../core/constants/app';
import { session, watchSession } from '../../../core/session';
import { AS_KEYS, removeAuthToken, removeItem, setLogCred, type Credentials } from '../../../core/storage';
import type { Dispatch, GraphQLResult } from '../../../core/types';
import { t } from '../../../i18n/t';
import { loggedOut, tokenReceived } from '../../../state/coreSlices';
import { saved } from '../../../state/store';
import { omnigateTokenReceived } from '../slices';

const moduleName = MODULE_NAME.LOGIN;

/** How a parent asks to be let in. An answer that comes after somebody else's sign-in, or a sign-out, lets nobody in. */
export const asStranger = { auth: false, ofSession: true, moduleName };

export const storeToken = (dispatch: Dispatch, token: string) => dispatch(tokenReceived({ value: token }));

export const storeOmnigate = (dispatch: Dispatch, omniGateIdToken: string) =>
  dispatch(omnigateTokenReceived({ value: omniGateIdToken }));

interface Entry {
  token: string;
  /** Kept to renew the token; without them nobody's are. */
  credentials?: Credentials;
  omniGateIdToken?: string;
}

/**
 * Somebody comes in from outside. The token comes last: wherever the app is ended meanwhile, it never stands beside
 * the password or the children of whoever was in before.
 */
export async function enter(dispatch: Dispatch, { token, credentials, omniGateIdToken }: Entry) {
  session.signIns++;
  const stopIfOver = watchSession();
  dispatch(loggedOut());
  await Promise.all([removeAuthToken(), saved()]);
  stopIfOver();
  await (credentials ? setLogCred(credentials) : removeItem(AS_KEYS.USER_CREDENTIAL_KEY));
  stopIfOver();
  if (omniGateIdToken) storeOmnigate(dispatch, omniGateIdToken);
  storeToken(dispatch, token);
}

/**
 * The token that a reply carries; nothing when the request layer has already sent the parent elsewhere. An answer
 * without one lets nobody in, and is told like any other failure.
 */
export function tokenOf(reply: GraphQLResult | false | undefined, field: string): string {
  const token = reply && reply.data?.[field];
  if (reply && !token) throw new Error(t('error.somethingWentWrong'));
  return token || '';
}
