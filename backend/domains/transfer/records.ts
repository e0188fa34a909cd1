/** One who signs a form, by the place in the order of signing. The first is the child's own parent. */
export interface Signee {
  /** The parent's id; the others are staff. */
  fkParent?: number;
  staff?: { firstname: string; lastname: string; role: string };
  email: string;
  /** "pending", "in_progress" or "completed". */
  status: string;
}

interface Draft {
  ID: number;
  fkChild: number;
  /** "pending", "approved" or "cancelled". */
  status: string;
  /** How far a pending one is. */
  additionalStatus: string;
  createdAt: string;
  effectiveDate: string;
  /** The first of them has "in_progress" once the form was sent. */
  signees: Record<string, Signee>;
}

export interface Transfer extends Draft {
  fkDestination: number;
  fkLevel: number;
  program: string;
  currentFee: number;
  newFee: number;
}

export interface Withdrawal extends Draft {
  submissionDate: string;
  refundDepositAmount: number;
  /** The `ID` of the reason that the parent has given. */
  parentReason: number | null;
}

declare module '../../core/types' {
  interface Data {
    transfers: Record<string, Transfer>;
    withdrawals: Record<string, Withdrawal>;
  }
}
