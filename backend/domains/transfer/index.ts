/*
 * Handles requests to move a child to another centre or to withdraw it, with the signing forms and
 * refund accounts that go with them. Drafts live in `data.transfers` and `data.withdrawals`. A
 * query checks the child with `ownChild`, filters the drafts and shapes each with `transferOf` or
 * `withdrawalOf`. A mutation fetches its draft through `ownDraft`; sending a form or giving a
 * reason changes that stored object in place, so later queries see it, while refund accounts are
 * added to the shared account records.
 */
import { refusal } from '../../core/auth';
import { codesOf } from '../../core/codes';
import { listOf, paged, passes } from '../../core/query';
import type { Caller, Child, Domain } from '../../core/types';
import { centres, levels } from '../../family';
import { parentOf } from '../children/relations';
import { addAccount, ownChild } from '../fees/accounts';
import { accountsOf, type AccountRecord } from '../fees/records';
import type { Signee, Transfer, Withdrawal } from './records';
import { REASONS, seedTransfers, signeesFor } from './seed';
import { typeDefs } from './typeDefs';

/**
 * Gives undefined for a null or unknown id, so a draft without a level simply has none in the
 * answer.
 */
const byId = <T extends { ID: number }>(all: T[], id: number | null) => all.find(({ ID }) => ID === id);

/**
 * Builds the form from the draft's signees, whose keys are the signing order. Signee 2 of draft 7
 * gets the ID 72; these IDs stay distinct as long as orders remain below 10. A signee is shown as
 * a parent when `fkParent` is set and as a user when `staff` is.
 */
function formsOf({ ID, createdAt, signees }: Transfer | Withdrawal, { data }: Caller) {
  const participants = Object.entries(signees).map(([order, signee]: [string, Signee]) => ({
    ID: ID * 10 + Number(order),
    order: Number(order),
    email: signee.email,
    status: signee.status,
    createdAt,
    parent: signee.fkParent ? parentOf(data.people[signee.fkParent]) : null,
    user: signee.staff && { ID: 900, ...signee.staff, getRole: { name: 'staff', label: signee.staff.role } },
  }));
  // `every` is true for an empty list, but a draft without signees has no form at all, so
  // "completed" is never shown for one that was not sent.
  const isDone = participants.every(({ status }) => status === 'completed');
  const form = {
    ID,
    eDocumentStatus: isDone ? 'completed' : 'pending',
    formParticipants: listOf(participants),
  };
  return listOf(participants.length ? [form] : []);
}

/**
 * The client reads much of the same data at two levels, on the draft and on its item, under
 * different names such as `centreByFkCentre` and `centreBySourceCentre`; a change to one usually
 * belongs in the other.
 */
function transferOf(draft: Transfer, caller: Caller) {
  const child = ownChild(caller, draft.fkChild);
  const [from, to] = [byId(centres, child.fkCentre), byId(centres, draft.fkDestination)];
  const level = byId(levels, draft.fkLevel);
  return {
    ...draft,
    vacancyAvailableForTransferRequest: true,
    estimatedNewEnrolmentFee: { amount: draft.newFee },
    centreByFkCentre: from,
    centreByDestinationFkCentre: to,
    forms: formsOf(draft, caller),
    child: { ...child, currentFee: { amount: draft.currentFee } },
    transferDraftItem: {
      ID: draft.ID,
      fkDraft: draft.ID,
      level,
      program: { ID: 1, label: draft.program },
      child: { ...child, currentFee: { amount: draft.currentFee } },
      centreBySourceCentre: from,
      centreByDestinationCentre: to,
      effectiveDate: draft.effectiveDate,
    },
  };
}

/**
 * The reason shows up as `reasonUpdated` on the draft and as a full code on the item. The item's
 * `parentReason: null` comes after the spread on purpose of order: placed earlier, the draft's
 * number would overwrite it.
 */
function withdrawalOf(draft: Withdrawal, caller: Caller) {
  const child = ownChild(caller, draft.fkChild);
  const centre = byId(centres, child.fkCentre);
  return {
    ...draft,
    child,
    centre,
    reasonUpdated: draft.parentReason !== null,
    forms: formsOf(draft, caller),
    withdrawalDraftActivityLogs: listOf([]),
    withdrawalDraftItem: {
      ...draft,
      child,
      fkDraft: draft.ID,
      centre,
      codeByParentReason: codesOf(caller.data, REASONS).find(({ ID }) => ID === draft.parentReason),
      parentReason: null,
    },
  };
}

/**
 * Mutations get just a draft id, so the check that the child is the caller's runs on the child
 * stored in the draft.
 */
function ownDraft<T extends Transfer | Withdrawal>(drafts: Record<string, T>, id: number, caller: Caller): T {
  const draft = drafts[id];
  if (!draft) throw refusal('No such request');
  ownChild(caller, draft.fkChild);
  return draft;
}

/** Sends a form to whoever signs it first. */
function sendForm(draft: Transfer | Withdrawal, { data, me }: Caller) {
  if (draft.status !== 'pending') throw refusal('The request is closed');
  // Signees are chosen at the first sending; sending again keeps the list and the statuses of the
  // later signees.
  if (!Object.keys(draft.signees).length) draft.signees = signeesFor(data, me.ID);
  // Orders start at 1, so this is whoever signs first, and `signeesFor` must supply that key.
  draft.signees[1].status = 'in_progress';
}

const giroOf = ({ payerAccountNumber, payerAccountName, isCda, createdAt }: AccountRecord) => ({
  BankAccountNumber: payerAccountNumber,
  IsCDA: isCda,
  NameOfAccountHolders: [payerAccountName],
  ApplicationDate: createdAt,
});

/**
 * Sorts in place, which is fine here because each caller passes the new array that `filter` made.
 * Dates are compared as text, so they need one format with the year first: "2024-02-01" comes
 * before "2024-01-31".
 */
const newest = <T extends { createdAt: string }>(drafts: T[]) =>
  drafts.sort((a, b) => b.createdAt.localeCompare(a.createdAt));

const domain: Domain = {
  typeDefs,
  resolvers: {
    Query: {
      getTransferDrafts(_: unknown, { fkChild, filter }: any, caller: Caller) {
        // Called for its check alone; the child it returns is not used here.
        ownChild(caller, fkChild);
        const found = Object.values(caller.data.transfers).filter(
          draft => draft.fkChild === fkChild && passes(draft.ID, filter?.ID),
        );
        return listOf(newest(found).map(draft => transferOf(draft, caller)));
      },
      findAllWithdrawalDraft(_: unknown, { filter }: any, caller: Caller) {
        ownChild(caller, filter?.fkChild);
        const found = Object.values(caller.data.withdrawals).filter(
          draft => draft.fkChild === filter.fkChild && passes(draft.ID, filter.ID),
        );
        return listOf(newest(found).map(draft => withdrawalOf(draft, caller)));
      },
      bankAccountInfoByIDChild(_: unknown, { IDChild }: any, caller: Caller) {
        ownChild(caller, IDChild);
        // An account of another type than `giro` stays in the list, with null for its application.
        return accountsOf(caller.data, IDChild).map(BankAccount => ({
          BankAccount,
          GiroApplication: BankAccount.accountType === 'giro' ? giroOf(BankAccount) : null,
        }));
      },
    },
    Mutation: {
      createTransferWithdrawalForm(_: unknown, { draftId }: any, caller: Caller) {
        const draft = ownDraft(caller.data.transfers, draftId, caller);
        sendForm(draft, caller);
        return transferOf(draft, caller);
      },
      updateWithdrawalReason(_: unknown, { IDDraft, reason }: any, caller: Caller) {
        const draft = ownDraft(caller.data.withdrawals, IDDraft, caller);
        // Checked before it is stored, so that `withdrawalOf` can find the code for the reason.
        if (!codesOf(caller.data, REASONS).some(({ ID }) => ID === reason)) throw refusal('No such reason');
        draft.parentReason = reason;
        return withdrawalOf(draft, caller);
      },
      createBankAccountForRefund(
        _: unknown,
        { IDDraft, cdaAccCreate, nonCdaAccCreate }: any,
        caller: Caller,
      ) {
        const draft = ownDraft(caller.data.withdrawals, IDDraft, caller);
        // Either account may be left out, or both, which gives an empty `bankAccounts`. When both
        // are given, the non-CDA one comes first.
        const given = [nonCdaAccCreate, cdaAccCreate].filter(Boolean);
        // Both accounts are checked before the first is added, so a wrong child leaves nothing
        // half stored.
        if (given.some(({ fkChild }) => fkChild !== draft.fkChild)) throw refusal('No such child');
        // `fkSchool` is part of the input but is dropped before the account is stored.
        const bankAccounts = given.map(({ fkSchool: _school, ...account }) =>
          addAccount(caller.data, account),
        );
        return { WithdrawalDraft: withdrawalOf(draft, caller), bankAccounts };
      },
      createWithdrawalForm(_: unknown, { IDDraft }: any, caller: Caller) {
        const draft = ownDraft(caller.data.withdrawals, IDDraft, caller);
        sendForm(draft, caller);
        return withdrawalOf(draft, caller);
      },
    },
    Child: {
      // Adds the accounts to any `Child` in the schema, newest first. Filtering and sorting come
      // before `paged`, so that pages are cut from the final order.
      bankAccounts: ({ ID }: Child, { filter, pagination }: any, { data }: Caller) => {
        const found = accountsOf(data, ID).filter(
          ({ status, isCda }) => passes(status, filter?.status) && passes(isCda, filter?.isCda),
        );
        return paged(newest(found), pagination ?? {});
      },
    },
    BankAccount: {
      // Looked up when a query asks for it, as the record holds just the child's id.
      child: ({ fkChild }: AccountRecord, _: unknown, { data }: Caller) => data.children[fkChild],
    },
  },
  seed: seedTransfers,
};
export default domain;
