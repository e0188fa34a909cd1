import { sendChange } from '../../../core/ask';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { showCustomAlert, showErrorMessage } from '../../../core/errors';
import { getLogCred, setLogCred } from '../../../core/storage';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { gqlChangePassword, gqlChangePrimaryNumber, gqlResendOtp, gqlValidateOtp } from '../documents';
import { mobileNumberChanged, otpResent, otpValidated, passwordChanged } from '../slices';
import { checkValidOldPassword } from './signIn';
import { fetchUserDetails, isRefusal } from './userDetails';

const alerts = {
  password_change_success: { title: 'Success', desc: 'Password has been updated successfully.' },
  update_phone_number: { title: '', desc: 'Phone number updated successfully' },
  cancel_event_success: { title: 'Success', desc: 'Event is canceled successfully.' },
};

interface Change {
  field: string;
  mutation: string;
  variables: Record<string, unknown>;
  posted: typeof passwordChanged;
  explainRefusal?: () => string;
  findOut?: () => Promise<boolean | null | undefined>;
  isRepeatable?: boolean;
}

/** Resolves to the reply that the change was made, and to nothing otherwise. */
async function change(
  dispatch: Dispatch,
  { field, posted, ...ask }: Change,
): Promise<GraphQLResult | undefined> {
  // What went wrong with the last try would stand over the success of this one.
  dispatch(showErrorMessage(false));
  const { done } = await sendChange<true>(dispatch, {
    name: field,
    module: MODULE_NAME.ACCOUNTS_AND_SETTINGS,
    read: (data: Record<string, boolean | undefined>) => data[field],
    ...ask,
  });
  if (!done) return undefined;
  const value = { data: { [field]: done } };
  dispatch(posted({ value }));
  return value;
}

/** Asks for another phone number; the backend then sends a one-time code to it. */
export const updateMobileNumber =
  (countryCode: string, phoneNumber: string): Thunk<Promise<GraphQLResult | undefined>> =>
  async dispatch => {
    const reply = await change(dispatch, {
      field: 'changePrimaryPhone',
      mutation: gqlChangePrimaryNumber,
      variables: { countryCode, phoneNumber },
      posted: mobileNumberChanged,
      // The number changes only with the code, so nobody can tell whether one is on its way. The last one sent counts.
      isRepeatable: true,
    });
    if (reply) void dispatch(fetchUserDetails(false, false));
    return reply;
  };

/** Confirms the new number with the code that was sent to it. Once the reply is lost, only that very number tells. */
export const getOtpValidation =
  (userId: number, otpReceived: string, mobileNo?: string): Thunk<Promise<GraphQLResult | undefined>> =>
  async (dispatch, getState) => {
    const before = getState().userDetails.data?.me?.mobilePhone;
    const reply = await change(dispatch, {
      field: 'validateOTP',
      mutation: gqlValidateOtp,
      variables: { userId, otpReceived },
      posted: otpValidated,
      explainRefusal: () => t('common.invalidOtpPleaseTryAgain'),
      async findOut() {
        const record = await dispatch(fetchUserDetails(false, false));
        const number = record && !isRefusal(record) && record.data?.me?.mobilePhone;
        if (!number) return undefined;
        return (number !== before && number === (mobileNo ?? number)) || null;
      },
    });
    if (reply) void dispatch(fetchUserDetails(false, false));
    return reply;
  };

export const resendOtp =
  (userId: number): Thunk<Promise<GraphQLResult | undefined>> =>
  dispatch =>
    change(dispatch, {
      field: 'sendOTP',
      mutation: gqlResendOtp,
      variables: { userId },
      posted: otpResent,
    });

export const changeUserPassword =
  (oldPassword: string, newPassword: string): Thunk<Promise<GraphQLResult | undefined>> =>
  async (dispatch, getState) => {
    const { userRole, userDetails } = getState();
    const email = userDetails.data?.me?.email ?? '';
    // The change may end the old sign-in, and its reply be late or lost: a renewal meanwhile needs the new one.
    const stored = await getLogCred();
    if (stored) await setLogCred({ ...stored, nextPass: newPassword });
    const reply = await change(dispatch, {
      field: 'changePassword',
      mutation: gqlChangePassword,
      variables: { oldPassword, newPassword },
      posted: passwordChanged,
      findOut: async () => {
        const token = await dispatch(checkValidOldPassword(email, newPassword, true));
        return token === null ? null : !!token;
      },
    });
    if (!reply) return undefined;
    // The old one would fail when the token has to be renewed.
    await setLogCred({ userMail: email, userPass: newPassword });
    if (userRole !== AppConstants.CHECK_IN_OUT_ACCESS)
      dispatch(showCustomAlert(true, alerts.password_change_success));
    return reply;
  };
