/*
 * Holds what a parent enters for a withdrawal's refund, checks it and sends it. Typed entries and
 * the chosen reason live in kept state, while the needed forms are derived from the draft and
 * accounts that `WithdrawSteps` loaded. The order is `next`, which refuses duplicate account
 * numbers and otherwise opens the confirmation, and then `submit`, which sends, refreshes and
 * moves the route to step 2. `progress` is shared by successive submits, and the lists of banks
 * and reasons are loaded anew when a submit fails.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { TOAST_MODE } from '../../../core/constants/kit';
import { showErrorMessage, showLoader } from '../../../core/errors';
import { getSchoolId } from '../../../core/storage';
import type { ConfigCode, Thunk } from '../../../core/types';
import { useBegun } from '../../../frame/useChildOfOpening';
import { useHoldBack } from '../../../frame/useHoldBack';
import { useKeptState } from '../../../frame/useKeptState';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { isTaken } from '../../fees/accounts';
import { submitWithdrawal, type Progress } from '../actions/submitWithdrawal';
import { findAllBanks, getConfigByCategory, REASONS } from '../actions/withdrawals';
import {
  canGoOn,
  changeCda,
  formsFor,
  noEntries,
  numbersGiven,
  offeredReasons,
  type CdaEntries,
  withBanks,
  type NonCdaEntries,
} from '../refund';
import { COMMON_CONSTANTS } from '../requests';
import type { WithdrawalPage } from './WithdrawSteps';

/**
 * The banks are started without waiting, so the promise settles with the reasons alone. The
 * school's ID has to be read first, because the reasons are asked for by school.
 */
const loadChoices: Thunk<Promise<void>> = async dispatch => {
  void dispatch(findAllBanks());
  await dispatch(getConfigByCategory(REASONS, { fkSchool: await getSchoolId() }));
};

/** What a parent enters for a withdrawal, until the form is sent. */
export function useRefundStep({ child, draft, accounts, refresh }: WithdrawalPage) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const reasons = useAppSelector(state => state.fetchCategory[REASONS]);
  const banks = useAppSelector(state => state.allBanks.data) ?? [];
  const user = useAppSelector(state => state.userDetails.data?.me?.ID);
  const [chosen, setReason] = useKeptState<ConfigCode | undefined>('reason', undefined);
  const [typed, setEntries] = useKeptState('entries', noEntries);
  // `noEntries` is compared by identity: as soon as a change has put a new object in its place,
  // the form counts as begun, even if the text was deleted again.
  useBegun(!!chosen || typed !== noEntries);
  // Derived on each drawing, so entries typed before the banks arrived are combined with them once
  // they do, and the kept state remains as typed.
  const entries = withBanks(typed, banks);
  const [isDeclared, setDeclared] = useState(false);
  const [isAsking, setAsking] = useState(false);
  // The same object goes into each `submitWithdrawal`, so what one attempt notes in it is there
  // for the next. Being a ref, it causes no redraw.
  const progress = useRef<Progress>({});

  useEffect(() => {
    if (child) void dispatch(loadChoices);
  }, [child, dispatch]);

  const given = draft?.withdrawalDraftItem?.codeByParentReason;
  // A reason without an ID doesn't count as saved, as the ID is what a submission carries.
  const saved = given?.ID ? given : undefined;
  const isReasonLocked = !!draft?.reasonUpdated || draft?.status === COMMON_CONSTANTS.STATUS_CANCELLED;
  // Unlocked, the parent's new choice wins: saved A and chosen B give B. Locked, the saved one
  // wins and the same pair gives A; the choice shows then only if nothing was saved.
  const reason = isReasonLocked ? (saved ?? chosen) : (chosen ?? saved);
  // Stays undefined until both draft and accounts are there, and `next`, `submit` and `canGoOn`
  // all stop on that.
  const forms = draft && accounts && formsFor(draft, accounts);

  const next = () => {
    if (!forms || !accounts) return;
    const numbers = numbersGiven(forms, entries);
    // Entries without a `BankAccount` drop out here, so the comparison below meets real accounts
    // only.
    const held = accounts.flatMap(({ BankAccount }) => BankAccount ?? []);
    // Two checks in one: numbers repeated within the form, and numbers that the child's accounts
    // already hold. Two equal entries make a set of size 1 against a length of 2, which counts as
    // a duplicate before any held account is looked at.
    const isDuplicate = new Set(numbers).size < numbers.length || numbers.some(each => isTaken(held, each));
    if (isDuplicate) dispatch(showErrorMessage(true, t('giro.duplicateAccount')));
    else setAsking(true);
  };

  const [submit, isSending] = useOnce(async () => {
    if (!child || !draft || !forms) return;
    // Tested before the loader goes up, since this return lies outside the `try` and nothing would
    // take it down.
    if (!user) return void dispatch(showErrorMessage(true, t('error.defaultError')));
    dispatch(showLoader(true));
    try {
      // A locked reason is left out of the submission, so it isn't sent as if the parent had just
      // chosen it.
      const submission = {
        draft,
        child,
        user,
        forms,
        entries,
        reason: isReasonLocked ? undefined : reason?.ID,
      };
      const isSent = await dispatch(submitWithdrawal(submission, progress.current));
      // Runs after a failure too, as part of the work may have been done by then and the page
      // should show what now exists.
      await refresh();
      // A bank may have been taken out.
      if (!isSent) return void dispatch(loadChoices);
      const desc = t('transferAndWithdraw.withdrawalStep1SnackMsg');
      // Changes the parameters of the current route instead of opening another: `WithdrawSteps`
      // reads `stepCount` 2 and swaps this form for the signing step.
      navigation.setParams({ stepCount: 2, toastParam: { toastMode: TOAST_MODE.SUCCESS_TOAST, desc } });
    } finally {
      // In `finally`, so the loader also goes away after an early return or a thrown error.
      dispatch(showLoader(false));
    }
  });
  useHoldBack(isSending);

  return {
    forms,
    banks,
    reasons: offeredReasons(reasons),
    reason,
    setReason,
    isReasonLocked,
    entries,
    // Merges into the latest state through the updater, so two changes made before a redraw both
    // survive, and the CDA entries stay untouched.
    changeNonCda: (change: Partial<NonCdaEntries>) =>
      setEntries(before => ({ ...before, nonCda: { ...before.nonCda, ...change } })),
    changeCda: (change: Partial<CdaEntries>) => setEntries(before => changeCda(before, change)),
    isDeclared,
    setDeclared,
    canGoOn:
      !!forms && canGoOn(forms, { entries, hasReason: !!reason || !!draft?.reasonUpdated, isDeclared }),
    next,
    isAsking,
    setAsking,
    submit,
    /** Whether leaving would lose something. */
    hasWork: () => !!forms && (forms.nonCda || forms.cda || forms.papers.length > 0),
    loadChoices: () => dispatch(loadChoices),
    // Starts both loads without waiting for either, so a caller can't tell from its return when
    // they are done.
    reload() {
      void dispatch(loadChoices);
      void refresh();
    },
  };
}

export type RefundForm = ReturnType<typeof useRefundStep>;
