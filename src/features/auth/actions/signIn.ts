import { askGraphQL, sendChange } from '../../../core/ask';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { ShowErrorWithLog, showCustomAlert, showErrorMessage } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import { getValueByKey, refreshSchoolConfig } from '../../../core/schoolConfig';
import { SessionEnded } from '../../../core/session';
import { setAuthEPToken, setLogCred } from '../../../core/storage';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { gqlEPLogin, gqlForgotPassword, gqlLogin } from '../documents';
import { refusalOf } from '../refusal';
import { asStranger, enter, storeToken, tokenOf } from './entry';
import { handleLoginSuccess } from './landing';
import { signOutUser } from './signOut';

const moduleName = MODULE_NAME.LOGIN;

const askForToken = (dispatch: Dispatch, email: string, password: string, showGenericError = true) =>
  graphQLQueryOrMutation({
    ...asStranger,
    dispatch,
    params: { query: gqlLogin, variables: { email, password } },
    showGenericError,
  });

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
      const reply = await askForToken(dispatch, email, password);
      const token = tokenOf(reply, 'login');
      if (!token || !reply) {
        onFailure();
        return undefined;
      }
      // An older record would sign somebody else in once this token dies.
      await enter(dispatch, { token, credentials: { userMail: email, userPass: password } });
      await dispatch(handleLoginSuccess());
      return reply;
    } catch (e) {
      onFailure();
      if (e instanceof SessionEnded) return undefined;
      const customMessage = await getValueByKey(AppConstants.PARENT_LOGIN_FALIED_MSG_SCHOOL_CONFIG_KEY);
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
 * an answer nobody knows: the parent reads why, unless `isQuiet`, and the result is empty.
 */
export const checkValidOldPassword =
  (email: string, password: string, isQuiet = false): Thunk<Promise<string | null>> =>
  async dispatch => {
    try {
      const token = tokenOf(await askForToken(dispatch, email, password, false), 'login');
      if (!token) return '';
      storeToken(dispatch, token);
      await setLogCred({ userMail: email, userPass: password });
      return token;
    } catch (e) {
      if (refusalOf(e)) return null;
      ShowErrorWithLog({
        e,
        dispatch: isQuiet ? null : dispatch,
        module: moduleName,
        extraData: { query: gqlLogin, params: { email } },
      });
      return '';
    }
  };

export const loginEPUser = (): Thunk<Promise<void>> => async dispatch => {
  const token = await askGraphQL(dispatch, {
    name: 'loginEPUser',
    module: moduleName,
    query: gqlEPLogin,
    read: (data: { loginEP?: string }) => data.loginEP,
  });
  await (token ? setAuthEPToken(token) : refreshSchoolConfig(dispatch));
};

export const forgotPassword =
  (email: string): Thunk<Promise<GraphQLResult | undefined>> =>
  async dispatch => {
    // What went wrong with the last try would stand over the success of this one.
    dispatch(showErrorMessage(false));
    const { done: data } = await sendChange(dispatch, {
      name: 'forgotPassword',
      module: moduleName,
      mutation: gqlForgotPassword,
      variables: { email },
      auth: false,
      read: (reply: object) => reply,
    });
    if (!data) return undefined;
    dispatch(showCustomAlert(true, { desc: `An email has been sent to ${email}` }));
    return { data };
  };
