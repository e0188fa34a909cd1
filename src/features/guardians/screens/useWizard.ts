import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { TOAST_MODE } from '../../../core/constants/kit';
import type { StackNavigation } from '../../../core/routes';
import { useBegun } from '../../../frame/useChildOfOpening';
import { useKeptState } from '../../../frame/useKeptState';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { goBack } from '../../../kit/NavigationUtils';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import type { GuardianIdentity } from '../actions/guardians';
import { findAllConfigByCategory } from '../actions/relationships';
import type { Attempt } from '../actions/submitGuardian';
import { noPin, nobody, openingState, type GuardianWizardState, type WizardMode } from '../wizard';

export interface WizardParams {
  mode?: WizardMode;
  /** Of a new guardian, 1 to 6; the others have only the review. */
  stepCount?: number;
  /** A new guardian's, as typed before the first step. */
  guardianReqData?: GuardianIdentity;
  /** What the centre found about the guardian to change. */
  status?: string;
}

const withoutPin = (state: GuardianWizardState) => ({ ...state, pin: noPin });

/** All that the steps collect, for as long as the route is open. */
export function useWizard() {
  const navigation = useNavigation<StackNavigation>();
  const dispatch = useAppDispatch();
  const { mode, stepCount, guardianReqData = nobody, status } = useParams<'AddGuardian'>();
  const childList = useAppSelector(state => state.childList);
  const held = useAppSelector(state => state.guardian);
  // Whom the store holds can change while the parent writes.
  const [guardian] = useKeptState('guardian', () => {
    const known = { new: undefined, link: held.verifiedGuardian, edit: held.guardianProfileV2?.[0] };
    const found = mode && known[mode];
    return found?.ID ? { ...found, ID: found.ID } : undefined;
  });
  const [opened, setOpened] = useKeptState('opened', () =>
    openingState(guardianReqData, guardian, childList),
  );
  const [state, setState] = useKeptState('state', opened, withoutPin);
  useBegun(state !== opened);
  const [unanswered, setUnanswered] = useKeptState<Attempt | undefined>(
    'unanswered',
    undefined,
    attempt => attempt && { ...attempt, state: withoutPin(attempt.state) },
  );
  const [isDiscarding, setDiscarding] = useState(false);
  const isLost = mode !== 'new' && !guardian;

  useEffect(() => {
    // A link into the middle: nobody has said yet whom this is about.
    if (isLost) navigation.replace('GuardianIdentification', { showTabBar: false });
    else void dispatch(findAllConfigByCategory());
  }, [dispatch, navigation, isLost]);

  const goTo = (step: number) => navigation.navigate('AddGuardian', { showTabBar: false, stepCount: step });

  return {
    mode: mode ?? 'new',
    isLost,
    isVerified: mode === 'edit' && status === 'verified',
    step: mode === 'new' ? (stepCount ?? 1) : undefined,
    guardian,
    opened,
    state,
    update: (change: Partial<GuardianWizardState>) => setState(before => ({ ...before, ...change })),
    /** A part of it, and how to change that. */
    held: <Part extends keyof GuardianWizardState>(part: Part) =>
      [
        state[part],
        (change: (held: GuardianWizardState[Part]) => GuardianWizardState[Part]) =>
          setState(before => ({ ...before, [part]: change(before[part]) })),
      ] as const,
    /** Goes on from what others have made of the guardian since. */
    catchUp(now: GuardianWizardState, merged: GuardianWizardState) {
      setOpened(now);
      setState(merged);
    },
    /** The last try to add her to which no answer came. */
    unanswered,
    setUnanswered,
    goTo,
    goBack() {
      if (mode === 'edit') goBack(navigation);
      else if (mode === 'new' && stepCount && stepCount > 1) goTo(stepCount - 1);
      else navigation.navigate('GuardianIdentification');
    },
    isDiscarding,
    setDiscarding,
    discard() {
      setDiscarding(false);
      const toastParam = { desc: t('guardian.discardGuardianToast'), toastMode: TOAST_MODE.SUCCESS_TOAST };
      navigation.navigate('Guardians', { toastParam });
    },
  };
}

export type Wizard = ReturnType<typeof useWizard>;

export interface StepProps {
  wizard: Wizard;
}
