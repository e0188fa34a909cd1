/*
 * Trades an `omniGateIdToken` for the app's own token and ties accounts to it. Signing in, alone
 * or together with linking, goes through `asStranger` and `enter`, so the former session is
 * cleared before the new token is stored. `linkUserWithOmniGate` leaves the session in place and
 * only replaces its tokens. These three deal with their failures themselves, by an alert, a logged
 * error or another screen, while the two functions that fetch user info leave theirs to the
 * caller.
 */
import { schoolName } from '../../../core/config';
import { MODULE_NAME } from '../../../core/constants/app';
import { ShowErrorWithLog, showCustomAlert } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import { registered } from '../../../core/registry';
import { SessionEnded } from '../../../core/session';
import type { Dispatch, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import {
  gqlLinkUserWithOmniGate,
  gqlLinkUserWithOmniGateAndLogin,
  gqlLoginByOmniGate,
  gqlOmniGateOv2UserInfo,
  gqlOmnigateUserInfoFromClaim,
} from '../documents';
import { refusalOf } from '../refusal';
import { asStranger, enter, storeOmnigate, storeToken, tokenOf } from './entry';
import { handleLoginSuccess } from './landing';

const ERR_ACCOUNT_CONNECTED_TO_ANOTHER_OMNIGATE = 'ERR_ACCOUNT_CONNECTED_TO_ANOTHER_OMNIGATE';

const ERR_USER_OMNIGATE_UID_MISMATCH = 'ERR_USER_OMNIGATE_UID_MISMATCH';

const moduleName = MODULE_NAME.LOGIN;

export const loginByOmniGate =
  (omniGateIdToken: string): Thunk<Promise<void>> =>
  async dispatch => {
    try {
      const reply = await graphQLQueryOrMutation({
        ...asStranger,
        dispatch,
        params: { query: gqlLoginByOmniGate, variables: { omniGateIdToken } },
      });
      // `tokenOf` throws on a reply without a token, which lands in the catch below, and gives ''
      // for a missing reply, which ends quietly here.
      const token = tokenOf(reply, 'loginByOmniGate');
      if (!token) return;
      // This has to finish first: `handleLoginSuccess` asks who the parent is, and that question
      // needs the new token.
      await enter(dispatch, { token, omniGateIdToken });
      await dispatch(handleLoginSuccess());
    } catch (e) {
      // The ID token goes along as a parameter because nothing has stored it: `enter` was not
      // reached.
      if (refusalOf(e)?.extensions?.errorCode === 'ERR_INVALID_PARAM_USER_DOES_NOT_EXIST') {
        registered.navigate('ConnectEmailAccount', { omniGateIdToken });
        return;
      }
      ShowErrorWithLog({ e, dispatch, module: moduleName, extraData: { query: gqlLoginByOmniGate } });
    }
  };

const alertLinkFailure = (dispatch: Dispatch, title: string, desc?: string) =>
  dispatch(showCustomAlert(true, { title, desc, primaryButtonText: 'Okay' }));

/**
 * True means that the token is stored, not that a screen has opened: unlike `loginByOmniGate`,
 * this leaves `handleLoginSuccess` to its caller.
 */
export const linkUserWithOmniGateAndLogin =
  (email: string, password: string, omniGateIdToken: string): Thunk<Promise<boolean>> =>
  async dispatch => {
    try {
      const reply = await graphQLQueryOrMutation({
        ...asStranger,
        dispatch,
        params: { query: gqlLinkUserWithOmniGateAndLogin, variables: { email, password, omniGateIdToken } },
      });
      const token = tokenOf(reply, 'linkUserWithOmniGateAndLogin');
      if (!token) return false;
      await enter(dispatch, { token, credentials: { userMail: email, userPass: password }, omniGateIdToken });
      return true;
    } catch (failure) {
      // Somebody else may be in by now, and should not read an alert about this attempt.
      if (failure instanceof SessionEnded) return false;
      const error = refusalOf(failure);
      const isTaken = error?.extensions?.errorCode === ERR_ACCOUNT_CONNECTED_TO_ANOTHER_OMNIGATE;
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
        showGenericError: false,
        moduleName,
      });
      // Errors can come back inside the reply here. They are read before `tokenOf`, which would
      // replace the backend's message with a general one.
      const error = reply ? reply.errors?.[0] : undefined;
      if (error) {
        const isMismatch = error.extensions?.errorCode === ERR_USER_OMNIGATE_UID_MISMATCH;
        alertLinkFailure(dispatch, t(isMismatch ? 'auth.omnigateAccountInUse' : 'auth.error'), error.message);
        return false;
      }
      const token = tokenOf(reply, 'linkUserWithOmniGate');
      if (!token) return false;
      // No `enter` here: the session goes on under a new token, so the children, the role and the
      // stored password stay.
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

/**
 * Stores nothing and catches nothing: a rejection reaches the caller.
 */
export const getOmnigateOv2UserInfo = (email: string, password: string, omniGateIdToken: string) =>
  graphQLQueryOrMutation({
    ...asStranger,
    params: { query: gqlOmniGateOv2UserInfo, variables: { email, password, omniGateIdToken } },
  });

export const getOmnigateUserInfoFromClaim = (omniGateIdToken: string) =>
  graphQLQueryOrMutation({
    params: { query: gqlOmnigateUserInfoFromClaim, variables: { omniGateIdToken } },
    moduleName,
  });
