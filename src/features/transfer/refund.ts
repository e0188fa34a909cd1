import { AppConstants } from '../../core/constants/app';
import { joinNames } from '../../core/text';
import { isTooLarge, type AttachedFile } from '../../kit/upload/attachedFile';
import { CDA_STATEMENT, lacksPaper, SIBLING_CERTIFICATE } from '../fees/accounts';
import type {
  BankAccountCreate,
  BankAccountInfo,
  BankBicCode,
  ConfigCode,
  RefundAccount,
  WithdrawalDraft,
} from './types';

const { PENDING, APPROVED, GRADUATION, INTERNAL_TRANSFER, GIRO_SOURCE_OFFLINE } = AppConstants;

/** The reasons that a parent can choose; the others are the school's own. */
export const offeredReasons = (reasons: ConfigCode[] = []): ConfigCode[] =>
  reasons.filter(({ label }) => label !== GRADUATION && label !== INTERNAL_TRANSFER);

export const depositOf = (draft?: WithdrawalDraft): number =>
  Number(draft?.withdrawalDraftItem?.refundDepositAmount) || 0;

/** A child's account of one kind that money can go to: the latest pending one, else the latest approved one. */
export const accountInUse = (accounts: BankAccountInfo[], isCda: boolean): RefundAccount | undefined => {
  const ofKind = accounts.flatMap(({ BankAccount }) =>
    BankAccount && !!BankAccount.isCda === isCda ? [BankAccount] : [],
  );
  return [PENDING, APPROVED]
    .map(status => ofKind.findLast(account => account.status === status))
    .find(account => account);
};

/** The files that go with a Child Development Account, by the labels of their document types. */
export const PAPERS = { statement: CDA_STATEMENT, certificate: SIBLING_CERTIFICATE } as const;
export type PaperName = keyof typeof PAPERS;

/**
 * What the account for a refund was made without: the app may have ended, or an upload failed, before its papers were
 * filed. An account for GIRO has its own.
 */
export function lackedPapers(accounts: BankAccountInfo[]): PaperName[] {
  const account = accountInUse(accounts, true);
  const { GiroApplication } = accounts.find(({ BankAccount }) => BankAccount === account) ?? {};
  if (account?.source !== GIRO_SOURCE_OFFLINE || GiroApplication?.BankAccountNumber) return [];
  const wanted: PaperName[] = account.isSiblingCda ? ['statement', 'certificate'] : ['statement'];
  return wanted.filter(name => lacksPaper(account, PAPERS[name]));
}

/** What the parent is asked for: accounts that a refund wants and the child doesn't have, and an account's papers. */
export interface Forms {
  nonCda: boolean;
  cda: boolean;
  papers: PaperName[];
}

export const formsFor = (draft: WithdrawalDraft, accounts: BankAccountInfo[]): Forms => {
  const isRefunded = depositOf(draft) > 0;
  return {
    nonCda: isRefunded && !accountInUse(accounts, false),
    cda: isRefunded && !accountInUse(accounts, true),
    papers: isRefunded ? lackedPapers(accounts) : [],
  };
};

export interface NonCdaEntries {
  bank?: BankBicCode;
  name: string;
  number: string;
}

/** Of a Child Development Account, the child's own or a sibling's. */
export interface CdaEntries extends NonCdaEntries {
  isSibling: boolean;
  siblingName: string;
  siblingBC: string;
  /** As long as nothing else is changed after it. */
  isNameWrong?: boolean;
  statement?: AttachedFile;
  /** The sibling's birth certificate. */
  certificate?: AttachedFile;
}

export interface Entries {
  nonCda: NonCdaEntries;
  cda: CdaEntries;
}

const nothing = { name: '', number: '' };
export const noEntries: Entries = {
  nonCda: nothing,
  cda: { ...nothing, isSibling: false, siblingName: '', siblingBC: '' },
};

/** A bank that isn't offered any more is no choice. */
export function withBanks({ cda, nonCda }: Entries, banks: BankBicCode[]): Entries {
  const offered = (bank?: BankBicCode) => (banks.length ? banks.find(({ ID }) => ID === bank?.ID) : bank);
  return { nonCda: { ...nonCda, bank: offered(nonCda.bank) }, cda: { ...cda, bank: offered(cda.bank) } };
}

export const changeCda = ({ cda, ...entries }: Entries, change: Partial<CdaEntries>): Entries => ({
  ...entries,
  cda: {
    ...cda,
    ...change,
    isNameWrong: isInvalidName(change.name),
    ...(change.isSibling === false && { certificate: undefined }),
  },
});

/** A trustee's name has a Latin letter, and is one line. It is only doubted: there are others. */
const isInvalidName = (name = ''): boolean =>
  !!name && (!/[A-Za-z]/.test(name) || /[\n\r\u2028\u2029]/.test(name));

const ofAccount = (cda: CdaEntries) => [cda.bank?.bankName, cda.name, cda.number, cda.statement?.fileName];
const ofSibling = (cda: CdaEntries) =>
  cda.isSibling ? [cda.siblingName, cda.siblingBC, cda.certificate?.fileName] : [];
const ofCda = (cda: CdaEntries) => [...ofAccount(cda), ...ofSibling(cda)];

/** The second account may be left out. Once it is begun, all of it is wanted. */
export const isCdaBegun = ({ cda }: Entries): boolean => ofCda(cda).some(Boolean);

interface Answers {
  entries: Entries;
  hasReason: boolean;
  isDeclared: boolean;
}

export function canGoOn(forms: Forms, { entries, hasReason, isDeclared }: Answers): boolean {
  const { nonCda, cda } = entries;
  const isNonCdaDone = !!nonCda.bank?.bankName && !!nonCda.name.trim() && !!nonCda.number;
  const areFilesRight = ![cda.statement, cda.certificate].some(isTooLarge);
  const isCdaDone = !isCdaBegun(entries) || (ofCda(cda).every(Boolean) && !cda.isNameWrong && areFilesRight);
  return (
    hasReason &&
    (!forms.nonCda || isNonCdaDone) &&
    (!forms.cda || isCdaDone) &&
    (!forms.papers.length || (forms.papers.every(name => cda[name]) && areFilesRight)) &&
    (isDeclared || (!forms.nonCda && !forms.cda))
  );
}

type Accounts = Pick<Forms, 'nonCda' | 'cda'>;

/** The numbers that the parent is giving, in the forms that are shown. */
export const numbersGiven = (forms: Accounts, { nonCda, cda }: Entries): string[] =>
  [forms.nonCda && nonCda.number, forms.cda && cda.number].filter(number => !!number) as string[];

interface Owner {
  fkUser: number;
  fkSchool: number;
  child: {
    ID: number;
    firstname?: string | null;
    lastname?: string | null;
    birthCertificate?: string | null;
  };
}

export interface NewAccounts {
  nonCdaAccCreate?: BankAccountCreate;
  cdaAccCreate?: BankAccountCreate;
}

/** What the backend is asked to make of the forms. */
export function newAccounts(forms: Accounts, entries: Entries, { child, ...owner }: Owner): NewAccounts {
  const account = ({ bank, name, number }: NonCdaEntries, isCda: boolean): BankAccountCreate => ({
    ...owner,
    fkChild: child.ID,
    accountType: AppConstants.DEFAULT_ACCOUNT_TYPE,
    billReferenceNumber: '',
    source: AppConstants.GIRO_SOURCE_OFFLINE,
    status: APPROVED,
    isCda,
    isSiblingCda: false,
    payerAccountName: name,
    payerAccountNumber: number,
    fkBankBicCode: bank?.ID,
  });
  const { nonCda, cda } = entries;
  const whose = cda.isSibling
    ? { isSiblingCda: true, siblingName: cda.siblingName, siblingBirthCertificate: cda.siblingBC }
    : {
        childName: joinNames(child.firstname, child.lastname),
        childBirthCertificate: child.birthCertificate ?? '',
      };
  return {
    ...(forms.cda && isCdaBegun(entries) && { cdaAccCreate: { ...account(cda, true), ...whose } }),
    ...(forms.nonCda && { nonCdaAccCreate: account(nonCda, false) }),
  };
}
