/*
 * Draws a child's withdrawal requests as cards, each of which opens `WithdrawSteps`. The store's
 * drafts and a load for the given child meet in `useLoaded`, and `RequestList` calls the render
 * function for each draft. Unlike the transfer list it has no modal: a press navigates whether or
 * not a step is known.
 */
import { useNavigation } from '@react-navigation/native';
import { t } from '../../../i18n/t';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { findAllWithdrawalDrafts } from '../actions/withdrawals';
import { withdrawalStep } from '../requests';
import { dayOf, RequestCard } from './RequestCard';
import { RequestList } from './RequestList';

export function WithdrawalList({ child }: { child?: number }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // Without a child there is no owner, and `load` resolves to undefined without a request.
  const withdrawals = useLoaded({
    owner: child ? { child } : undefined,
    held: useAppSelector(state => state.withdrawDrafts),
    load: async () => (child ? dispatch(findAllWithdrawalDrafts(child)) : undefined),
    // Held drafts never count as fresh, so a status changed elsewhere isn't hidden behind an old
    // list.
    isFresh: () => false,
  });
  return (
    <RequestList
      requests={withdrawals}
      none={t('transferAndWithdraw.noWithdrawalRequestYet')}
      timeOf={draft => draft.withdrawalDraftItem?.createdAt ?? undefined}
    >
      {draft => {
        // Dates and centre sit on the item and not on the draft. The item can be missing, so each
        // fact falls back: notification and centre to "-".
        const item = draft.withdrawalDraftItem;
        // Also passed on as `stepCount`. When it is undefined, `WithdrawSteps` works the step out
        // from the draft it loads.
        const next = withdrawalStep(draft);
        return (
          <RequestCard
            key={draft.ID}
            draft={draft}
            facts={[
              ['transferAndWithdraw.dateOfNotification', dayOf(item?.submissionDate) || '-'],
              ['transferAndWithdraw.withdrawalDate', dayOf(item?.effectiveDate)],
              ['transferAndWithdraw.centre', item?.centre?.label ?? '-'],
            ]}
            next={next}
            onPress={() =>
              navigation.navigate('WithdrawSteps', {
                draftID: draft.ID,
                stepCount: next?.step,
                showTabBar: false,
              })
            }
          />
        );
      }}
    </RequestList>
  );
}
