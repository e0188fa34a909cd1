/*
 * Supplies the screen of a single guardian: it loads the record named by the route and offers
 * editing, removal from the child and a password reset. The child is the one useOpenedFor fixed on
 * opening, so a removal still concerns that child if another becomes active meanwhile. Both writes
 * leave the screen through goOn, and only after the server reports them done.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import type { StackNavigation } from '../../../core/routes';
import { useArrivalToast } from '../../../frame/useArrivalToast';
import { useGuard } from '../../../frame/useGuard';
import { AppConstants } from '../../../core/constants/app';
import { TOAST_MODE } from '../../../core/constants/kit';
import { showCustomAlert } from '../../../core/errors';
import { useParams } from '../../../frame/useParams';
import { useWayOn } from '../../../frame/useWayOn';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { getAllGuardianV2, removeChildGuardianV2, resetGuardianPassword } from '../actions/guardians';
import { isApplicant } from '../guardianRows';
import type { SuccessParam } from '../loginText';
import { useOpenedFor } from './useOpenedFor';
import { useRejectionReasons } from './useRejectionReasons';
import type { WizardParams } from './useWizard';

export function useGuardianProfile() {
  const isAllowed = useGuard('GuardianProfile:view');
  const navigation = useNavigation<StackNavigation>();
  const dispatch = useAppDispatch();
  const { guardianId, guardianApplicantType } = useParams<'GuardianProfile'>();
  const toast = useArrivalToast();
  const { childId, centre } = useOpenedFor();
  const stored = useAppSelector(state => state.guardian.guardianProfileV2?.[0]);
  const userRole = useAppSelector(state => state.userRole);
  const [reasons, loadReasons] = useRejectionReasons(isAllowed);
  // One value for all three, so at most one of them can be open at a time.
  const [open, setOpen] = useState<'reset' | 'notice' | 'photo'>();
  const close = () => setOpen(undefined);

  // Undefined until the guard allows the screen and the route names a guardian. The held record
  // gets the same owner, but only when its ID matches the route.
  const owner = isAllowed && guardianId ? { guardian: guardianId } : undefined;
  const loaded = useLoaded({
    owner,
    // Until the answer comes, the store has whoever was opened before.
    held: stored && stored.ID === guardianId ? { owner, data: stored } : {},
    isFresh: () => false,
    load: async () => {
      if (!guardianId) return undefined;
      const wanted = { centreID: centre, filter: { ID: guardianId }, isGuardianProfile: true };
      // The list is filtered by ID, so the first entry is the guardian wanted; a missing reply or
      // an empty list gives undefined.
      return (await dispatch(getAllGuardianV2(wanted)))?.data?.getAllGuardianV2?.data?.[0];
    },
  });
  const guardian = loaded.data;

  useEffect(() => {
    // A link names nobody.
    if (!guardianId) navigation.replace('Guardians');
  }, [guardianId, navigation]);

  const goOn = useWayOn();
  // Needs both the loaded guardian and the child; without either nothing is sent. If the removal
  // isn't done, the screen stays where it is and no success toast is passed on.
  const [remove, isRemoving] = useOnce(async () => {
    if (!guardian || !childId) return;
    const { done } = await dispatch(
      removeChildGuardianV2({ IDGuardian: guardian.ID, IDChildren: [childId] }, centre),
    );
    if (!done) return;
    const toastParam = { toastMode: TOAST_MODE.SUCCESS_TOAST, desc: 'Guardian removed successfully.' };
    goOn(() => navigation.navigate('Guardians', { toastParam }));
  });

  const [resetPassword] = useOnce(async (password: string) => {
    if (!guardian) return;
    Keyboard.dismiss();
    const { done, isUnanswered } = await dispatch(
      resetGuardianPassword({ guardianID: guardian.ID, newPassword: password }),
    );
    // Any answer closes the dialog, even a refusal. Without an answer it stays open, so the parent
    // can try again from there.
    if (!isUnanswered) close();
    if (!done) return;
    // The password just typed travels with the route, because the success screen builds the text
    // it shares from this param.
    const successParam: SuccessParam = {
      isResetPassword: true,
      identificationNo: guardian.identificationNo ?? '',
      password,
      title: 'You have reset your guardian Password',
      subTitle: t('guardian.guardianResetPassword'),
    };
    goOn(() =>
      navigation.navigate('GuardianSuccess', { showTabBar: false, isResetPassword: true, successParam }),
    );
  });

  return {
    ...loaded,
    // Must come after the spread of `loaded`, whose own reload it replaces: a refresh here fetches
    // the rejection reasons as well as the guardian.
    reload: () => Promise.all([loaded.reload(), loadReasons()]),
    guardian,
    reasons,
    toast,
    open,
    setOpen,
    close,
    resetPassword,
    isRemoving,
    canRemove: isApplicant(guardianApplicantType) || userRole === AppConstants.UPCOMING_ENROLLED_ACCESS,
    goToList: () => navigation.navigate('Guardians', { toastParam: null }),
    // The guardian isn't named in the params: in edit mode useWizard takes the first entry of
    // guardianProfileV2 from the store. The status does go along, since 'verified' is what makes
    // the wizard treat the identity as settled.
    edit() {
      const params: WizardParams = { mode: 'edit', status: guardian?.verification?.status };
      navigation.navigate('AddGuardian', { showTabBar: false, ...params });
    },
    // Only opens the question; nothing is sent until the confirm button calls `remove`.
    onClickRemove: () =>
      dispatch(
        showCustomAlert(true, {
          title: t('accountAndSettings.removeGuardianAlertTitle'),
          desc: t('accountAndSettings.removeGuardianAlertDesc'),
          primaryButtonText: t('common.confirm'),
          cancelButtonText: t('common.cancelCaps'),
          primaryButtonCallback: () => void remove(),
        }),
      ),
  };
}
