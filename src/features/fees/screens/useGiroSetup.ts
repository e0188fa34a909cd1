import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { TOAST_MODE } from '../../../core/constants/kit';
import { findChild, getChildName } from '../../../core/children';
import { showCustomAlert, showErrorMessage } from '../../../core/errors';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { useBriefly } from '../../../kit/base/useBriefly';
import { useOnce } from '../../../kit/base/useOnce';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { fetchUserDetails } from '../../auth/actions/userDetails';
import { cardKey, isApplying, offeredAccounts, tapCard, type Cards, type OfferedAccount } from '../accounts';
import { bankAccountsOf, findBankBicCode } from '../actions/bankAccounts';
import { addGiro, getAccountListing, giroSiblingSelectionAction } from '../actions/giro';
import type { BankAccount, BankAccountListing } from '../types';
import type { ToastContent } from './Toast';
import { useBankAccounts } from './useBankAccounts';

/** The road by the bank's own page, from the press on its tile. */
interface Online {
  isCDA: boolean;
  isSibling: boolean;
  /** The accounts that the bank names, once the parent has let it. */
  listing?: 'loading' | 'failed' | BankAccountListing[];
  chosen?: OfferedAccount;
}

interface OwnerQuestion {
  isOnline: boolean;
  isSibling: boolean;
}

/** What one child's GIRO page holds. */
export function useGiroSetup(child: number | undefined) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const params = useParams<'GiroSetup'>();
  const accounts = useBankAccounts(child);
  const banks = useAppSelector(state => state.payment.bankBicCodeList);
  const parent = useAppSelector(state => state.userDetails.data?.me?.ID);
  const relation = useAppSelector(state => state.childList).find(each => each.child.ID === child);
  const childName = relation ? getChildName(relation) : '';

  const [cards, setCards] = useState<Cards>({ open: [] });
  const [online, setOnline] = useState<Online>();
  const [question, setQuestion] = useState<OwnerQuestion>();
  const [form, setForm] = useState<number>();
  const [toast, showToast] = useBriefly<ToastContent>();

  useEffect(() => void (child && dispatch(findBankBicCode())), [child, dispatch]);

  const { ocbcResult, isCDA: isCDAAllowed = true } = params;
  const isBack = !!child && !!ocbcResult;
  const [wasBack, setWasBack] = useState(false);
  if (isBack !== wasBack) setWasBack(isBack);
  if (isBack && !wasBack) {
    const isSibling = online?.isCDA === isCDAAllowed && online.isSibling;
    setOnline({ isCDA: isCDAAllowed, isSibling, listing: 'loading' });
  }
  // Once a visit to the bank: its accounts are not to be offered again after the next, broken off one.
  useEffect(() => {
    if (isBack) navigation.setParams({ ocbcResult: false });
  }, [isBack, navigation]);

  useEffect(() => {
    if (online?.listing !== 'loading') return;
    // What comes after the parent has begun something else was asked for another account.
    let isOver = false;
    void dispatch(getAccountListing(online.isCDA)).then(listing => {
      if (isOver) return;
      if (!listing || listing.length) return setOnline({ ...online, listing: listing ?? 'failed' });
      setOnline(undefined);
      showToast({ desc: t('giro.noOCBCAccountMsg'), toastMode: TOAST_MODE.WARNING_TOAST });
    });
    return () => {
      isOver = true;
    };
  }, [online, dispatch, showToast]);

  /** Whether an answer that took its time still finds the parent here, with the same child in view. */
  const isHere = () => navigation.isFocused() && dispatch((_, getState) => activeChild(getState())) === child;

  const certificateOf = (id: number | undefined) =>
    dispatch((_, getState) => findChild(id, getState().childList))?.child.birthCertificate ?? '';

  /** An application on paper, or whose CDA it is before the bank is asked. */
  const openForm = async (isCDA: boolean, isSibling = false, bank?: 'ocbc') => {
    // The phone doesn't keep it from one start to the next, and the child's own CDA can't be applied for without.
    if (isCDA && !isSibling && !certificateOf(child)) {
      const reply = await dispatch(fetchUserDetails(false));
      if (!reply || !('data' in reply)) return;
    }
    if (!isHere()) return;
    navigation.navigate('GiroOtherBank', {
      isCDA,
      childType: isSibling ? 'sibling' : 'child',
      childName,
      childBC: certificateOf(child),
      // What isn't said stays as it was in a page that is open already.
      bank: bank ?? '',
    });
  };

  const [answerQuestion] = useOnce(async () => {
    if (!question || !child) return;
    const { isOnline, isSibling } = question;
    setQuestion(undefined);
    if (!isOnline) {
      setCards({ active: cards.active, open: [] });
      return openForm(true, isSibling);
    }
    const visit = { isCDA: true, isSibling };
    setOnline(visit);
    await dispatch(giroSiblingSelectionAction({ IDChild: child, IsSiblingCda: isSibling }));
    if (!isHere()) return;
    // A card may have been tapped meanwhile.
    setOnline(visit);
    if (isSibling) void openForm(true, true, 'ocbc');
    else navigation.navigate('OCBCGiroWebview', { isCDA: true });
  });

  const [submit, isSubmitting] = useOnce(async () => {
    if (!child || !parent || !online?.chosen) return;
    const { isCDA, isSibling, chosen } = online;
    const { account } = chosen;
    const before = await dispatch(bankAccountsOf(child));
    if (!before) return;
    if (isApplying(before, isCDA)) {
      dispatch(showErrorMessage(true, t('giro.applicationPending')));
      return setOnline(undefined);
    }
    const status = await dispatch(addGiro({ child, parent, account, isCDA, isSibling }, before));
    // Nobody could say what became of it.
    if (status === undefined) return;
    setOnline(undefined);
    setCards({ active: isCDA, open: [] });
    if (isHere()) navigation.navigate('GiroStatus', { status, isCDA });
  });

  return {
    child,
    accounts,
    cards,
    refresh() {
      setCards({ ...cards, open: [] });
      void accounts.reload();
      void dispatch(findBankBicCode());
    },
    tapCard(isCDA: boolean, account?: BankAccount) {
      setCards(tapCard(cards, isCDA, cardKey(isCDA, account)));
      setOnline(undefined);
    },

    changeAccount: (isCDA: boolean) =>
      void dispatch(
        showCustomAlert(true, {
          title: t('giro.changeGiroSetup'),
          desc: t('giro.changingTheGiroSetup'),
          primaryButtonText: t('common.confirm'),
          primaryButtonCallback: () => setCards(before => ({ ...before, changing: isCDA })),
          cancelButtonText: t('common.cancel'),
        }),
      ),
    resubmit: (isCDA: boolean) => setCards({ ...cards, changing: isCDA }),

    isOnline: !!online,
    pressBank(isCDA: boolean) {
      setOnline({ isCDA, isSibling: false });
      if (isCDA) setQuestion({ isOnline: true, isSibling: false });
      else navigation.navigate('OCBCGiroWebview', { isCDA });
    },
    pressOtherBanks(isCDA: boolean) {
      if (isCDA) return setQuestion({ isOnline: false, isSibling: false });
      setCards({ active: cards.active, open: [] });
      void openForm(false);
    },
    /** The accounts to choose from, in the group for which the bank was asked. */
    offered(isCDA: boolean) {
      const listing = online?.isCDA === isCDA ? online.listing : undefined;
      return Array.isArray(listing) ? offeredAccounts(listing, banks) : listing;
    },
    askAgain: () => setOnline(before => before && { ...before, listing: 'loading' }),
    chosen: online?.chosen,
    choose: (chosen: OfferedAccount) => setOnline(before => before && { ...before, chosen }),
    submit,
    isSubmitting,

    childName,
    question,
    setSibling: (isSibling: boolean) => setQuestion(before => before && { ...before, isSibling }),
    answerQuestion,
    cancelQuestion() {
      setQuestion(undefined);
      setOnline(undefined);
    },

    /** The account whose form is on offer. */
    form,
    setForm,
    toast,
  };
}

export type GiroPage = ReturnType<typeof useGiroSetup>;
