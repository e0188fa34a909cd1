/*
 * Offers the transfer and withdrawal requests as functions that hand an action to replying,
 * together with the root field of the matching GraphQL document. That name has to stay equal to
 * the field in documents.ts. Ids that may come from a route pass through whole first. Creating an
 * account takes one step more, as the child's known accounts are fetched before it.
 */
import { knowing, replying } from '../../core/outward';
import { readId } from '../../core/text';
import { activeChild } from '../../state/selectors';
import * as transfers from './actions/transfers';
import * as withdrawals from './actions/withdrawals';
import type { NewAccounts } from './refund';

/** A route brings it as a text. */
type Id = number | string;
/**
 * The cast has no effect at run time, so callers must bring an id that readId can read.
 */
const whole = (id: Id) => readId(id) as number;

export const getTransferDrafts = ({ fkChild, schoolID }: { fkChild: Id; schoolID: Id }) =>
  replying('getTransferDrafts', transfers.getTransferDrafts(whole(fkChild), whole(schoolID)));

/**
 * The action takes child, draft, school. All three are numbers, so the compiler wouldn't notice a
 * swap.
 */
export const getTransferDraftsById = (asked: { fkChild: Id; schoolID: Id; draftID: Id }) =>
  replying(
    'getTransferDrafts',
    transfers.getTransferDraftsById(whole(asked.fkChild), whole(asked.draftID), whole(asked.schoolID)),
  );

/**
 * The child is looked up at dispatch, not when this function is called. A null or 0 is passed on
 * as undefined.
 */
export const createTransferWithdrawalForm = (draftId: number) =>
  replying('createTransferWithdrawalForm', (dispatch, getState) =>
    dispatch(transfers.createTransferWithdrawalForm(activeChild(getState()) || undefined, draftId)),
  );

export const findAllWithdrawalDrafts = ({ fkChild }: { fkChild: Id }) =>
  replying('findAllWithdrawalDraft', withdrawals.findAllWithdrawalDrafts(whole(fkChild)));

export const findAllWithdrawalDraftsByID = ({ ID, fkChild }: { ID: Id; fkChild: Id }) =>
  replying('findAllWithdrawalDraft', withdrawals.findAllWithdrawalDraftsByID(whole(fkChild), whole(ID)));

export const fetchBankAccountInfoByChild = (IDChild: number) =>
  replying('bankAccountInfoByIDChild', withdrawals.fetchBankAccountInfoByChild(IDChild));

export const updateWithdrawalReason = ({ IDDraft, reason }: { IDDraft: number; reason: number }) =>
  replying('updateWithdrawalReason', withdrawals.updateWithdrawalReason(IDDraft, reason));

export const createWithdrawalForm = (IDDraft: number) =>
  replying('createWithdrawalForm', withdrawals.createWithdrawalForm(IDDraft));

export function createBankAccount({ IDDraft, ...accounts }: { IDDraft: number } & NewAccounts) {
  // newAccounts gives both accounts the same fkChild, so either one tells whose accounts to fetch.
  // With neither there is nothing to look up, and the step before resolves to undefined.
  const account = accounts.cdaAccCreate ?? accounts.nonCdaAccCreate;
  const before = account
    ? withdrawals.fetchBankAccountInfoByChild(account.fkChild, true)
    : async () => undefined;
  return replying(
    'createBankAccountForRefund',
    knowing(before, known => withdrawals.createBankAccount(IDDraft, accounts, known)),
  );
}
