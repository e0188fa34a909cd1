import { showErrorMessage } from '../../../core/errors';
import { followSession } from '../../../core/session';
import { getSchoolId } from '../../../core/storage';
import type { Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { documentTypeOf, isFiled, isSameNumber } from '../../fees/accounts';
import {
  getCdaAccountStatementUploadURL,
  getCdaAccountStatementUploadURLV2,
  getSiblingBirthCertificateUploadURL,
  getSiblingBirthCertificateUploadURLV2,
  getUploadTarget,
  saveDocument,
  uploadDocument,
  type AccountUploadURL,
  type ChildUploadURL,
} from '../../fees/actions/uploads';
import {
  accountInUse,
  depositOf,
  lackedPapers,
  newAccounts,
  PAPERS,
  type Entries,
  type Forms,
  type PaperName,
} from '../refund';
import { isFormOut, withdrawalStep } from '../requests';
import type { BankAccountInfo, RefundAccount, WithdrawalDraft } from '../types';
import {
  createBankAccount,
  createWithdrawalForm,
  fetchBankAccountInfoByChild,
  findAllWithdrawalDraftsByID,
  updateWithdrawalReason,
} from './withdrawals';

/** Where a paper is sent before there is an account, and what is asked for once there is one. */
const places: Record<PaperName, [ofChild: ChildUploadURL, ofAccount: AccountUploadURL]> = {
  statement: [getCdaAccountStatementUploadURLV2, getCdaAccountStatementUploadURL],
  certificate: [getSiblingBirthCertificateUploadURLV2, getSiblingBirthCertificateUploadURL],
};

/** What earlier tries have come to. */
export interface Progress {
  /** The form was asked for: if it has gone out, that was this parent's doing. */
  isFormAsked?: boolean;
}

export interface Submission {
  /** As the parent saw it. */
  draft: WithdrawalDraft;
  child: number;
  user: number;
  /** None when it is saved already. */
  reason?: number;
  /** The forms that the parent has filled in. */
  forms: Forms;
  entries: Entries;
}

/** Whether a request still is as the parent saw it, and nobody has given another reason. */
function isAsSeen({ draft, reason }: Submission, now: WithdrawalDraft | undefined): boolean {
  const given = now?.reasonUpdated && now.withdrawalDraftItem?.codeByParentReason?.ID;
  return (
    withdrawalStep(now)?.step === 1 &&
    depositOf(now) === depositOf(draft) &&
    (!reason || !given || given === reason)
  );
}

const all = async (steps: Promise<boolean>[]) => (await Promise.all(steps)).every(Boolean);

/** Makes the accounts of the forms that don't exist yet, and files the papers that the parent has picked. */
const giveAccounts =
  ({ draft, child, user, forms, entries }: Submission): Thunk<Promise<boolean>> =>
  async dispatch => {
    if (!forms.nonCda && !forms.cda && !forms.papers.length) return true;
    // An earlier try, or the other parent, may have given them meanwhile.
    const before = await dispatch(fetchBankAccountInfoByChild(child));
    if (!before) return false;
    const missing = { ...forms };
    for (const [kind, isCda] of [
      ['nonCda', false],
      ['cda', true],
    ] as const) {
      const held = accountInUse(before, isCda);
      if (!held || !forms[kind]) continue;
      const { number } = entries[kind];
      if (number && !isSameNumber(number, held.payerAccountNumber)) {
        dispatch(showErrorMessage(true, t('transferAndWithdraw.otherAccountGiven')));
        return false;
      }
      missing[kind] = false;
    }

    const { cda } = entries;
    const owner = { ID: child, ...draft.child };
    const fkSchool = Number(await getSchoolId());
    const accounts = newAccounts(missing, entries, { fkUser: user, fkSchool, child: owner });
    const papers = accounts.cdaAccCreate
      ? (Object.keys(PAPERS) as PaperName[]).filter(name => cda[name])
      : lackedPapers(before);
    if (papers.some(name => !cda[name])) {
      dispatch(showErrorMessage(true, t('transferAndWithdraw.changedMeanwhile')));
      return false;
    }
    const store = async (name: PaperName) =>
      !!(await dispatch(uploadDocument(places[name][0], { IDChild: child }, cda[name]!)));
    if (!(await all(papers.map(store)))) return false;
    const isDone = !Object.keys(accounts).length;
    const made = isDone ? {} : await dispatch(createBankAccount(draft.ID, accounts, before));
    if (!made) return false;
    const isNew = ({ ID, isCda, payerAccountNumber }: RefundAccount) =>
      isCda &&
      (made.bankAccounts?.some(account => account.ID === ID) ||
        // The answer may not name it.
        (isSameNumber(payerAccountNumber, cda.number) &&
          !before.some(({ BankAccount }) => BankAccount?.ID === ID)));
    const findAccount = (now: BankAccountInfo[]) =>
      accounts.cdaAccCreate
        ? now.flatMap(({ BankAccount }) => BankAccount ?? []).findLast(isNew)
        : accountInUse(now, true);
    return dispatch(filePapers(child, papers, entries, findAccount));
  };

/** Records the stored papers with the account that they tell of. */
const filePapers =
  (
    child: number,
    papers: PaperName[],
    { cda }: Entries,
    findAccount: (now: BankAccountInfo[]) => RefundAccount | undefined,
  ): Thunk<Promise<boolean>> =>
  async dispatch => {
    if (!papers.length) return true;
    const accountNow = async (isQuiet = false) =>
      findAccount((await dispatch(fetchBankAccountInfoByChild(child, isQuiet))) ?? []);
    const account = await accountNow();
    const file = async (name: PaperName) => {
      const picked = cda[name]!;
      const [ofChild, ofAccount] = places[name];
      const type = documentTypeOf(account, PAPERS[name]);
      const stored = await dispatch(uploadDocument(ofChild, { IDChild: child }, picked));
      if (account && !type?.ID)
        dispatch(showErrorMessage(true, t('transferAndWithdraw.paperNotFiled', { paper: PAPERS[name] })));
      if (!account?.ID || !type?.ID || !stored) return false;
      const place = {
        IDBankAccount: account.ID,
        IDChild: child,
        IDDocumentTypeConfig: type.documentTypeConfig?.ID,
      };
      // The backend wants to be asked for this place, though the file is stored already.
      if (!(await dispatch(getUploadTarget(ofAccount, place, picked)))) return false;
      const document = { DocumentTypeID: type.ID, Key: stored.Key, Filename: picked.fileName };
      const findOut = async () => isFiled(await accountNow(true), PAPERS[name], stored.Key) || undefined;
      return dispatch(saveDocument(child, document, findOut));
    };
    return all(papers.map(file));
  };

/**
 * Gives the school the reason and the accounts with their papers, and only then has the form sent to the parent's own
 * address. Resolves to whether it was; if not, the parent has been told.
 */
export const submitWithdrawal =
  (submission: Submission, progress: Progress): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { draft, child, reason } = submission;
    const isOver = followSession();
    dispatch(showErrorMessage(false));
    const found = await dispatch(findAllWithdrawalDraftsByID(child, draft.ID));
    if (!found) return false;
    const now = found.data?.find(({ ID }) => ID === draft.ID);
    if (progress.isFormAsked && isFormOut(now)) return true;
    if (!isAsSeen(submission, now)) {
      dispatch(showErrorMessage(true, t('transferAndWithdraw.changedMeanwhile')));
      return false;
    }
    const askForForm = async () => {
      progress.isFormAsked = true;
      return dispatch(createWithdrawalForm([child], draft.ID));
    };
    const isSent =
      (!reason || (await dispatch(updateWithdrawalReason(draft.ID, reason)))) &&
      (await dispatch(giveAccounts(submission))) &&
      (await askForForm());
    // Most steps have told the parent why they failed.
    if (!isSent && !isOver() && !getState().error.isVisible)
      dispatch(showErrorMessage(true, t('error.defaultError')));
    return !!isSent;
  };
