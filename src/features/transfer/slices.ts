/*
 * Declares the actions that carry loaded transfer and withdrawal data, and the slices that keep
 * it. Actions share one payload shape, a `data` list inside `value`, except the one for reasons,
 * which brings its category along. `listOf` builds the slices that belong to a child, whereas
 * banks and categories are kept without that tie. Screens read the slices by their keys in
 * `transferSlices`, so a renamed key has to change in the selectors too.
 */
import { action, type Creator, type Owner } from '../../core/action';
import type { ConfigCode, Listed } from '../../core/types';
import { merge, on, slice } from '../../state/slice';
import type { BankAccountInfo, BankBicCode, TransferDraft, WithdrawalDraft } from './types';

interface Loaded<Entry> {
  value: { data: Entry[] };
}

export const transferDraftsLoaded = action<Loaded<TransferDraft>>('GET_TRANSFER_DRAFTS');
export const transferDraftLoaded = action<Loaded<TransferDraft>>('GET_TRANSFER_DRAFTS_BY_ID');
export const withdrawalDraftsLoaded = action<Loaded<WithdrawalDraft>>('FETCH_ALL_WITHDRAWAL_DRAFTS');
export const withdrawalDraftLoaded = action<Loaded<WithdrawalDraft>>('FETCH_ALL_WITHDRAWAL_DRAFTS_BY_ID');
export const refundAccountsLoaded = action<Loaded<BankAccountInfo>>('FETCH_BANK_ACCOUNT_INFO_BY_CHILD');
export const allBanksLoaded = action<Loaded<BankBicCode>>('FETCH_ALL_BANKS');
/**
 * Nearly everything is optional, as the same action can carry progress or an error without a list.
 * `type` names the category under which the entries are stored.
 */
export const reasonsLoaded = action<{
  value: {
    inProgress?: boolean;
    data?: { type: string; data?: { findAllConfigByCategory?: Listed<ConfigCode> | null } | null };
    error?: unknown;
  };
}>('GET_REASON_FOR_TRANSFER');

/** What belongs to the active child, and what it was asked for with. */
const listOf = <Entry>(loaded: Creator<Loaded<Entry>>) =>
  slice<{ data?: Entry[]; owner?: Owner }>({ initial: {}, on: [on(loaded, merge)], ofChild: true });

export const transferSlices = {
  fetchCategory: slice<Record<string, ConfigCode[]>>({
    initial: {},
    on: [
      on(reasonsLoaded, (held, { value: { data } }) => {
        // Any level of the answer may be missing or null, so the path is read step by step.
        const entries = data?.data?.findAllConfigByCategory?.data;
        // An answer without a list returns the held object itself, which keeps the known entries.
        // An empty list is still a list and replaces them. Other categories are copied over
        // unchanged.
        return entries ? { ...held, [data.type]: entries } : held;
      }),
    ],
  }),

  allBanks: slice<{ data?: BankBicCode[] }>({ initial: {}, on: [on(allBanksLoaded, merge)] }),
  transferDrafts: listOf(transferDraftsLoaded),
  transferDraftsByID: listOf(transferDraftLoaded),
  withdrawDrafts: listOf(withdrawalDraftsLoaded),
  withdrawDraftsByID: listOf(withdrawalDraftLoaded),
  bankAccountInfoByChild: listOf(refundAccountsLoaded),
};
