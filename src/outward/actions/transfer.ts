/*
 * Offers the transfer and withdrawal actions and wraps their answers by `replying` under the
 * operation's name. Ids that may come as text go through `whole` before the action is built.
 * Creating a form is given the ids of the parent's children, and creating a bank account is
 * preceded by a look at the accounts there are.
 */
import { knowing, ofAnyChild, replying } from './replying';
import { readId } from '../../core/text';
import * as transfers from '../../features/transfer/actions/transfers';
import * as withdrawals from '../../features/transfer/actions/withdrawals';
import type { NewAccounts } from '../../features/transfer/refund';

/** A route brings it as a text. */
type Id = number | string;
const whole = (id: Id) => readId(id) as number;

export const getTransferDrafts = ({ fkChild, schoolID }: { fkChild: Id; schoolID: Id }) =>
  replying('getTransferDrafts', transfers.getTransferDrafts(whole(fkChild), whole(schoolID)));

/**
 * Answers under the same name as the whole list, so callers read both alike. The action wants the
 * draft before the school, unlike the order in `asked`.
 */
export const getTransferDraftsById = (asked: { fkChild: Id; schoolID: Id; draftID: Id }) =>
  replying(
    'getTransferDrafts',
    transfers.getTransferDraftsById(whole(asked.fkChild), whole(asked.draftID), whole(asked.schoolID)),
  );

/**
 * `ofAnyChild` reads the children from the state at dispatch, so the list must be loaded by then.
 */
export const createTransferWithdrawalForm = (draftId: number) =>
  replying(
    'createTransferWithdrawalForm',
    ofAnyChild(children => transfers.createTransferWithdrawalForm(children, draftId)),
  );

export const findAllWithdrawalDrafts = ({ fkChild }: { fkChild: Id }) =>
  replying('findAllWithdrawalDraft', withdrawals.findAllWithdrawalDrafts(whole(fkChild)));

/**
 * Shares its answer's name with `findAllWithdrawalDrafts`; the action takes the child first, then
 * the draft.
 */
export const findAllWithdrawalDraftsByID = ({ ID, fkChild }: { ID: Id; fkChild: Id }) =>
  replying('findAllWithdrawalDraft', withdrawals.findAllWithdrawalDraftsByID(whole(fkChild), whole(ID)));

export const fetchBankAccountInfoByChild = (IDChild: number) =>
  replying('bankAccountInfoByIDChild', withdrawals.fetchBankAccountInfoByChild(IDChild));

export const updateWithdrawalReason = ({ IDDraft, reason }: { IDDraft: number; reason: number }) =>
  replying('updateWithdrawalReason', withdrawals.updateWithdrawalReason(IDDraft, reason));

export const createWithdrawalForm = (IDDraft: number) =>
  replying(
    'createWithdrawalForm',
    ofAnyChild(children => withdrawals.createWithdrawalForm(children, IDDraft)),
  );

export function createBankAccount({ IDDraft, ...accounts }: { IDDraft: number } & NewAccounts) {
  // If both kinds are given, the first decides whose accounts are looked up; `accounts` is still
  // passed on whole.
  const account = accounts.cdaAccCreate ?? accounts.nonCdaAccCreate;
  // With neither kind there is no child to ask about, so this answers undefined without a request.
  const before = account
    ? withdrawals.fetchBankAccountInfoByChild(account.fkChild, true)
    : async () => undefined;
  // The accounts are asked for before the change, because afterwards the new one could be among
  // them and no longer be told apart.
  return replying(
    'createBankAccountForRefund',
    knowing(before, known => withdrawals.createBankAccount(IDDraft, accounts, known)),
  );
}
