import { showErrorMessage } from '../../../core/errors';
import { followSession } from '../../../core/session';
import { getSchoolId } from '../../../core/storage';
import type { Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import type { AttachedFile } from '../../../kit/upload/attachedFile';
import {
  CDA_STATEMENT,
  documentTypeOf,
  isFiled,
  isSameNumber,
  SIBLING_CERTIFICATE,
} from '../../fees/accounts';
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
import type { UploadInfo } from '../../fees/types';
import { accountInUse, newAccounts, type CdaEntries, type Entries, type Forms } from '../refund';
import type { BankAccountInfo, RefundAccount, WithdrawalDraft } from '../types';
import {
  createBankAccount,
  createWithdrawalForm,
  fetchBankAccountInfoByChild,
  updateWithdrawalReason,
} from './withdrawals';

/** A file that goes with a Child Development Account. */
interface Paper {
  label: string;
  file: AttachedFile;
  /** Where it is sent before there is an account, and what is asked for once there is one. */
  targets: [ofChild: ChildUploadURL, ofAccount: AccountUploadURL];
}

/** What earlier tries have done already: a next one goes on from there. */
export interface Progress {
  /** The files that are stored, by their place on the phone. */
  stored: Record<string, UploadInfo>;
  /** What is still to be filed with the new account. */
  unfiled?: {
    papers: Paper[];
    /** The accounts that were made. Where the answer doesn't name it, it is the one of this number that isn't in `before`. */
    made?: (number | undefined)[];
    number: string;
    before: (number | undefined)[];
  };
}

export const hasUnfiled = ({ unfiled }: Progress): boolean => !!unfiled?.papers.length;

export interface Submission {
  draft: WithdrawalDraft;
  child: number;
  user: number;
  /** None when it is saved already. */
  reason?: number;
  /** The forms that the parent has filled in. */
  forms: Forms;
  entries: Entries;
}

const papersOf = ({ isSibling, statement, certificate }: CdaEntries): Paper[] => [
  ...(statement
    ? [
        {
          label: CDA_STATEMENT,
          file: statement,
          targets: [getCdaAccountStatementUploadURLV2, getCdaAccountStatementUploadURL],
        } satisfies Paper,
      ]
    : []),
  ...(isSibling && certificate
    ? [
        {
          label: SIBLING_CERTIFICATE,
          file: certificate,
          targets: [getSiblingBirthCertificateUploadURLV2, getSiblingBirthCertificateUploadURL],
        } satisfies Paper,
      ]
    : []),
];

const store =
  (child: number, { file, targets }: Paper, { stored }: Progress): Thunk<Promise<boolean>> =>
  async dispatch => {
    const info =
      stored[file.fileUri] ?? (await dispatch(uploadDocument(targets[0], { IDChild: child }, file)));
    if (info) stored[file.fileUri] = info;
    return !!info;
  };

const all = async (steps: Promise<boolean>[]) => (await Promise.all(steps)).every(Boolean);

/** Makes the accounts of the forms that don't exist yet. */
const giveAccounts =
  ({ draft, child, user, forms, entries }: Submission, progress: Progress): Thunk<Promise<boolean>> =>
  async dispatch => {
    if (!forms.nonCda && !forms.cda) return true;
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

    const owner = { ID: child, ...draft.child };
    const fkSchool = Number(await getSchoolId());
    const accounts = newAccounts(missing, entries, { fkUser: user, fkSchool, child: owner });
    const papers = accounts.cdaAccCreate ? papersOf(entries.cda) : [];
    if (missing.cda) {
      const known = before.map(({ BankAccount }) => BankAccount?.ID);
      progress.unfiled = { number: entries.cda.number, before: known, papers };
    }
    if (!Object.keys(accounts).length) return true;
    if (!(await all(papers.map(paper => dispatch(store(child, paper, progress)))))) return false;
    const done = await dispatch(createBankAccount(draft.ID, accounts, before));
    if (missing.cda && progress.unfiled) progress.unfiled.made = done?.bankAccounts?.map(({ ID }) => ID);
    return !!done;
  };

/** Records the stored files with the account that they tell of. */
const filePapers =
  (child: number, progress: Progress): Thunk<Promise<boolean>> =>
  async dispatch => {
    const { unfiled } = progress;
    if (!unfiled?.papers.length) return true;
    const newAccount = (accounts: BankAccountInfo[] = []) =>
      accounts.findLast(
        ({ BankAccount }) =>
          BankAccount?.isCda &&
          (unfiled.made?.includes(BankAccount.ID) ||
            (isSameNumber(BankAccount.payerAccountNumber, unfiled.number) &&
              !unfiled.before.includes(BankAccount.ID))),
      )?.BankAccount;
    const accounts = await dispatch(fetchBankAccountInfoByChild(child));
    const account = newAccount(accounts);
    // It was never made, and the other parent has given one since.
    if (accounts && !account && accountInUse(accounts, true)) {
      progress.unfiled = undefined;
      return true;
    }
    const file = async (paper: Paper) => {
      const type = documentTypeOf(account, paper.label);
      const stored = progress.stored[paper.file.fileUri];
      if (!account?.ID || !type?.ID || !stored) return false;
      const place = {
        IDBankAccount: account.ID,
        IDChild: child,
        IDDocumentTypeConfig: type.documentTypeConfig?.ID,
      };
      // The backend wants to be asked for this place, though the file is stored already.
      if (!(await dispatch(getUploadTarget(paper.targets[1], place, paper.file)))) return false;
      const document = { DocumentTypeID: type.ID, Key: stored.Key, Filename: paper.file.fileName };
      const has = (held?: RefundAccount) => isFiled(held, paper.label, paper.file.fileName);
      const findOut = async () =>
        has(newAccount(await dispatch(fetchBankAccountInfoByChild(child, true)))) || undefined;
      if (!has(account) && !(await dispatch(saveDocument(child, document, findOut)))) return false;
      unfiled.papers = unfiled.papers.filter(each => each !== paper);
      return true;
    };
    return all(unfiled.papers.map(file));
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
    const isSent =
      (!reason || (await dispatch(updateWithdrawalReason(draft.ID, reason)))) &&
      (await dispatch(giveAccounts(submission, progress))) &&
      (await dispatch(filePapers(child, progress))) &&
      (await dispatch(createWithdrawalForm([child], draft.ID)));
    // Most steps have told the parent why they failed.
    if (!isSent && !isOver() && !getState().error.isVisible)
      dispatch(showErrorMessage(true, t('error.defaultError')));
    return !!isSent;
  };
