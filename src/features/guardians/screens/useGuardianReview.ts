/*
 * Runs the wizard's review: the last corrections, the checks, the questions before sending, and
 * the way out afterwards. Identity and contact are edited through wizard.held, so changes land in
 * the same state the earlier steps filled. `proceed` is the entry: it saves when editing and
 * otherwise asks first, and `submit` is also returned so that a question can be answered with it.
 * What submitGuardian reports goes back into the wizard before the screen is left.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useHoldBack } from '../../../frame/useHoldBack';
import { useWayOn } from '../../../frame/useWayOn';
import { TOAST_MODE } from '../../../core/constants/kit';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useRefusals } from '../../../kit/forms/useFirstMessage';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { submitGuardian } from '../actions/submitGuardian';
import { contactProblems } from '../contactRules';
import { rules } from '../formRules';
import type { SuccessParam } from '../loginText';
import { useHeldForm } from '../useForm';
import { areAllRelated, unnamedRelations } from '../wizard';
import type { Wizard } from './useWizard';

type Question = 'notice' | 'removal';

export function useGuardianReview(wizard: Wizard, onSending: (isSending: boolean) => void) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const childList = useAppSelector(state => state.childList);
  const codes = useAppSelector(state => state.countryCodes);
  const { mode, isVerified, guardian, state } = wizard;
  const { access } = state;
  const [question, ask] = useState<Question>();
  const [isChecked, setChecked] = useState(false);
  const [refusals, refuse] = useRefusals();

  // Only a guardian of one's own can be written anew here.
  const identity = useHeldForm(wizard.held('identity'), ({ identificationNo, fullName }) =>
    isVerified
      ? {}
      : { identificationNo: rules.identificationNo(identificationNo), fullName: rules.fullName(fullName) },
  );
  // The address serves as its own confirmation here, overriding any confirmEmailAddress held in
  // the contact part.
  const contact = useHeldForm(wizard.held('contact'), values =>
    contactProblems({ ...values, confirmEmailAddress: values.email }, codes),
  );

  // Editing returns to the list with a toast; the other modes go on to the success screen. Login
  // details go along only for a new guardian, the one case where a PIN was chosen. Children are
  // named in the order of childList: with IDs 3, 5, 8 and a selection of [8, 3], the names come
  // out for 3, then 8.
  function leave() {
    if (mode === 'edit') {
      const toastParam = {
        toastMode: TOAST_MODE.SUCCESS_TOAST,
        desc: 'Guardian details changes saved.',
      };
      return navigation.navigate('Guardians', { toastParam });
    }
    const { identificationNo, fullName } = state.identity;
    const login = {
      identificationNo,
      password: state.pin.pin,
      relatedChild: childList
        .map(({ child }) => child)
        .filter(({ ID }) => access.selectedChildId.includes(ID))
        .map(({ firstname, lastname }) => ({ firstname, lastname })),
    };
    const successParam: SuccessParam = {
      ...(mode === 'new' && login),
      title: `You have added ${fullName} as the guardian of your children.`,
      subTitle: t('guardian.guardianResetPassword'),
    };
    navigation.navigate('GuardianSuccess', {
      showTabBar: false,
      isExistingGuardian: mode === 'link',
      successParam,
    });
  }

  const goOn = useWayOn();
  const [submit, isBusy] = useOnce(async () => {
    const { opened, unanswered } = wizard;
    const outcome = await dispatch(submitGuardian({ state, opened, guardian, isVerified, unanswered }));
    // Kept in the wizard so that the next submit hands this attempt to submitGuardian again.
    if (outcome.unanswered) wizard.setUnanswered(outcome.unanswered);
    // `now` becomes the new starting point and `merged` the current state, so the next submit
    // compares against what the guardian has become, not against what was first opened.
    if (outcome.overtaken) wizard.catchUp(outcome.overtaken.now, outcome.overtaken.merged);
    if (outcome.done) goOn(leave);
  });
  useHoldBack(isBusy);
  useEffect(() => onSending(isBusy), [isBusy, onSending]);

  const hasChildren = access.selectedChildId.length > 0;
  const unnamed = unnamedRelations(access);

  function save() {
    setChecked(true);
    // Both checks run before `every` looks at the results. Joined with &&, a bad identity would
    // stop the contact check, and its problems would show only on the next try.
    const areFormsGood = [identity.check(), contact.check()].every(Boolean);
    if (!areFormsGood || unnamed.length || !state.photo) return refuse();
    // Reached with no children only when editing, as canProceed demands a child in the other
    // modes. Taking the last child away therefore asks about removal first, even for a verified
    // guardian, who is otherwise submitted without a question.
    if (!hasChildren) ask('removal');
    else if (isVerified) void submit();
    else ask('notice');
  }

  function proceed() {
    if (mode === 'edit') save();
    // A form that has outlived the app comes back without its PIN.
    else if (mode === 'new' && !state.pin.pin) wizard.goTo(5);
    else ask('notice');
  }

  return {
    identity,
    contact,
    refusals,
    question,
    ask,
    submit,
    proceed,
    canProceed: !isBusy && areAllRelated(access) && (mode === 'edit' || hasChildren),
    /** Said from the first "Save" on. */
    unnamed: isChecked ? unnamed : [],
    isPhotoMissing: isChecked && !state.photo,
  };
}
