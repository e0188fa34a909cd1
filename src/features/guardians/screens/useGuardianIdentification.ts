import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useOnce } from '../../../kit/base/useOnce';
import { useAppDispatch } from '../../../state/store';
import {
  NOT_FOUND,
  OTHER_NAME,
  refusalOf,
  verifyAddGuardian,
  type GuardianIdentity,
} from '../actions/guardians';
import { rules } from '../formRules';
import { useForm } from '../useForm';
import type { WizardParams } from './useWizard';

export function useGuardianIdentification() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [nameRefusal, setNameRefusal] = useState<string>();
  const form = useForm<GuardianIdentity>({ identificationNo: '', fullName: '' }, values => ({
    identificationNo: rules.identificationNo(values.identificationNo),
    fullName: rules.fullName(values.fullName),
  }));

  const openWizard = (params: WizardParams) =>
    navigation.navigate('AddGuardian', { showTabBar: false, ...params });

  const [verifyGuardianDetails, isBusy] = useOnce(async () => {
    if (!form.check()) return;
    Keyboard.dismiss();
    const guardianReqData = form.values;
    const reply = await dispatch(verifyAddGuardian(guardianReqData)).catch(() => undefined);
    // Who went elsewhere meanwhile isn't called back.
    if (!navigation.isFocused()) return;
    if (reply && reply.data?.verifyAddGuardian) return openWizard({ mode: 'link' });
    const refusal = refusalOf(reply);
    if (refusal === OTHER_NAME) {
      setNameRefusal("Guardian's full name is incorrect");
      form.refuse();
    }
    if (refusal === NOT_FOUND) openWizard({ mode: 'new', stepCount: 1, guardianReqData });
  });

  return { form, nameRefusal, forgetRefusal: () => setNameRefusal(undefined), verifyGuardianDetails, isBusy };
}

export { useGuardianIdentification as GuardianIdentificationHandler };
