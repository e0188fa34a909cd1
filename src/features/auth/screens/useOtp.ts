/*
 * Runs the screen where a code sent to a phone number is typed in. The number and country code
 * come from the route: the number goes with the code to be checked, and both are used to send
 * another code. A good answer leads away from the screen with a message, while the outcome of a
 * new sending is shown in a toast on the screen itself.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { AppConstants } from '../../../core/constants/app';
import { TOAST_MODE } from '../../../core/constants/kit';
import { showCustomAlert } from '../../../core/errors';
import type { StackNavigation } from '../../../core/routes';
import { getUserData } from '../../../core/storage';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { getOtpValidation, updateMobileNumber } from '../actions/account';
import { useBriefly } from '../../../kit/base/useBriefly';

export function useOtp() {
  const navigation = useNavigation<StackNavigation>();
  const { mobileNo = '', countryCode = '' } = useParams<'Otp'>();
  const dispatch = useAppDispatch();
  const role = useAppSelector(state => state.userRole);
  // A link can open this screen alone. No code is on its way then: first comes the number.
  useEffect(() => {
    // `replace` takes this screen off the stack, so going back from the form doesn't land on it
    // again without a number.
    if (!mobileNo) navigation.replace('EditPhoneNumber');
  }, [mobileNo, navigation]);
  const [toast, showToast] = useBriefly<{ desc: string; toastMode: string }>();

  async function handleOtpSubmit(code: string) {
    const { ID } = (await getUserData()) || {};
    const reply = await dispatch(getOtpValidation(ID, code, mobileNo));
    // Without a reply the screen stays as it is, so the code can be entered again.
    if (!reply) return;
    const message = t('common.phoneNumberUpdated');
    // Asked after the waiting, since the user may have left meanwhile. Then nobody is moved to
    // another screen, but the alert below still tells of the change.
    const isHere = navigation.isFocused();
    if (isHere && role !== AppConstants.CHECK_IN_OUT_ACCESS)
      return navigation.navigate('AccountSettings', { message });
    // This role has no settings page to say it there. Back is where the change began, not the form before this one.
    dispatch(showCustomAlert(true, { desc: message }));
    if (isHere) navigation.pop(2);
  }

  const showMessage = (isSent: boolean) =>
    showToast(
      isSent
        ? { desc: t('common.otpSentSuccessfully'), toastMode: TOAST_MODE.SUCCESS_TOAST }
        : { desc: t('common.somethingWentWrong'), toastMode: TOAST_MODE.ALERT_TOAST },
    );

  const [sendOtp, isSending] = useOnce(async () => {
    const reply = await dispatch(updateMobileNumber(countryCode, mobileNo));
    showMessage(Boolean(reply));
  });

  // The last four characters, "91234567" giving "4567"; a shorter number comes back whole.
  return { lastDigits: mobileNo.slice(-4), handleOtpSubmit, sendOtp, isSending, toast };
}
