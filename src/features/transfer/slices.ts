import { action, type Creator } from '../../core/action';
import type { ConfigCode, Listed } from '../../core/types';
import { on, slice, type Reply } from '../../state/slice';
import type { BankAccountInfo, BankBicCode, TransferDraft, WithdrawalDraft } from './types';

type TransferDrafts = Reply<'getTransferDrafts', Listed<TransferDraft>>;
type WithdrawalDrafts = Reply<'findAllWithdrawalDraft', Listed<WithdrawalDraft>>;

export const transferDraftsLoaded = action<TransferDrafts>('GET_TRANSFER_DRAFTS');
export const transferDraftLoaded = action<TransferDrafts>('GET_TRANSFER_DRAFTS_BY_ID');
export const withdrawalDraftsLoaded = action<WithdrawalDrafts>('FETCH_ALL_WITHDRAWAL_DRAFTS');
export const withdrawalDraftLoaded = action<WithdrawalDrafts>('FETCH_ALL_WITHDRAWAL_DRAFTS_BY_ID');
export const banksLoaded = action<Reply<'findAllBankBicCode', Listed<BankBicCode>>>('FETCH_ALL_BANKS');
export const refundAccountsLoaded = action<Reply<'bankAccountInfoByIDChild', BankAccountInfo[]>>(
  'FETCH_BANK_ACCOUNT_INFO_BY_CHILD',
);
export const reasonsLoaded = action<{
  value: {
    inProgress?: boolean;
    data?: { type: string; data?: { findAllConfigByCategory?: Listed<ConfigCode> | null } | null };
    error?: unknown;
  };
}>('GET_REASON_FOR_TRANSFER');

/** Keeps what one query answered, until it answers anew. */
const answerTo = <Query extends string, Data>(
  query: Query,
  loaded: Creator<Reply<Query, Data>>,
  ofChild?: true,
) =>
  slice<{ data?: Data }>({
    initial: {},
    on: [
      on(loaded, (held, { value }) => {
        const data = value && value.data?.[query];
        return data ? { data } : held;
      }),
    ],
    ofChild,
  });

export const transferSlices = {
  fetchCategory: slice<Record<string, ConfigCode[]>>({
    initial: {},
    on: [
      on(reasonsLoaded, (held, { value: { data } }) => {
        const entries = data?.data?.findAllConfigByCategory?.data;
        return entries ? { ...held, [data.type]: entries } : held;
      }),
    ],
  }),

  transferDrafts: answerTo('getTransferDrafts', transferDraftsLoaded, true),
  transferDraftsByID: answerTo('getTransferDrafts', transferDraftLoaded, true),
  withdrawDrafts: answerTo('findAllWithdrawalDraft', withdrawalDraftsLoaded, true),
  withdrawDraftsByID: answerTo('findAllWithdrawalDraft', withdrawalDraftLoaded, true),
  allBanks: answerTo('findAllBankBicCode', banksLoaded),
  bankAccountInfoByChild: answerTo('bankAccountInfoByIDChild', refundAccountsLoaded, true),
};
