import { Config } from '../../../core/config';
import {
  AppConstants,
  ERR_ACCOUNT_CONNECTED_TO_ANOTHER_OMNIGATE,
  ERR_USER_OMNIGATE_UID_MISMATCH,
  MODULE_NAME,
  SCHOOL_MAP,
} from '../../../core/constants/app';
import { ShowErrorWithLog, showCustomAlert } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import { registered } from '../../../core/registry';
import { getSchoolConfig, storeSchoolConfig } from '../../../core/schoolConfig';
import { session } from '../../../core/session';
import {
  AS_KEYS,
  getSchoolConfigPersistStorage,
  removeItem,
  setAuthEPToken,
  setLogCred,
} from '../../../core/storage';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { ActionTypes } from '../../../state/actionTypes';
import {
  gqlEPLogin,
  gqlForgotPassword,
  gqlLinkUserWithOmniGate,
  gqlLinkUserWithOmniGateAndLogin,
  gqlLogin,
  gqlLoginByOmniGate,
  gqlOmniGateOv2UserInfo,
  gqlOmnigateUserInfoFromClaim,
} from '../documents';
import { refusalOf } from '../refusal';
import { signOutUser } from './signOut';
import { fetchUserDetails, isRefusal, navigateByRole, refuse } from './userDetails';

/** Never in a log line, whatever happens to the request. */
const SECRETS = ['password', 'omniGateIdToken'];

const moduleName = MODULE_NAME.LOGIN;

const storeToken = (dispatch: Dispatch, token: string) =>
  dispatch({ type: ActionTypes.LOGIN_USER, key: 'login', value: token });

/**
 * Somebody comes in from outside. Replies for whoever was in before are dropped, and what the store still holds of
 * them opens no screen: until the new user's record is there, there is no role to land with.
 */
function enter(dispatch: Dispatch, token: string) {
  session.signIns++;
  dispatch({ type: ActionTypes.SET_USER_ROLE, key: 'userRole', value: '' });
  storeToken(dispatch, token);
}

const storeOmnigate = (dispatch: Dispatch, omniGateIdToken: string) =>
  dispatch({ type: ActionTypes.LOGIN_WITH_OMNIGATE, value: omniGateIdToken });

/** The token that a reply carries; nothing when the request layer has already sent the parent elsewhere. */
const tokenOf = (reply: GraphQLResult | false | undefined, field: string): string =>
  (reply && reply.data?.[field]) || '';

async function refreshSchoolConfig(dispatch: Dispatch) {
  await storeSchoolConfig(variables => dispatch(getSchoolConfig(variables)));
}

async function failedSignInText(): Promise<string> {
  const cache = await getSchoolConfigPersistStorage();
  const entries: { key: string; value: string }[] = cache?.data ?? [];
  return (
    entries.find(({ key }) => key === AppConstants.PARENT_LOGIN_FALIED_MSG_SCHOOL_CONFIG_KEY)?.value ?? ''
  );
}

/** Signs in with a password, and keeps it: an older record would sign somebody else in once this token dies. */
async function passwordToken(
  dispatch: Dispatch,
  email: string,
  password: string,
  { store = enter, showGenericError = true } = {},
): Promise<{ reply: GraphQLResult | false | undefined; token: string }> {
  const reply = await graphQLQueryOrMutation({
    dispatch,
    auth: false,
    params: { query: gqlLogin, variables: { email, password } },
    secrets: SECRETS,
    showGenericError,
    moduleName,
  });
  const token = tokenOf(reply, 'login');
  if (token) {
    store(dispatch, token);
    await setLogCred({ userMail: email, userPass: password });
  }
  return { reply, token };
}

const isUnknownUser = (failure: unknown) => refusalOf(failure)?.message === AppConstants.INVALID_LOGIN;

/** Resolves once the parent has landed, or has been told why not. */
export const loginUser =
  (
    email: string,
    password: string,
    onFailure: () => void = () => {},
  ): Thunk<Promise<GraphQLResult | undefined>> =>
  async dispatch => {
    try {
      const { reply, token } = await passwordToken(dispatch, email, password);
      if (!token || !reply) {
        onFailure();
        return undefined;
      }
      await dispatch(handleLoginSuccess());
      return reply;
    } catch (e) {
      onFailure();
      const customMessage = await failedSignInText();
      if (!isUnknownUser(e)) {
        await dispatch(signOutUser());
        // The parent needn't wait for it to read what went wrong.
        void refreshSchoolConfig(dispatch);
      }
      ShowErrorWithLog({
        e,
        dispatch,
        module: moduleName,
        extraData: { query: gqlLogin, params: { email } },
        customMessage,
      });
      return undefined;
    }
  };

/**
 * The new token when the password is right, which also renews the sign-in; null when the backend refuses it. Without
 * an answer nobody knows: the parent reads why, and the result is empty.
 */
export const checkValidOldPassword =
  (email: string, password: string): Thunk<Promise<string | null>> =>
  async dispatch => {
    try {
      const quiet = { store: storeToken, showGenericError: false };
      return (await passwordToken(dispatch, email, password, quiet)).token;
    } catch (e) {
      if (refusalOf(e)) return null;
      ShowErrorWithLog({
        e,
        dispatch,
        module: moduleName,
        extraData: { query: gqlLogin, params: { email } },
      });
      return '';
    }
  };

export const loginEPUser = (): Thunk<Promise<void>> => async dispatch => {
  try {
    const reply = await graphQLQueryOrMutation({ dispatch, params: { query: gqlEPLogin }, moduleName });
    const token = tokenOf(reply, 'loginEP');
    if (token) await setAuthEPToken(token);
  } catch (failure) {
    if (!isUnknownUser(failure)) await refreshSchoolConfig(dispatch);
  }
};

export const loginByOmniGate =
  (omniGateIdToken: string): Thunk<Promise<void>> =>
  async dispatch => {
    try {
      const reply = await graphQLQueryOrMutation({
        dispatch,
        auth: false,
        params: { query: gqlLoginByOmniGate, variables: { omniGateIdToken } },
        secrets: SECRETS,
        moduleName,
      });
      const token = tokenOf(reply, 'loginByOmniGate');
      if (!token) return;
      // This parent has no password here; another's must not sign them in later.
      await removeItem(AS_KEYS.USER_CREDENTIAL_KEY);
      enter(dispatch, token);
      storeOmnigate(dispatch, omniGateIdToken);
      await dispatch(handleLoginSuccess());
    } catch (e) {
      if (refusalOf(e)?.extensions?.errorCode === 'ERR_INVALID_PARAM_USER_DOES_NOT_EXIST') {
        registered.navigate('ConnectEmailAccount', { omniGateIdToken });
        return;
      }
      ShowErrorWithLog({ e, dispatch, module: moduleName, extraData: { query: gqlLoginByOmniGate } });
    }
  };

const alertLinkFailure = (dispatch: Dispatch, title: string, desc?: string) =>
  dispatch(showCustomAlert(true, { title, desc, primaryButtonText: 'Okay' }));

export const linkUserWithOmniGateAndLogin =
  (email: string, password: string, omniGateIdToken: string): Thunk<Promise<boolean>> =>
  async dispatch => {
    try {
      const reply = await graphQLQueryOrMutation({
        dispatch,
        auth: false,
        params: { query: gqlLinkUserWithOmniGateAndLogin, variables: { email, password, omniGateIdToken } },
        secrets: SECRETS,
        moduleName,
      });
      const token = tokenOf(reply, 'linkUserWithOmniGateAndLogin');
      if (!token) return false;
      storeOmnigate(dispatch, omniGateIdToken);
      enter(dispatch, token);
      await setLogCred({ userMail: email, userPass: password });
      return true;
    } catch (failure) {
      const error = refusalOf(failure);
      const isTaken = error?.extensions?.errorCode === ERR_ACCOUNT_CONNECTED_TO_ANOTHER_OMNIGATE;
      const schoolName = SCHOOL_MAP[Config.SCHOOL as keyof typeof SCHOOL_MAP]?.name;
      alertLinkFailure(
        dispatch,
        isTaken ? t('auth.unableConnectOvAccount', { schoolName }) : t('auth.error'),
        error?.message ?? (failure as Error).message,
      );
      return false;
    }
  };

export const linkUserWithOmniGate =
  (email: string, omniGateIdToken: string): Thunk<Promise<boolean>> =>
  async dispatch => {
    try {
      const reply = await graphQLQueryOrMutation({
        dispatch,
        params: { query: gqlLinkUserWithOmniGate, variables: { email, omniGateIdToken } },
        secrets: SECRETS,
        showGenericError: false,
        moduleName,
      });
      const error = reply ? reply.errors?.[0] : undefined;
      if (error) {
        const isMismatch = error.extensions?.errorCode === ERR_USER_OMNIGATE_UID_MISMATCH;
        alertLinkFailure(dispatch, t(isMismatch ? 'auth.omnigateAccountInUse' : 'auth.error'), error.message);
        return false;
      }
      const token = tokenOf(reply, 'linkUserWithOmniGate');
      if (!token) return false;
      storeOmnigate(dispatch, omniGateIdToken);
      storeToken(dispatch, token);
      return true;
    } catch (e) {
      ShowErrorWithLog({
        e,
        dispatch,
        module: moduleName,
        extraData: { query: gqlLinkUserWithOmniGate, params: { email } },
        customMessage: refusalOf(e)?.message,
      });
      return false;
    }
  };

export const getOmnigateOv2UserInfo = (email: string, password: string, omniGateIdToken: string) =>
  graphQLQueryOrMutation({
    auth: false,
    params: { query: gqlOmniGateOv2UserInfo, variables: { email, password, omniGateIdToken } },
    secrets: SECRETS,
    moduleName,
  });

export const getOmnigateUserInfoFromClaim = (omniGateIdToken: string) =>
  graphQLQueryOrMutation({
    params: { query: gqlOmnigateUserInfoFromClaim, variables: { omniGateIdToken } },
    secrets: SECRETS,
    moduleName,
  });

/** What follows every sign-in: who is it, and where do they start? */
export const handleLoginSuccess =
  ({ navigateToScreen }: { navigateToScreen?: () => void } = {}): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const result = await dispatch(fetchUserDetails(false, false));
    if (!result) return;
    if (isRefusal(result)) return dispatch(refuse(result));
    // Without the user's record nothing is known of the role: the parent stays and reads the banner.
    if (!result.data?.me) return;
    if (navigateToScreen) return navigateToScreen();
    navigateByRole(dispatch, result.role, getState);
  };

export const forgotPassword =
  (email: string): Thunk<Promise<GraphQLResult | undefined>> =>
  async dispatch => {
    try {
      const reply = await graphQLQueryOrMutation({
        dispatch,
        query: false,
        params: { mutation: gqlForgotPassword, variables: { email } },
        moduleName,
      });
      if (!reply || !reply.data) return undefined;
      dispatch(showCustomAlert(true, { desc: `An email has been sent to ${email}` }));
      return reply;
    } catch (e) {
      ShowErrorWithLog({
        e,
        dispatch,
        module: moduleName,
        extraData: { query: gqlForgotPassword, params: { email } },
      });
      return undefined;
    }
  };
