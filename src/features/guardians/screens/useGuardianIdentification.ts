/*
 * Checks a typed identity with the server before the guardian wizard opens, and lets the reply
 * decide the way on. A known guardian opens the wizard in link mode, an unknown one in new mode at
 * step 1, a wrong name is refused on the form, and other failures are shown and logged.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { ShowErrorWithLog } from '../../../core/errors';
import { useOnce } from '../../../kit/base/useOnce';
import { useAppDispatch } from '../../../state/store';
import {
  NOT_FOUND,
  OTHER_NAME,
  refusalOf,
  verifyAddGuardian,
  type GuardianIdentity,
} from '../actions/guardians';
import { ofGuardians } from '../ofGuardians';
import { rules } from '../formRules';
import { useForm } from '../useForm';
import type { WizardParams } from './useWizard';

const { module } = ofGuardians;

export function useGuardianIdentification() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // Kept apart from the form's own rules because it comes from the server; it stays until
  // forgetRefusal clears it or a later refusal replaces it.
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
    let failure: unknown;
    // The catch keeps the error and turns the reply into undefined. That is not false, so a thrown
    // error still reaches the message at the end, while a reply of false passes without one.
    const reply = await dispatch(verifyAddGuardian(guardianReqData)).catch(e => void (failure = e));
    // Who went elsewhere meanwhile isn't called back.
    if (!navigation.isFocused()) return;
    // No identity goes along: in link mode useWizard takes the guardian from verifiedGuardian in
    // the store.
    if (reply && reply.data?.verifyAddGuardian) return openWizard({ mode: 'link' });
    const refusal = refusalOf(reply);
    if (refusal === NOT_FOUND) return openWizard({ mode: 'new', stepCount: 1, guardianReqData });
    if (refusal === OTHER_NAME) {
      setNameRefusal("Guardian's full name is incorrect");
      form.refuse();
    } else if (reply !== false) {
      const e = failure ?? { message: 'defaultError', graphQLErrors: reply?.errors };
      ShowErrorWithLog({ e, dispatch, module }, { functionName: 'verifyAddGuardian' });
    }
  });

  return { form, nameRefusal, forgetRefusal: () => setNameRefusal(undefined), verifyGuardianDetails, isBusy };
}
