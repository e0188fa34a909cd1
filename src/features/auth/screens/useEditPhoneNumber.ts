/*
 * Takes a new mobile number, has it saved, and moves on to the Otp screen with the number and
 * country code as parameters. An invalid number stops before the request and sets numberError
 * instead.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { mobileGoogleValidation } from '../../../core/phone';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useAppDispatch } from '../../../state/store';
import { updateMobileNumber } from '../actions/account';
import { useBriefly } from '../../../kit/base/useBriefly';

/**
 * Sent with the number and passed on to Otp. The check below uses the region SG, so the two have
 * to change together.
 */
export const COUNTRY_CODE = '+65';

export function useEditPhoneNumber() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [contactNo, onContactNoChanged] = useState('');
  const [numberError, showToast] = useBriefly<string>();

  const [handleSave, isBusy] = useOnce(async () => {
    if (!mobileGoogleValidation(contactNo, 'SG').valid) return showToast(t('common.mobileNumberNotValid'));
    Keyboard.dismiss();
    const reply = await dispatch(updateMobileNumber(COUNTRY_CODE, contactNo));
    // Without a reply the parent stays here with the number still typed in. The focus check keeps
    // a late reply from opening Otp over another page.
    if (reply && navigation.isFocused())
      navigation.navigate('Otp', { showTabBar: false, mobileNo: contactNo, countryCode: COUNTRY_CODE });
  });

  return {
    contactNo,
    onContactNoChanged,
    numberError,
    isComplete: /^[0-9]{8}$/.test(contactNo),
    handleSave,
    isBusy,
  };
}
