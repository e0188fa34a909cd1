import type { Known, Listed } from '../../core/types';

export type StatementDocument = Known<{
  documentNo: string;
  /** A "receipt" or a "credit_note" is money back. */
  documentType: string;
  documentDate: string;
  label: string;
  status: string;
  amount: number;
  outStandingAmount: number;
  url: string;
}>;

/** One month. */
export type StatementPeriod = Known<{
  date: string;
  items: StatementDocument[];
  /** Brought forward: from the Child Development Account, from the bank, in all. */
  lastCdaDue: number;
  lastNonCdaDue: number;
  lastDue: number;
  cdaDue: number;
  nonCdaDue: number;
  totalDue: number;
  eStatementPdfURL: string;
  paymentStatus: string;
}>;

export type StatementOfAccount = Known<{
  currentStatementBalance: number;
  currentStatementBalanceCDA: number;
  currentStatementBalanceNonCDA: number;
  pendingInvoices: StatementDocument[];
  paymentMode: string;
  currentMonthPaymentStatus: string;
  /** What isn't billed yet. */
  onGoing: StatementPeriod;
  /** The latest month first. */
  history: StatementPeriod[];
}>;

export type ChildCurrentBalance = Known<{ CDABalance: number; nonCDABalance: number }>;

export type BankBicCode = { ID: number } & Known<{
  bankCode: string;
  bankName: string;
  bicCode: string;
  isCdaSupported: boolean;
  displayOrder: number;
}>;

export type BankAccount = { ID: number } & Known<{
  payerAccountNumber: string;
  payerAccountName: string;
  siblingName: string;
  siblingBirthCertificate: string;
  /** "default" is one for refunds. */
  accountType: string;
  bankBicCode: Partial<BankBicCode>;
  userByFkUser: Known<{ mobilePhone: string; parent: Known<{ identificationNo: string }> }>;
  source: string;
  status: string;
  billReferenceNumber: string;
  effectiveFrom: string;
  active: boolean;
  remarks: string;
  updatedAt: string;
  isCda: boolean;
  isSiblingCda: boolean;
  documentTypes: Listed<
    Known<{
      ID: number;
      label: string;
      documentTypeConfig: { ID: number };
      documentTags: Listed<{
        document?: Known<{ filename: string; uRL: string; preSignedUrl: string }>;
      }>;
    }>
  >;
}>;

/** An account that the bank named once the parent had let it. */
export type BankAccountListing = Known<{
  AccountName: string;
  AccountNumber: string;
  AccountBankCode: string;
  AccountBranchCode: string;
  AccountType: string;
}>;

/** Where to send a file, and the key under which it is then stored. */
export type UploadInfo = { Url: string; Key: string; Filename?: string };

export interface GiroApplication {
  BankID: number;
  BankAccountNumber: string;
  IsCDA: boolean;
  NameOfAccountHolders: string[];
  MobilePhoneNumber: string;
  MobilePhoneCountryCode: string;
  ChildName?: string;
  ChildBirthCertificate?: string;
  ApplicationDate: string;
}

/** Whose CDA is to pay for the child. */
export interface Sibling {
  FullName: string;
  BirthCertificateNo: string;
  /** The key under which the certificate is stored. */
  BirthCertificateUrl: string;
}
