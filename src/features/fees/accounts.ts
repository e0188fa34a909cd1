import { AppConstants } from '../../core/constants/app';
import type { BankAccount, BankAccountListing, BankBicCode } from './types';

/** The labels of an account's document types. */
export const SIBLING_CERTIFICATE = "Sibling's Birth Certificate";
export const CDA_STATEMENT = 'CDA Account Statements';

type WithDocuments = Partial<Pick<BankAccount, 'documentTypes'>> | undefined;

/** An account's document type by its label. Its `ID` is what `saveDocument` wants. */
export const documentTypeOf = (account: WithDocuments, label: string) =>
  account?.documentTypes?.data?.find(type => type.label === label);

/** Whether this very upload stands there. Two files of one name can be two papers. */
export const isFiled = (account: WithDocuments, label: string, key: string): boolean =>
  !!documentTypeOf(account, label)?.documentTags?.data?.some(({ document }) => document?.uRL?.includes(key));

/** Whether the account is without a paper of this kind, also while the backend has no place for it yet. */
export const lacksPaper = (account: WithDocuments, label: string): boolean =>
  !documentTypeOf(account, label)?.documentTags?.data?.length;

/** An account that refunds go to is none for GIRO. */
export const giroAccounts = (accounts: BankAccount[], isCDA: boolean): BankAccount[] =>
  accounts.filter(
    ({ isCda, accountType }) => !!isCda === isCDA && accountType !== AppConstants.DEFAULT_ACCOUNT_TYPE,
  );

/** Whether two numbers are of one account: a backend may write it with blanks or dashes. */
export const isSameNumber = (one: string | null | undefined, other: string | null | undefined): boolean =>
  !!one && !!other && one.replace(/\W/g, '') === other.replace(/\W/g, '');

export interface Wanted {
  number: string;
  isCDA: boolean;
  /** Who holds the account. */
  name?: string;
  /** The identity number of the parent who applied. */
  applicant?: string | null;
}

const agrees = (sent: string | null | undefined, told: string | null | undefined) =>
  !sent || !told || sent.trim().toLowerCase() === told.trim().toLowerCase();

/** The account that has come since and is as it was wanted, by the one who wanted it. */
export const newAccount = (
  before: BankAccount[],
  after: BankAccount[],
  { number, isCDA, name, applicant }: Wanted,
): BankAccount | undefined =>
  giroAccounts(after, isCDA).find(
    ({ ID, payerAccountNumber, payerAccountName, userByFkUser }) =>
      isSameNumber(payerAccountNumber, number) &&
      agrees(name, payerAccountName) &&
      agrees(applicant, userByFkUser?.parent?.identificationNo) &&
      !before.some(known => known.ID === ID),
  );

/** Whether an application is under way already: the bank would get a second one, and no parent can take it back. */
export const isApplying = (accounts: BankAccount[], isCDA: boolean): boolean =>
  giroAccounts(accounts, isCDA).some(({ status }) => status === AppConstants.PENDING);

const { PENDING, APPROVED, REJECTED, CANCELLED } = AppConstants;

/** Whether the app knows what the backend's word for an account's state means. */
export const isKnownStatus = (status: string): boolean =>
  [PENDING, APPROVED, REJECTED, CANCELLED, 'disabled'].includes(status);

const TAKEN: string[] = [PENDING, APPROVED];

/** Whether the child has an account of this number already, of whatever kind. */
export const isTaken = (
  accounts: Pick<BankAccount, 'payerAccountNumber' | 'status'>[],
  number: string,
): boolean =>
  accounts.some(
    ({ payerAccountNumber, status }) =>
      isSameNumber(payerAccountNumber, number) && TAKEN.includes(status ?? ''),
  );

/** An account that the bank has named, as the parent chooses it. */
export interface OfferedAccount {
  name: string;
  account: BankAccountListing;
}

export const offeredAccounts = (listing: BankAccountListing[], banks: BankBicCode[]): OfferedAccount[] =>
  listing.map(account => {
    const bank = banks.find(({ bankCode }) => bankCode === account.AccountBankCode);
    return { name: `${account.AccountNumber ?? ''} ${bank?.bankName ?? ''}`.trim(), account };
  });

/** How the cards of the setup stand: which are open, whose group was touched last, and whose account is replaced. */
export interface Cards {
  active?: boolean;
  changing?: boolean;
  open: string[];
}

/** A group without accounts has one empty card. */
export const cardKey = (isCDA: boolean, account?: BankAccount): string =>
  `${account?.ID ?? `empty ${isCDA}`}`;

/** Opens or closes a card. That ends what was being changed, and closes the other group's empty card. */
export function tapCard({ open }: Cards, isCDA: boolean, key: string): Cards {
  const others = open.filter(other => other !== key && other !== cardKey(!isCDA));
  return { active: isCDA, open: open.includes(key) ? others : [...others, key] };
}

/** What a card offers below its head. */
export function optionsOf(
  account: BankAccount | undefined,
  group: BankAccount[],
  cards: Cards,
  isCDA: boolean,
) {
  const isActive = cards.active === isCDA;
  const isChanging = cards.changing === isCDA;
  const isSettled = isActive && !isChanging;
  const status = account?.status;
  const isAlone = group.length === 1;
  const isRejected = isSettled && status === AppConstants.REJECTED;
  const hasPending = group.some(other => other.status === AppConstants.PENDING);
  const hasForm =
    isActive &&
    !!status &&
    (status === AppConstants.PENDING || !isKnownStatus(status)) &&
    account?.source === AppConstants.GIRO_SOURCE_OFFLINE;
  return {
    canChange: isSettled && isAlone && status === AppConstants.APPROVED,
    hasForm,
    // A sibling's application is saved before the certificate is sent, which may fail.
    lacksCertificate: hasForm && !!account.isSiblingCda && lacksPaper(account, SIBLING_CERTIFICATE),
    hasBanks: isChanging || (isActive && !status),
    isRejected,
    canResubmit: isRejected && !hasPending,
  };
}

/** An approved account beside another one stays as it is. */
export const isLocked = ({ status }: BankAccount, group: BankAccount[]): boolean =>
  status === AppConstants.APPROVED && group.length > 1;
