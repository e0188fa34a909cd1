/*
 * Takes a parent through one withdrawal: first the refund details, then the signing of the form.
 * `useWithdrawal` loads the draft and the child's bank accounts side by side and folds both into
 * one page object, which `RefundStep` receives whole. The component derives the step from the
 * draft and the route, and remembers the last known one so that a reload doesn't throw the parent
 * out of a half-filled form. A withdrawal that is signed or has no step left leads back to the
 * withdrawal tab of the lists.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { StackNavigation } from '../../../core/routes';
import { readId } from '../../../core/text';
import { useAllowedChild } from '../../../frame/useAllowedChild';
import { useChildOfOpening } from '../../../frame/useChildOfOpening';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { goBack } from '../../../kit/NavigationUtils';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { fetchBankAccountInfoByChild, findAllWithdrawalDraftsByID } from '../actions/withdrawals';
import { isFormOut, isSigned, withdrawalStep } from '../requests';
import { RefundStep } from './RefundStep';
import { RequestPage } from './RequestPage';
import { SigningStep } from './SigningStep';

const LISTS = 'TabSwitcherComponent';

/** One withdrawal, its accounts, and how far both are known. */
function useWithdrawal() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<StackNavigation>();
  const { draftID } = useParams<'WithdrawSteps'>();
  const child = useChildOfOpening(useAllowedChild('WithdrawSteps:view'), LISTS);
  const id = readId(draftID);

  // Owned by child and draft together, whereas the accounts below belong to the child alone and
  // can serve any of its withdrawals.
  const drafts = useLoaded({
    owner: child && id ? { child, draft: id } : undefined,
    held: useAppSelector(state => state.withdrawDraftsByID),
    async load() {
      // The signed check runs on the fresh answer, not on what the store held before. It needs the
      // focus as well, so an answer that comes late doesn't navigate while another screen is in
      // front.
      const found = child && id ? await dispatch(findAllWithdrawalDraftsByID(child, id)) : undefined;
      // Nothing is left to do here.
      if (isSigned(found?.data?.[0]) && navigation.isFocused())
        navigation.popTo(LISTS, { withdrawalTab: true }, { merge: true });
      return found;
    },
  });
  const accounts = useLoaded({
    owner: child && id ? { child } : undefined,
    held: useAppSelector(state => state.bankAccountInfoByChild),
    load: async () => (child ? dispatch(fetchBankAccountInfoByChild(child)) : undefined),
  });
  // Undefined until the wanted draft is held; the component below relies on that to tell "not
  // known yet" from "nothing left to do".
  const draft = drafts.data?.find(({ ID }) => ID === id);
  // One pending load is enough to count as loading. Without an ID there is nothing to wait for, so
  // the state is failed at once.
  const isLoading = !!id && [drafts.state, accounts.state].includes('loading');
  return {
    child,
    draft,
    accounts: accounts.data,
    /** While something is missing. */
    state: isLoading ? ('loading' as const) : ('failed' as const),
    isReloading: drafts.isReloading || accounts.isReloading,
    // Both reloads start together, and the promise settles after both, which lets `useRefundStep`
    // wait for current data after sending.
    refresh: async () => void (await Promise.all([drafts.reload(), accounts.reload()])),
  };
}

/**
 * Derived from the hook, so a field added to or taken from its result reaches `useRefundStep`
 * without a second declaration.
 */
export type WithdrawalPage = ReturnType<typeof useWithdrawal>;

/** What a parent gives for a child's withdrawal, and then who has to sign it. */
export default function WithdrawSteps() {
  const navigation = useNavigation<StackNavigation>();
  const { stepCount } = useParams<'WithdrawSteps'>();
  const page = useWithdrawal();
  const { draft, state, isReloading, refresh } = page;
  // A link names no step, and the other parent may have had the form sent. While the draft loads again, the form stays.
  const [held, hold] = useState(stepCount);
  // A loaded draft decides, even if it has no step; without a draft the last known step stands.
  // With `held` at 1, a reload that empties the draft still gives 1, so the form stays mounted.
  const known = draft ? withdrawalStep(draft)?.step : held;
  // Sets state while drawing, which React answers by drawing this component again at once. The
  // comparison is what ends that: on the second pass both values are equal.
  if (known !== held) hold(known);
  // A form that is out means signing, whatever the draft's own step says. The route's 2 counts
  // too: `useRefundStep` sets it after sending, so the page moves on even if the draft still
  // yields 1.
  const step = isFormOut(draft) || stepCount === 2 ? 2 : known;
  // Asks for a draft, so a page that has merely not loaded yet isn't taken for a finished one.
  const isOver = !!draft && !step;
  useEffect(() => {
    if (isOver) navigation.popTo(LISTS, { withdrawalTab: true }, { merge: true });
  }, [isOver, navigation]);

  // Comes after the hooks, whose order has to be the same on each drawing. `RefundStep` stands in
  // for the whole page, frame included.
  if (step === 1) return <RefundStep page={page} />;
  return (
    <RequestPage
      title={t('transferAndWithdraw.withdrawRequest')}
      onBack={() => goBack(navigation)}
      step={step}
      stepTitle="Sign Withdrawal Form"
      isReloading={isReloading}
      onRefresh={refresh}
    >
      {draft && step ? (
        <SigningStep isUrgent draft={draft} outlook={t('transferAndWithdraw.formSignCompletionCopy')} />
      ) : (
        <EmptyList state={state} onRetry={refresh} />
      )}
    </RequestPage>
  );
}
