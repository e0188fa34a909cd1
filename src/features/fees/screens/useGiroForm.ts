import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { AppConstants } from '../../../core/constants/app';
import { showErrorMessage, showLoader } from '../../../core/errors';
import { useHoldBack } from '../../../frame/useHoldBack';
import { useAllowedChild } from '../../../frame/useAllowedChild';
import { useBegun, useChildOfOpening } from '../../../frame/useChildOfOpening';
import { useKeptState } from '../../../frame/useKeptState';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useRefusals } from '../../../kit/forms/useFirstMessage';
import type { AttachedFile } from '../../../kit/upload/attachedFile';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { isApplying, isTaken } from '../accounts';
import { bankAccountsOf, findBankBicCode } from '../actions/bankAccounts';
import { findNewAccount, saveGiroOffline, saveGiroSiblingDetails, wantedOf } from '../actions/giro';
import {
  fileSiblingCertificate,
  getSiblingBirthCertificateTempUploadURL,
  uploadDocument,
} from '../actions/uploads';
import {
  applicationOf,
  isFilledIn,
  messagesFor,
  noEntries,
  type Entries,
  type FormKind,
} from '../giroEntries';
import type { BankAccount } from '../types';
import { useCertificate } from './useCertificate';

/** The application that was sent last: a next try goes on from there, as long as the same is sent. */
interface Sent {
  content: string;
  /** None while nobody could say whether it was saved; `before` are the accounts without it. */
  account?: number;
  before: BankAccount[];
}

export function useGiroForm() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const params = useParams<'GiroOtherBank'>();
  const { isCDA = false, childType = 'child', childName = '', childBC = '', bank } = params;
  const isOnline = bank === 'ocbc';
  const kind: FormKind = { isCDA, isSibling: isOnline || childType === 'sibling', isOnline };
  const child = useChildOfOpening(useAllowedChild('GiroOtherBank:view'), 'GiroSetup');
  const banks = useAppSelector(state => state.payment.bankBicCodeList);
  const [typed, setEntries] = useKeptState<Entries>('entries', noEntries);
  // A bank that isn't offered any more is no choice.
  const bankNow = banks.length ? banks.find(({ ID }) => ID === typed.bank?.ID) : typed.bank;
  const entries = { ...typed, bank: bankNow };
  const certificate = useCertificate();
  useBegun(typed !== noEntries || !!certificate.file);
  const [showsMessages, setShowsMessages] = useState(false);
  const [refusals, refuse] = useRefusals();
  const [hasAgreed, setAgreed] = useState(false);
  const [isDeclared, setDeclared] = useState(false);
  const [form, setForm] = useState<number>();
  /** What is entered is what was saved. */
  const [isSaved, setIsSaved] = useState(false);
  const sent = useRef<Sent>(undefined);

  useEffect(() => void (child && dispatch(findBankBicCode())), [child, dispatch]);

  const showError = (key = 'error.defaultError') => void dispatch(showErrorMessage(true, t(key)));

  const heldAccounts = () => dispatch((_, getState) => getState().payment.bankAccounts);

  /** The application's account, as far as it is known. What went wrong has been said when there is nothing. */
  async function saveApplication(child: number): Promise<{ ID?: number } | undefined> {
    const application = applicationOf(entries, kind, { name: childName, birthCertificate: childBC });
    const content = JSON.stringify({ ...application, ApplicationDate: '' });
    const earlier = sent.current?.content === content ? sent.current : undefined;
    if (earlier?.account) return { ID: earlier.account };

    const before = await dispatch(bankAccountsOf(child));
    if (!before) return undefined;
    const found = earlier && dispatch(findNewAccount(earlier.before, before, wantedOf(application)));
    if (found) {
      sent.current = { content, account: found.ID, before };
      return found;
    }
    if (isTaken(before, application.BankAccountNumber))
      return showError('giro.duplicateAccount') as undefined;
    // The other parent may have applied since this form was opened.
    if (isApplying(before, isCDA)) return showError('giro.applicationPending') as undefined;
    const saved = await dispatch(saveGiroOffline(child, application, kind.isSibling, before));
    sent.current = { content, account: saved?.ID, before };
    if (!saved) void dispatch(findBankBicCode());
    return saved;
  }

  async function sendApplication(child: number, certificate?: AttachedFile) {
    const saved = await saveApplication(child);
    if (!saved) return;
    setIsSaved(true);
    const account = saved.ID;
    // Its card has the form, and asks for the certificate.
    if (!account) return finish();
    // The parent can try again here, or later from the account's card.
    if (certificate && !(await dispatch(fileSiblingCertificate(child, account, certificate))))
      return showError();
    setForm(account);
    void dispatch(bankAccountsOf(child));
  }

  /** The bank's page comes next, and asks for the rest. */
  async function sendSibling(child: number, certificate: AttachedFile) {
    const stored = await dispatch(
      uploadDocument(getSiblingBirthCertificateTempUploadURL, { IDChild: child }, certificate),
    );
    const sibling = stored && {
      FullName: entries.siblingName,
      BirthCertificateNo: entries.siblingBC,
      BirthCertificateUrl: stored.Key,
    };
    if (!sibling || !(await dispatch(saveGiroSiblingDetails({ IDChild: child, sibling }))))
      return showError();
    if (navigation.isFocused()) navigation.navigate('OCBCGiroWebview', { isCDA });
  }

  function finish() {
    // The form may have come after the parent had left.
    if (!navigation.isFocused()) return;
    const account = sent.current?.account;
    // The list may not have come yet, or not know the account.
    const status = heldAccounts().find(({ ID }) => ID === account)?.status;
    navigation.navigate('GiroStatus', { status: status ?? AppConstants.PENDING, isCDA });
  }

  const [submit, isSending] = useOnce(async () => {
    const file = kind.isSibling ? certificate.checked() : undefined;
    if ((kind.isSibling && !file) || !isFilledIn(entries, kind)) {
      setShowsMessages(true);
      refuse();
      if (isTaken(heldAccounts(), entries.accountNo)) showError('giro.duplicateAccount');
      return;
    }
    if (!child) return;
    dispatch(showLoader(true));
    try {
      if (kind.isOnline) await sendSibling(child, file!);
      else await sendApplication(child, file);
    } finally {
      dispatch(showLoader(false));
    }
  });
  useHoldBack(isSending);

  return {
    kind,
    child,
    childName,
    childBC,
    banks: banks.filter(({ isCdaSupported }) => !isCDA || isCdaSupported),
    loadBanks: () => dispatch(findBankBicCode()),
    entries,
    change(changes: Partial<Entries>) {
      setEntries(before => ({ ...before, ...changes }));
      setIsSaved(false);
      setShowsMessages(true);
    },
    messages: showsMessages ? messagesFor(entries, kind) : {},
    certificate,
    hasAgreed,
    setAgreed,
    isDeclared,
    setDeclared,
    canSubmit: (kind.isOnline || hasAgreed) && (!kind.isSibling || isDeclared),
    refusals,
    submit,
    isSending,
    isSaved,
    cancel: () => navigation.goBack(),

    /** The saved application whose form is on offer. */
    form,
    closeForm: () => setForm(undefined),
    finish,
  };
}

export type GiroFormPage = ReturnType<typeof useGiroForm>;
