import { askGraphQL, sendChange } from '../../../core/ask';
import { MODULE_NAME } from '../../../core/constants/app';
import type { HandledResponse } from '../../../core/response';
import type { ConfigCode, Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { askForBanks, BANK_ORDER } from '../../fees/actions/bankAccounts';
import {
  gqlbankAccountInfoByIDChild,
  gqlcreateBankAccountForRefund,
  gqlcreateWithdrawalForm,
  gqlGetWithdrawdrafts,
  gqlupdateWithdrawalReason,
  gqlFindAllConfigByCategory,
} from '../documents';
import type { NewAccounts } from '../refund';
import { isFormOut } from '../requests';
import {
  allBanksLoaded,
  reasonsLoaded,
  refundAccountsLoaded,
  withdrawalDraftLoaded,
  withdrawalDraftsLoaded,
} from '../slices';
import type { BankAccountInfo, BankBicCode, RefundAccount, WithdrawalDraft } from '../types';

const module = MODULE_NAME.TRANSFER_AND_WITHDRAWAL;
export const REASONS = 'withdrawal_reason_parent';

const askForWithdrawals =
  (name: string, filter: object, isQuiet = false): Thunk<Promise<WithdrawalDraft[] | undefined>> =>
  dispatch =>
    askGraphQL(dispatch, {
      name,
      module,
      query: gqlGetWithdrawdrafts,
      variables: { filter },
      isQuiet,
      read: (data: { findAllWithdrawalDraft?: Listed<WithdrawalDraft> }) =>
        data.findAllWithdrawalDraft?.data ?? [],
    });

/** Fetches a child's withdrawals. */
export const findAllWithdrawalDrafts =
  (child: number): Thunk<Promise<WithdrawalDraft[] | undefined>> =>
  async dispatch => {
    const request = startRequest('withdrawDrafts', { child });
    const data = await dispatch(askForWithdrawals('findAllWithdrawalDrafts', { fkChild: child }));
    if (data) dispatch(withdrawalDraftsLoaded({ value: { data }, request }));
    return data;
  };

/** Fetches one withdrawal, as a list of one. */
export const findAllWithdrawalDraftsByID =
  (child: number, draft: number): Thunk<Promise<WithdrawalDraft[] | undefined>> =>
  async dispatch => {
    const request = startRequest('withdrawDraftsByID', { child, draft });
    const filter = { ID: draft, fkChild: child };
    const data = await dispatch(askForWithdrawals('findAllWithdrawalDraftsByID', filter));
    if (data) dispatch(withdrawalDraftLoaded({ value: { data }, request }));
    return data;
  };

/** Fetches a child's accounts with all that is filed with them. */
export const fetchBankAccountInfoByChild =
  (IDChild: number, isQuiet = false): Thunk<Promise<BankAccountInfo[] | undefined>> =>
  async dispatch => {
    const request = startRequest('bankAccountInfoByChild', { child: IDChild });
    const data = await askGraphQL(dispatch, {
      name: 'fetchBankAccountInfoByChild',
      module,
      query: gqlbankAccountInfoByIDChild,
      variables: { IDChild },
      isQuiet,
      read: (info: { bankAccountInfoByIDChild?: BankAccountInfo[] }) => info.bankAccountInfoByIDChild ?? [],
    });
    if (data) dispatch(refundAccountsLoaded({ value: { data }, request }));
    return data;
  };

/** Fetches the banks that a refund can go to. */
export const findAllBanks =
  (pagination: object = BANK_ORDER): Thunk<Promise<BankBicCode[] | undefined>> =>
  async dispatch => {
    const data = await dispatch(askForBanks('findAllBanks', pagination));
    if (data) dispatch(allBanksLoaded({ value: { data } }));
    return data;
  };

interface Codes {
  findAllConfigByCategory?: Listed<ConfigCode>;
}

/** Fetches one of the school's own lists of choices, such as the reasons for which a child may leave. */
export const getConfigByCategory =
  (searchCategory: string, filter = {}, pagination = {}): Thunk<Promise<HandledResponse<Codes>>> =>
  async dispatch => {
    const data = await askGraphQL(dispatch, {
      name: 'getConfigByCategory',
      module: MODULE_NAME.CONFIG,
      query: gqlFindAllConfigByCategory,
      variables: { searchCategory, filter, pagination },
      isQuiet: true,
      read: (codes: Codes) => codes,
    });
    if (!data) return { success: false, data: null, error: ['Something went wrong'] };
    dispatch(reasonsLoaded({ value: { data: { type: searchCategory, data } } }));
    return { success: true, data, error: null };
  };

export const updateWithdrawalReason =
  (IDDraft: number, reason: number): Thunk<Promise<boolean>> =>
  async dispatch => {
    const { done } = await sendChange(dispatch, {
      name: 'updateWithdrawalReason',
      module,
      mutation: gqlupdateWithdrawalReason,
      variables: { IDDraft, reason },
      // The same reason once more changes nothing.
      isRepeatable: true,
      read: (data: { updateWithdrawalReason?: object }) => data.updateWithdrawalReason,
    });
    return !!done;
  };

/** Has the accounts made that a deposit is paid back to. Resolves to them, and to nothing when that failed. */
export const createBankAccount =
  (
    child: number,
    IDDraft: number,
    accounts: NewAccounts,
    before: BankAccountInfo[],
  ): Thunk<Promise<RefundAccount[] | undefined>> =>
  async dispatch => {
    const wanted = Object.values(accounts);
    const isMade = ({ ID, isCda, payerAccountNumber }: RefundAccount) =>
      !before.some(({ BankAccount }) => BankAccount?.ID === ID) &&
      wanted.some(each => each.isCda === !!isCda && each.payerAccountNumber === payerAccountNumber);
    const { done } = await sendChange(dispatch, {
      name: 'createBankAccount',
      module,
      mutation: gqlcreateBankAccountForRefund,
      variables: { IDDraft, ...accounts },
      secrets: ['cdaAccCreate', 'nonCdaAccCreate'],
      read: (data: { createBankAccountForRefund?: { bankAccounts?: RefundAccount[] } }) =>
        data.createBankAccountForRefund?.bankAccounts,
      async findOut() {
        const after = await dispatch(fetchBankAccountInfoByChild(child, true));
        const made = after?.flatMap(({ BankAccount }) =>
          BankAccount && isMade(BankAccount) ? [BankAccount] : [],
        );
        return made?.length === wanted.length ? made : undefined;
      },
    });
    return done;
  };

/** Has the withdrawal's form sent to the parent's own address; resolves to whether that was done. */
export const createWithdrawalForm =
  (child: number, IDDraft: number): Thunk<Promise<boolean>> =>
  async dispatch => {
    const filter = { ID: IDDraft, fkChild: child };
    const findOut = async () => {
      const found = await dispatch(askForWithdrawals('findAllWithdrawalDraftsByID', filter, true));
      return isFormOut(found?.[0]) || undefined;
    };
    // An earlier try whose reply was lost, or the other parent, may have had it sent.
    if (await findOut()) return true;
    const { done } = await sendChange(dispatch, {
      name: 'createWithdrawalForm',
      module,
      mutation: gqlcreateWithdrawalForm,
      variables: { IDDraft },
      read: (data: { createWithdrawalForm?: object }) => data.createWithdrawalForm && true,
      findOut,
    });
    return !!done;
  };
