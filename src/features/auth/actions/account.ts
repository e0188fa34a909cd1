import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { ShowErrorWithLog, showCustomAlert } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import { setLogCred } from '../../../core/storage';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { gqlChangePassword, gqlChangePrimaryNumber, gqlResendOtp, gqlValidateOtp } from '../documents';
import { refusalOf } from '../refusal';
import { mobileNumberChanged, otpResent, otpValidated, passwordChanged } from '../slices';
import { fetchUserDetails } from './userDetails';

const alerts = {
  password_change_success: { title: 'Success', desc: 'Password has been updated successfully.' },
};

type Reply = GraphQLResult | false | undefined;

interface Change {
  mutation: string;
  variables: Record<string, unknown>;
  secrets?: string[];
  done: typeof passwordChanged;
  /** What the parent reads instead of the backend's own refusal. */
  refusal?: string;
}

/** Sends a change and keeps its reply in the store. Nothing when it failed, which has then been shown. */
async function change(
  dispatch: Dispatch,
  { mutation, variables, secrets = [], ...then }: Change,
): Promise<Reply> {
  try {
    const reply = await graphQLQueryOrMutation({
      dispatch,
      query: false,
      params: { mutation, variables },
      secrets,
      moduleName: MODULE_NAME.ACCOUNTS_AND_SETTINGS,
    });
    dispatch(then.done({ value: reply }));
    return reply;
  } catch (failure) {
    const params = Object.fromEntries(Object.entries(variables).filter(([name]) => !secrets.includes(name)));
    ShowErrorWithLog({
      e: then.refusal && refusalOf(failure) ? new Error(then.refusal) : failure,
      dispatch,
      module: MODULE_NAME.ACCOUNTS_AND_SETTINGS,
      extraData: { query: mutation, params },
    });
  }
}

/** Asks for another phone number; the backend then sends a one-time code to it. */
export const updateMobileNumber =
  (countryCode: string, phoneNumber: string): Thunk<Promise<Reply>> =>
  async dispatch => {
    const reply = await change(dispatch, {
      mutation: gqlChangePrimaryNumber,
      variables: { countryCode, phoneNumber },
      done: mobileNumberChanged,
    });
    if (reply) void dispatch(fetchUserDetails());
    return reply;
  };

/** Confirms the new number with the code that was sent to it. */
export const getOtpValidation =
  (userId: number, otpReceived: string): Thunk<Promise<Reply>> =>
  async dispatch => {
    const reply = await change(dispatch, {
      mutation: gqlValidateOtp,
      variables: { userId, otpReceived },
      secrets: ['otpReceived'],
      done: otpValidated,
      refusal: t('common.invalidOtpPleaseTryAgain'),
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
    const reply = await change(dispatch, {
      mutation: gqlChangePassword,
      variables: { oldPassword, newPassword },
      secrets: ['oldPassword', 'newPassword'],
      done: passwordChanged,
    });
    if (!reply || !reply.data?.changePassword) return reply;
    // The old one would fail when the token has to be renewed.
    await setLogCred({ userMail: userDetails.data?.me?.email ?? '', userPass: newPassword });
    if (userRole !== AppConstants.CHECK_IN_OUT_ACCESS)
      dispatch(showCustomAlert(true, alerts.password_change_success));
    return reply;
  };
