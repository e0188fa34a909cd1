import type { Data } from '../../core/types';

export interface Bill {
  documentNo: string;
  /** "receipt" and "credit_note" are money back. */
  documentType: string;
  documentDate: string;
  label: string;
  status: string;
  amount: number;
  outStandingAmount: number;
  url: string;
}

export interface Period {
  /** Its last day; the statement is made on the next. */
  date: string;
  items: Bill[];
  lastCdaDue: number;
  lastNonCdaDue: number;
  lastDue: number;
  cdaDue: number;
  nonCdaDue: number;
  totalDue: number;
  eStatementPdfURL: string;
  paymentStatus: string;
}

/** What a child's parents owe and have paid. */
export interface Fees {
  giroStatus: string;
  isPayNowEnabled: boolean;
  balance: { cda: number; nonCda: number };
  pendingInvoices: Bill[];
  onGoing: Period;
  /** By year, the latest first. */
  statements: Record<string, Period[]>;
}

export interface BankRecord {
  ID: number;
  bankCode: string;
  bankName: string;
  bicCode: string;
  isCdaSupported: boolean;
  displayOrder: number;
}

export interface AccountRecord {
  ID: number;
  fkChild: number;
  fkUser: number;
  fkBankBicCode: number;
  payerAccountNumber: string;
  payerAccountName: string;
  /** Whose CDA it is, of an account for refunds. */
  childName?: string;
  childBirthCertificate?: string;
  siblingName: string;
  siblingBirthCertificate: string;
  /** "default" is one for refunds. */
  accountType: string;
  source: string;
  status: string;
  billReferenceNumber: string;
  isCda: boolean;
  isSiblingCda: boolean;
  effectiveFrom: string | null;
  active: boolean;
  remarks: string;
  createdAt: string;
  updatedAt: string;
  documents: { DocumentTypeID: number; Key: string; Filename: string }[];
}

declare module '../../core/types' {
  interface Data {
    /** By the child's id. */
    fees: Record<string, Fees>;
    banks: Record<string, BankRecord>;
    /** For GIRO and for refunds. */
    bankAccounts: Record<string, AccountRecord>;
    /** What the bank's own page has allowed. */
    bankAccess: { codes: Record<string, string>; granted: Record<string, boolean> };
    /** Whose CDA it is, by the child for whom it shall pay. */
    giroSiblings: Record<
      string,
      { FullName: string; BirthCertificateNo: string; BirthCertificateUrl: string }
    >;
  }
}

/** What may be filed with each account; the label tells the app which is which. */
export const documentTypes = [
  { config: 7, label: "Sibling's Birth Certificate" },
  { config: 8, label: 'CDA Account Statements' },
];

export const accountsOf = ({ bankAccounts }: Data, child: number) =>
  Object.values(bankAccounts).filter(({ fkChild }) => fkChild === child);
