/*
 * Asks the backend for a child's bank accounts and for the banks, stores what comes and also
 * returns it. An empty array means that there are none, while undefined means that no answer came,
 * and callers rely on the difference. The GIRO actions fetch the accounts again after a change, to
 * find out whether a new one has arrived.
 */
import { MODULE_NAME } from '../../../core/constants/app';
import { askGraphQL } from '../../../core/ask';
import type { Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlBankAccounts, gqlBanks } from '../documents';
import { bankAccountsLoaded, bankCodesLoaded } from '../slices';
import type { BankAccount, BankBicCode } from '../types';

const module = MODULE_NAME.GIRO;
/**
 * An account without a status counts as '' and is therefore kept.
 */
const OVER = ['disabled', 'cancelled'];

/** Whose accounts the store holds: the `owner` for `useLoaded`. */
export const accountsOwner = (IDChild: number) => ({ child: IDChild });

interface Pagination {
  page?: number;
  perPage?: number;
  sort?: string[];
}

/** Fetches a child's accounts, for GIRO and for refunds, without those that are over. */
export const bankAccountsOf =
  (
    IDChild: number,
    { pagination, isQuiet }: { pagination?: Pagination; isQuiet?: boolean } = {},
  ): Thunk<Promise<BankAccount[] | undefined>> =>
  async dispatch => {
    // Opened before the question is sent, and handed on with the accounts so that the store knows
    // whose they are.
    const request = startRequest('bankAccounts', accountsOwner(IDChild));
    const accounts = await askGraphQL(dispatch, {
      name: 'getBankAccountsByFkChild',
      module,
      query: gqlBankAccounts,
      variables: { IDChild, pagination },
      isQuiet,
      read: (data: { bankAccountsByFkChild?: Listed<BankAccount> }) =>
        (data.bankAccountsByFkChild?.data ?? []).filter(({ status }) => !OVER.includes(status ?? '')),
    });
    // An empty array is truthy and replaces the stored accounts; undefined leaves them as they
    // were.
    if (accounts) dispatch(bankAccountsLoaded({ payload: accounts, request }));
    return accounts;
  };

/** In the order in which a parent shall read them. */
export const BANK_ORDER = { sort: ['display_order', 'bankName'] };

/**
 * Only returns the banks. Storing them is left to the caller, as findBankBicCode does.
 */
export const askForBanks =
  (name: string, pagination: object): Thunk<Promise<BankBicCode[] | undefined>> =>
  dispatch =>
    askGraphQL(dispatch, {
      name,
      module,
      query: gqlBanks,
      variables: { pagination },
      read: ({ findAllBankBicCode }: { findAllBankBicCode?: Listed<BankBicCode> }) =>
        findAllBankBicCode?.data ?? [],
    });

/** Fetches the banks for GIRO. */
export const findBankBicCode = (): Thunk<Promise<BankBicCode[] | undefined>> => async dispatch => {
  const banks = await dispatch(askForBanks('findBankBicCode', BANK_ORDER));
  if (banks) dispatch(bankCodesLoaded({ payload: banks }));
  return banks;
};
