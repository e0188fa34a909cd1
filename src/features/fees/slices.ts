/*
 * Declares the actions that bring fee answers into the store and the slices that keep them. The
 * second argument of an action is the key in feeSlices whose handlers take it, so the two must be
 * renamed together. Statements, GIRO status and balance each have a slice of their own, filled by
 * merge. The three bank actions share one slice, in which each handler replaces its own part.
 */
import { action, type Owner } from '../../core/action';
import { merge, on, ownerOf, slice, type Kept } from '../../state/slice';
import type {
  BankAccount,
  BankAccountListing,
  BankBicCode,
  ChildCurrentBalance,
  StatementOfAccount,
} from './types';

/**
 * The value has the same shape as the data part of Held, which is what lets merge serve as the
 * handler without any unpacking.
 */
interface Loaded<Data> {
  value: { data: Data };
}

export const statementsLoaded = action<Loaded<StatementOfAccount>>(
  'GET_ACCOUNT_STATEMENTS',
  'accountStatements',
);
export const giroStatusLoaded = action<Loaded<string>>(
  'GET_CHILD_GIRO_DEDUCTION_STATUS',
  'giroDeductionStatus',
);

type Balance = Kept<'getChildCurrentBalance', ChildCurrentBalance>;
export const currentBalanceLoaded = action<{ value: Balance }>(
  'GET_CHILD_CURRENT_BALANCE',
  'currentChildBalance',
);

const PAYMENT = 'payment';
export const bankAccountsLoaded = action<{ payload: BankAccount[] }>('BANK_ACCOUNTS_BY_FKCHILD', PAYMENT);
export const bankCodesLoaded = action<{ payload: BankBicCode[] }>('FIND_BANK_BIC_CODE', PAYMENT);
export const accountListingLoaded = action<{ payload: BankAccountListing[] }>('GET_ACCOUNT_LISTING', PAYMENT);

/** One answer, and whose it is. */
interface Held<Data> {
  data?: Data;
  owner?: Owner;
}

interface Payment {
  bankAccounts: BankAccount[];
  /** Whose accounts they are. */
  accountsOwner?: Owner;
  bankBicCodeList: BankBicCode[];
  oneBankAccountListing: BankAccountListing[];
}

/**
 * In payment, each handler spreads what is held first, so bank codes that arrive late leave the
 * accounts alone. The accounts and their owner are written in one step, and the owner becomes
 * undefined when the request names none. Only these two fields are listed under ofChild; the other
 * slices are marked as a whole.
 */
export const feeSlices = {
  accountStatements: slice<Held<StatementOfAccount>>({
    initial: {},
    on: [on(statementsLoaded, merge)],
    ofChild: true,
  }),

  giroDeductionStatus: slice<Held<string>>({
    initial: {},
    on: [on(giroStatusLoaded, merge)],
    ofChild: true,
  }),

  currentChildBalance: slice<Balance>({
    initial: {},
    on: [on(currentBalanceLoaded, merge)],
    ofChild: true,
  }),

  payment: slice<Payment>({
    initial: { bankAccounts: [], bankBicCodeList: [], oneBankAccountListing: [] },
    on: [
      on(bankAccountsLoaded, (held, { payload, request }) => ({
        ...held,
        bankAccounts: payload,
        accountsOwner: ownerOf(request)?.owner,
      })),
      on(bankCodesLoaded, (held, { payload }) => ({ ...held, bankBicCodeList: payload })),
      on(accountListingLoaded, (held, { payload }) => ({ ...held, oneBankAccountListing: payload })),
    ],
    ofChild: ['bankAccounts', 'accountsOwner'],
  }),
};
