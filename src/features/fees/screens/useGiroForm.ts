import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { AppConstants } from '../../../core/constants/app';
import { showErrorMessage } from '../../../core/errors';
import { useHoldBack } from '../../../frame/useHoldBack';
import { useChildOfOpening } from '../../../frame/useChildOfOpening';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useRefusals } from '../../../kit/forms/useFirstMessage';
import { isTooLarge, type AttachedFile } from '../../../kit/upload/attachedFile';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { isTaken } from '../accounts';
import { findBankBicCode, getBankAccountsByFkChild } from '../actions/bankAccounts';
import { saveGiroOffline, saveGiroSiblingDetails } from '../actions/giro';
import { documentTypeOf, saveDocument, SIBLING_CERTIFICATE, uploadDocument } from '../actions/uploads';
import {
  applicationOf,
  isFilledIn,
  messagesFor,
  noEntries,
  type Entries,
  type FormKind,
} from '../giroEntries';

/** What is stored of this form already: a next try goes on from there, as long as the same is sent. */
interface Saved {
  application?: { content: string; account: number };
  certificate?: { uri: string; account: number };
}

export function useGiroForm() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const params = useParams<'GiroOtherBank'>();
  const { isCDA = false, childType = 'child', childName = '', childBC = '', bank } = params;
  const isOnline = bank === 'ocbc';
  const kind: FormKind = { isCDA, isSibling: isOnline || childType === 'sibling', isOnline };
  const child = useChildOfOpening('GiroOtherBank:view', 'GiroSetup');
  const banks = useAppSelector(state => state.payment.bankBicCodeList);
  const [entries, setEntries] = useState<Entries>(noEntries);
  const [file, setFile] = useState<AttachedFile>();
  const [fileMessage, setFileMessage] = useState('');
  const [showsMessages, setShowsMessages] = useState(false);
  const [refusals, refuse] = useRefusals();
  const [hasAgreed, setAgreed] = useState(false);
  const [isDeclared, setDeclared] = useState(false);
  const [form, setForm] = useState<number>();
  /** What is entered is what was saved. */
  const [isSaved, setIsSaved] = useState(false);
  const saved = useRef<Saved>({});

  useEffect(() => void (child && dispatch(findBankBicCode())), [child, dispatch]);

  const showError = (key = 'error.defaultError') => void dispatch(showErrorMessage(true, t(key)));

  const heldAccounts = () => dispatch((_, getState) => getState().payment.bankAccounts);

  function checkFile(): boolean {
    const message = !file ? t('common.required') : isTooLarge(file) ? t('giro.fiveMBlimitErr') : '';
    setFileMessage(message);
    return !message;
  }

  /** The `ID` of the application's account. What went wrong has been said when there is none. */
  async function saveApplication(child: number): Promise<number | undefined> {
    const application = applicationOf(entries, kind, { name: childName, birthCertificate: childBC });
    const content = JSON.stringify({ ...application, ApplicationDate: '' });
    const earlier = saved.current.application;
    if (earlier?.content === content) return earlier.account;

    const before = await dispatch(getBankAccountsByFkChild(child));
    if (!before) return undefined;
    if (isTaken(before, application.BankAccountNumber))
      return showError('giro.duplicateAccount') as undefined;
    const account = await dispatch(saveGiroOffline(child, application, kind.isSibling, before));
    if (account) saved.current.application = { content, account };
    return account;
  }

  /** Files the sibling's certificate with the application's account. */
  async function saveCertificate(
    child: number,
    account: number,
    certificate: AttachedFile,
  ): Promise<boolean> {
    const earlier = saved.current.certificate;
    if (earlier?.account === account && earlier.uri === certificate.fileUri) return true;
    const place = { IDBankAccount: account, IDChild: child };
    const stored = await dispatch(uploadDocument('getSiblingBirthCertificateUploadURL', place, certificate));
    if (!stored) return false;
    // The answer to a saved application doesn't name its document types.
    const accounts = await dispatch(getBankAccountsByFkChild(child));
    const type = documentTypeOf(
      accounts?.find(({ ID }) => ID === account),
      SIBLING_CERTIFICATE,
    );
    if (!type?.ID) return false;
    const document = { DocumentTypeID: type.ID, Key: stored.Key, Filename: certificate.fileName };
    if (!(await dispatch(saveDocument(child, document)))) return false;
    saved.current.certificate = { uri: certificate.fileUri, account };
    return true;
  }

  async function sendApplication(child: number) {
    const account = await saveApplication(child);
    if (!account) return;
    if (kind.isSibling && file && !(await saveCertificate(child, account, file))) return showError();
    setForm(account);
    setIsSaved(true);
    void dispatch(getBankAccountsByFkChild(child));
  }

  /** The bank's page comes next, and asks for the rest. */
  async function sendSibling(child: number, certificate: AttachedFile) {
    const stored = await dispatch(
      uploadDocument('getSiblingBirthCertificateTempUploadURL', { IDChild: child }, certificate),
    );
    const sibling = stored && {
      FullName: entries.siblingName,
      BirthCertificateNo: entries.siblingBC,
      BirthCertificateUrl: stored.Key,
    };
    if (!sibling || !(await dispatch(saveGiroSiblingDetails(child, sibling)))) return showError();
    if (navigation.isFocused()) navigation.navigate('OCBCGiroWebview', { isCDA });
  }

  const [submit, isSending] = useOnce(async () => {
    const hasFile = !kind.isSibling || checkFile();
    if (!hasFile || !isFilledIn(entries, kind)) {
      setShowsMessages(true);
      refuse();
      if (isTaken(heldAccounts(), entries.accountNo)) showError('giro.duplicateAccount');
      return;
    }
    if (!child) return;
    if (kind.isOnline) await sendSibling(child, file!);
    else await sendApplication(child);
  });
  useHoldBack(isSending);

  return {
    kind,
    child,
    childName,
    childBC,
    banks: banks.filter(({ isCdaSupported }) => !isCDA || isCdaSupported),
    entries,
    change(changes: Partial<Entries>) {
      setEntries(before => ({ ...before, ...changes }));
      setIsSaved(false);
      setShowsMessages(true);
    },
    messages: showsMessages ? messagesFor(entries, kind) : {},
    file,
    setFile,
    fileMessage,
    clearFileMessage: () => setFileMessage(''),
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
    finish() {
      // The form may have come after the parent had left.
      if (!navigation.isFocused()) return;
      const account = saved.current.application?.account;
      // The list may not have come yet, or not know the account.
      const status = heldAccounts().find(({ ID }) => ID === account)?.status;
      navigation.navigate('GiroStatus', { status: status ?? AppConstants.PENDING, isCDA });
    },
  };
}

export type GiroFormPage = ReturnType<typeof useGiroForm>;
