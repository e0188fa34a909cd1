/*
 * Describes the drafts, accounts and forms that the transfer and withdrawal screens exchange with
 * the backend. Both kinds of draft guarantee just their `ID`; the rest is wrapped in `Known`, and
 * the screens read it with fallbacks. Each draft holds an item with the dates and the child, and
 * shares the `Forms` type for the signing. `BankAccountCreate` goes the other way, as something to
 * be sent, and is therefore strict about its fields.
 */
import type { ConfigCode, Known, Listed } from '../../core/types';
import type { BankAccount } from '../fees/types';

export type { ConfigCode } from '../../core/types';
export type { BankBicCode } from '../fees/types';

/**
 * The label may be null or absent, so the lists put "-" or an empty text in its place.
 */
interface Labelled {
  ID?: number;
  label?: string | null;
  code?: string | null;
}

type Person = Known<{ ID: number; firstname: string; lastname: string }>;

/**
 * Zero and a missing amount differ: `feeOf` shows the first as "$0" and the second as nothing.
 */
interface Fee {
  amount?: number | null;
}

/**
 * `Partial` makes even the basic account fields optional, so code that needs a number or an ID has
 * to check for it first.
 */
export type RefundAccount = Partial<BankAccount> &
  Known<{ childName: string; childBirthCertificate: string; fkBankBicCode: number }>;

/** A child with its latest accounts. */
export type DraftChild = Person &
  Known<{
    birthCertificate: string;
    currentFee: Fee;
    /**
     * The accounts come in separate lists by kind, next to a general one, so a reader has to pick
     * the list that fits the question.
     */
    cdaBankAccount: Listed<RefundAccount>;
    nonCdaBankAccount: Listed<RefundAccount>;
    bankAccounts: Listed<RefundAccount>;
  }>;

/** Who signs a form, in this order. */
export type FormParticipant = Known<{
  ID: number;
  order: number;
  email: string;
  status: string;
  createdAt: string;
  parent: Person;
  user: Person & { getRole?: Labelled | null };
}>;

/**
 * Participants hang on each form and not on the draft, so a draft with several forms has several
 * sets of signers.
 */
type Forms = Listed<
  Known<{ ID: number; eDocumentStatus: string; formParticipants: Listed<FormParticipant> }>
>;

/** A child's move to another centre. */
export type TransferDraft = { ID: number } & Known<{
  vacancyAvailableForTransferRequest: boolean;
  /**
   * Pending adds the two fee rows in the transfer list; the registration step prints the text as
   * it is.
   */
  status: string;
  bankAccountStatus: string;
  /**
   * Separate from `status`: `TransferSteps` compares this one to tell registration from signing.
   */
  additionalStatus: string;
  withdrawalEConsentCompleted: boolean;
  destinationCentreEnrollmentCompleted: boolean;
  /**
   * Belongs to the draft itself, while the current fee it is shown beside is found on the item's
   * child.
   */
  estimatedNewEnrolmentFee: Fee;
  centreByFkCentre: Labelled;
  /**
   * The transfer list takes the requested centre from here and not from the similar field on the
   * item.
   */
  centreByDestinationFkCentre: Labelled;
  userBySourceCentreFkApprover: Person;
  userByDestinationCentreFkApprover: Person;
  forms: Forms;
  transferDraftItem: Known<{
    ID: number;
    fkDraft: number;
    level: Labelled;
    program: Labelled;
    child: DraftChild;
    user: Person;
    centreBySourceCentre: Labelled;
    centreByDestinationCentre: Labelled;
    refundFeeAmount: number;
    refundDepositAmount: number;
    effectiveDate: string;
    code: ConfigCode;
    fkEnquiry: number;
    enquiry: { level?: Labelled | null };
    remark: string;
  }>;
  /**
   * A transfer is timed by the draft's own date; a withdrawal has its date on the item.
   */
  createdAt: string;
}>;

/** A child that leaves the school. */
export type WithdrawalDraft = { ID: number } & Known<{
  child: Person & Known<{ birthCertificate: string }>;
  centre: Labelled;
  userByFkApprover: Person;
  userByFkHqApprover: Person;
  /**
   * Locks the reason in `useRefundStep`, and also lets the parent go on without one being chosen.
   */
  reasonUpdated: boolean;
  status: string;
  additionalStatus: string;
  eConsentStatus: string;
  withdrawalDraftItem: Known<{
    ID: number;
    /**
     * `WithdrawalList` passes this date to the list as the request's time.
     */
    createdAt: string;
    /**
     * Shown as the date of notification, with "-" when it yields no day.
     */
    submissionDate: string;
    child: DraftChild;
    fkDraft: number;
    centre: Labelled;
    effectiveDate: string;
    refundDepositAmount: number;
    refundFeeAmount: number;
    codeByReason: ConfigCode;
    /**
     * The reason that the refund form starts from and shows as saved, provided it has an ID;
     * `codeByReason` isn't read there.
     */
    codeByParentReason: ConfigCode;
    remark: string;
    fkWithdrawal: number;
    parentReason: string;
  }>;
  withdrawalDraftActivityLogs: Listed<Known<{ ID: number; remark: string }>>;
  forms: Forms;
}>;

/**
 * Either half can be missing. The duplicate check in `useRefundStep` collects `BankAccount` and
 * passes over entries without one.
 */
export type BankAccountInfo = Known<{
  BankAccount: RefundAccount;
  GiroApplication: Known<{
    BankAccountNumber: string;
    IsCDA: boolean;
    NameOfAccountHolders: string[];
    MobilePhoneNumber: string;
    MobilePhoneCountryCode: string;
    ApplicationDate: string;
  }>;
}>;

/** An account for a refund, as the backend is asked to make it. */
export interface BankAccountCreate {
  /**
   * Not wrapped in `Known`, unlike what is read: leaving out a field without a question mark is a
   * type error before anything is sent.
   */
  fkUser: number;
  fkChild: number;
  fkSchool: number;
  accountType: string;
  billReferenceNumber: string;
  source: string;
  status: string;
  isCda: boolean;
  isSiblingCda: boolean;
  payerAccountName: string;
  payerAccountNumber: string;
  fkBankBicCode?: number;
  childName?: string;
  childBirthCertificate?: string;
  siblingName?: string;
  siblingBirthCertificate?: string;
}
