import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { ShowErrorWithLog, showCustomAlert } from '../../../core/errors';
import { orFindOut } from '../../../core/findOut';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import { setLogCred } from '../../../core/storage';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { gqlChangePassword, gqlChangePrimaryNumber, gqlResendOtp, gqlValidateOtp } from '../documents';
import { refusalOf } from '../refusal';
import { mobileNumberChanged, otpResent, otpValidated, passwordChanged } from '../slices';
import { checkValidOldPassword } from './signIn';
import { fetchUserDetails, isRefusal } from './userDetails';

const alerts = {
  password_change_success: { title: 'Success', desc: 'Password has been updated successfully.' },
};

type Reply = GraphQLResult | false | undefined;

interface Change {
  mutation: string;
  variables: Record<string, unknown>;
  done: typeof passwordChanged;
  /** What the parent reads instead of the backend's own refusal. */
  refusal?: string;
  /** What a lost reply would have said; see `orFindOut`. */
  findOut?: () => Promise<GraphQLResult | null | undefined>;
}

/** Nobody looks at a button for longer. */
const PATIENCE = 15_000;

/** Sends a change and keeps its reply in the store. Nothing when it failed, which has then been shown. */
async function change(dispatch: Dispatch, { mutation, variables, findOut, ...then }: Change): Promise<Reply> {
  try {
    const sent = graphQLQueryOrMutation({
      dispatch,
      query: false,
      params: { mutation, variables },
      timeout: PATIENCE,
      // Shown below, once it is certain.
      showGenericError: false,
      moduleName: MODULE_NAME.ACCOUNTS_AND_SETTINGS,
    });
    const reply = await (findOut ? orFindOut<Reply>(sent, findOut) : sent);
    dispatch(then.done({ value: reply }));
    return reply;
  } catch (failure) {
    ShowErrorWithLog({
      e: then.refusal && refusalOf(failure) ? new Error(then.refusal) : failure,
      dispatch,
      module: MODULE_NAME.ACCOUNTS_AND_SETTINGS,
      extraData: { query: mutation, params: variables },
    });
  }
}

/** Finds out by the user's own record whether a change of the phone number was made. */
const byNumber = (dispatch: Dispatch, field: string, isChanged: (number: string) => boolean) => async () => {
  const reply = await dispatch(fetchUserDetails(false, false));
  const number = reply && !isRefusal(reply) && reply.data?.me?.mobilePhone;
  if (!number) return undefined;
  return isChanged(number) ? { data: { [field]: true } } : null;
};

/** Asks for another phone number; the backend then sends a one-time code to it. */
export const updateMobileNumber =
  (countryCode: string, phoneNumber: string): Thunk<Promise<Reply>> =>
  async dispatch => {
    const reply = await change(dispatch, {
      mutation: gqlChangePrimaryNumber,
      variables: { countryCode, phoneNumber },
      done: mobileNumberChanged,
      findOut: byNumber(dispatch, 'changePrimaryPhone', number => number === phoneNumber),
    });
    if (reply) void dispatch(fetchUserDetails());
    return reply;
  };

/** Confirms the new number with the code that was sent to it. */
export const getOtpValidation =
  (userId: number, otpReceived: string): Thunk<Promise<Reply>> =>
  async (dispatch, getState) => {
    const before = getState().userDetails.data?.me?.mobilePhone;
    const reply = await change(dispatch, {
      mutation: gqlValidateOtp,
      variables: { userId, otpReceived },
      done: otpValidated,
      refusal: t('common.invalidOtpPleaseTryAgain'),
      findOut: byNumber(dispatch, 'validateOTP', number => number !== before),
    });
    if (reply && reply.data?.validateOTP) void dispatch(fetchUserDetails());
    return reply;
  };

export const resendOtp =
  (userId: number): Thunk<Promise<Reply>> =>
  dispatch =>
    change(dispatch, {
      mutation: gqlResendOtp,
      variables: { userId },
      done: otpResent,
    });

export const changeUserPassword =
  (oldPassword: string, newPassword: string): Thunk<Promise<Reply>> =>
  async (dispatch, getState) => {
    const { userRole, userDetails } = getState();
    const email = userDetails.data?.me?.email ?? '';
    const reply = await change(dispatch, {
      mutation: gqlChangePassword,
      variables: { oldPassword, newPassword },
      done: passwordChanged,
      findOut: async () => {
        const token = await dispatch(checkValidOldPassword(email, newPassword, true));
        return token ? { data: { changePassword: true } } : token === null ? null : undefined;
      },
    });
    if (!reply || !reply.data?.changePassword) return reply;
    // The old one would fail when the token has to be renewed.
    await setLogCred({ userMail: email, userPass: newPassword });
    if (userRole !== AppConstants.CHECK_IN_OUT_ACCESS)
      dispatch(showCustomAlert(true, alerts.password_change_success));
    return reply;
  };
