/*
 * Draws a child's transfer requests as cards and asks for a confirmation before a transfer form is
 * mailed. `useLoaded` joins the store's drafts with a load for the given child, and `RequestList`
 * hands each draft to the render function below. `transferStep` decides what a press does: a draft
 * with a step opens `TransferSteps`, while one without sets `asked`, which shows the modal.
 * Proceeding runs `send`, which needs both `child` and `asked`, and then either reloads the list
 * or moves on to the first step.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { TOAST_MODE } from '../../../core/constants/kit';
import { showLoader } from '../../../core/errors';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { ModalCard } from '../../../kit/notices/ModalCard';
import { SharedConfig } from '../../../kit/theme';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { createTransferWithdrawalForm, getTransferDrafts } from '../actions/transfers';
import { COMMON_CONSTANTS, transferStep } from '../requests';
import type { TransferDraft } from '../types';
import { dayOf, RequestCard } from './RequestCard';
import { RequestList } from './RequestList';

/**
 * Zero is a real fee and gives "$0"; a missing amount gives an empty text, so the check names null
 * and undefined instead of testing for falsy.
 */
const feeOf = (amount?: number | null) => (amount === undefined || amount === null ? '' : `$${amount}`);

/**
 * Pairs a translation key with its value, in the order in which the card gets them. The two fee
 * rows are spread in just while the status is pending, so a pending draft has six rows and another
 * has four. A missing centre shows as "-", whereas a missing level or program stays empty.
 */
const factsOf = (draft: TransferDraft): [string, string | undefined][] => {
  const item = draft.transferDraftItem;
  return [
    ['transferAndWithdraw.effectiveFrom', dayOf(item?.effectiveDate)],
    ['transferAndWithdraw.requestedCentre', draft.centreByDestinationFkCentre?.label ?? '-'],
    ['transferAndWithdraw.upcomingServiceLevel', item?.level?.label ?? ''],
    ['transferAndWithdraw.programType', item?.program?.label ?? ''],
    ...(draft.status === COMMON_CONSTANTS.STATUS_PENDING
      ? ([
          ['transferAndWithdraw.currentFee', feeOf(item?.child?.currentFee?.amount)],
          ['transferAndWithdraw.newFee', feeOf(draft.estimatedNewEnrolmentFee?.amount)],
        ] as [string, string][])
      : []),
  ];
};

export function TransferList({ child }: { child?: number }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const transfers = useLoaded({
    owner: child ? { child } : undefined,
    held: useAppSelector(state => state.transferDrafts),
    load: async () => (child ? dispatch(getTransferDrafts(child)) : undefined),
    // What the store holds never counts as fresh here, since a draft's status can change outside
    // this screen.
    isFresh: () => false,
  });
  /** The transfer whose form the parent is about to have sent. */
  const [asked, setAsked] = useState<number>();
  // A ref and not state, because `send` reads it after its awaits: a state value would be the one
  // captured when the press began.
  const isShown = useRef(true);
  useEffect(() => {
    // Set again on each run of the effect: if React cleans up and reruns it on the same component,
    // the ref would otherwise stay false and `send` would never move on.
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  // `more` is spread last, so it can add parameters such as a toast and would win over the ones
  // before it.
  const open = (draftID: number, stepCount: number, more?: object) =>
    navigation.navigate('TransferSteps', { draftID, stepCount, showTabBar: false, ...more });

  // The loader is taken down before the result is looked at, so it is gone on each of the paths
  // that follow. A refused send reloads the list, as the draft may no longer be what the card
  // shows.
  const [send, isSending] = useOnce(async () => {
    if (!child || !asked) return;
    dispatch(showLoader(true));
    const isSent = await dispatch(createTransferWithdrawalForm([child], asked));
    dispatch(showLoader(false));
    // It may have been cancelled.
    if (!isSent) void transfers.reload();
    // Who went on meanwhile, to another child too, isn't pulled back.
    if (!isSent || !isShown.current || !navigation.isFocused()) return;
    // Reached just when the form was sent and this screen still has the focus. Step 1 is given
    // outright, as the draft in the list was loaded before the sending and had no step then.
    const desc = t('transferAndWithdraw.emailVerificationToastMsg');
    open(asked, 1, { toastParam: { toastMode: TOAST_MODE.SUCCESS_TOAST, desc } });
  });

  return (
    <>
      <RequestList
        requests={transfers}
        none={t('transferAndWithdraw.noTransferRequestYet')}
        timeOf={({ createdAt }) => createdAt ?? undefined}
      >
        {draft => {
          // Worked out once per card, so that what the card is told and what its press does rest
          // on the same answer.
          const next = transferStep(draft);
          return (
            <RequestCard
              key={draft.ID}
              draft={draft}
              facts={factsOf(draft)}
              next={next}
              disabled={isSending}
              onPress={() => {
                // A step of 1 or 2 opens the page directly. Without one the press only records the
                // ID, and nothing is sent until the modal is confirmed.
                if (next?.step) open(draft.ID, next.step);
                else setAsked(draft.ID);
              }}
            />
          );
        }}
      </RequestList>
      <ModalCard
        modalVisible={!!asked}
        modalBackground
        hasBorderRadius
        title="Send Transfer Form to Email"
        desc={t('transferAndWithdraw.transferEmailModalCopy')}
        cancelButton={t('common.cancel')}
        cancelButtonColor={SharedConfig.Colors.primaryTextColor}
        confirmButton={t('common.proceed')}
        primaryClick={send}
        handleModal={() => setAsked(undefined)}
      />
    </>
  );
}
