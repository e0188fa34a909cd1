import { AppConstants } from '../../core/constants/app';
import { joinNames } from '../../core/text';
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
}

const nothing = { name: '', number: '' };
export const noEntries: Entries = {
  nonCda: nothing,
  cda: { ...nothing, isSibling: false, siblingName: '', siblingBC: '' },
};

export const changeCda = ({ cda, ...entries }: Entries, change: Partial<CdaEntries>): Entries => ({
  ...entries,
  cda: { ...cda, ...change, ...(change.isSibling === false && { certificate: undefined }) },
});

/** A trustee's name has a Latin letter, and is one line. */
export const isInvalidName = (name: string): boolean =>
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
  const isCdaRight = !isInvalidName(cda.name) && ![cda.statement, cda.certificate].some(isTooLarge);
  const isCdaDone = !isCdaBegun(entries) || (ofCda(cda).every(Boolean) && isCdaRight);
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
