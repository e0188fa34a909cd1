import { AppConstants } from '../../core/constants/app';
import { joinNames } from '../../core/text';
import { t } from '../../i18n/t';
import { isTooLarge, type AttachedFile } from '../../kit/upload/attachedFile';
import type {
  BankAccountCreate,
  BankAccountInfo,
  BankBicCode,
  ConfigCode,
  RefundAccount,
  WithdrawalDraft,
} from './types';

const { PENDING, APPROVED, GRADUATION, INTERNAL_TRANSFER } = AppConstants;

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

/** Which accounts the parent is asked for: those that a refund wants and the child doesn't have. */
export interface Forms {
  nonCda: boolean;
  cda: boolean;
}

export const formsFor = (draft: WithdrawalDraft, accounts: BankAccountInfo[]): Forms => {
  const isRefunded = depositOf(draft) > 0;
  return {
    nonCda: isRefunded && !accountInUse(accounts, false),
    cda: isRefunded && !accountInUse(accounts, true),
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
  statement?: AttachedFile;
  /** The sibling's birth certificate. */
  certificate?: AttachedFile;
}

export interface Entries {
  nonCda: NonCdaEntries;
  cda: CdaEntries;
  /** What is wrong with the trustee's name. */
  nameError: string;
  /** Stays until a smaller file is attached, also when the large one is taken away. */
  tooLarge: { statement?: boolean; certificate?: boolean };
}

const nothing = { name: '', number: '' };
export const noEntries: Entries = {
  nonCda: nothing,
  cda: { ...nothing, isSibling: false, siblingName: '', siblingBC: '' },
  nameError: '',
  tooLarge: {},
};

const TYPED = ['name', 'number', 'siblingName', 'siblingBC'];

function nameErrorOf(name: string): string {
  if (!name) return t('common.required');
  return /[A-Za-z]/.test(name) && !/[\n\r\u2028\u2029]/.test(name) ? '' : t('giro.invalidName');
}

export function changeCda(entries: Entries, change: Partial<CdaEntries>): Entries {
  const cda = { ...entries.cda, ...change };
  const tooLarge = { ...entries.tooLarge };
  if (change.statement) tooLarge.statement = isTooLarge(change.statement);
  if (change.certificate) tooLarge.certificate = isTooLarge(change.certificate);
  if (change.isSibling === false) {
    cda.certificate = undefined;
    tooLarge.certificate = false;
  }
  const isTyped = Object.keys(change).some(field => TYPED.includes(field));
  const nameError = change.name === undefined ? '' : nameErrorOf(change.name);
  return { ...entries, cda, tooLarge, nameError: isTyped ? nameError : entries.nameError };
}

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
  const { nonCda, cda, nameError, tooLarge } = entries;
  const isNonCdaDone = !!nonCda.bank?.bankName && !!nonCda.name.trim() && !!nonCda.number;
  const hasLargeFile = tooLarge.statement || tooLarge.certificate;
  const isCdaDone = !hasLargeFile && (!isCdaBegun(entries) || (ofCda(cda).every(Boolean) && !nameError));
  return (
    hasReason &&
    (!forms.nonCda || isNonCdaDone) &&
    (!forms.cda || isCdaDone) &&
    (isDeclared || (!forms.nonCda && !forms.cda))
  );
}

/** The numbers that the parent is giving, in the forms that are shown. */
export const numbersGiven = (forms: Forms, { nonCda, cda }: Entries): string[] =>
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
export function newAccounts(forms: Forms, entries: Entries, { child, ...owner }: Owner): NewAccounts {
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
