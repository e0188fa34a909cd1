/*
 * Talks to the backend about withdrawals: reads drafts, accounts, banks and reasons into the
 * store, and sends the changes that submitWithdrawal strings together. Reads resolve to their data
 * as well as dispatching it, so a caller can decide on the fresh answer instead of the store's.
 * Changes leave the drafts in the store alone; whoever needs the new state fetches again. Creating
 * accounts and sending the form can't simply be repeated, so both come with a way to look up
 * whether they have already happened.
 */
import { askGraphQL, sendChange } from '../../../core/ask';
import { MODULE_NAME } from '../../../core/constants/app';
import type { HandledResponse, ConfigCode, Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { isSameNumber } from '../../fees/accounts';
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
import type {
  BankAccountCreate,
  BankAccountInfo,
  BankBicCode,
  RefundAccount,
  WithdrawalDraft,
} from '../types';

const module = MODULE_NAME.TRANSFER_AND_WITHDRAWAL;
export const REASONS = 'withdrawal_reason_parent';

type Drafts = Listed<WithdrawalDraft>;

/**
 * The filter alone decides between a child's whole list and a single draft; the query is the same.
 * This step doesn't touch the store, which lets createWithdrawalForm look things up without
 * changing what a screen shows.
 */
const askForWithdrawals =
  (name: string, filter: object, isQuiet = false): Thunk<Promise<Drafts | undefined>> =>
  dispatch =>
    askGraphQL(dispatch, {
      name,
      module,
      query: gqlGetWithdrawdrafts,
      variables: { filter },
      isQuiet,
      // A reply without the list becomes an empty record, so that undefined is left to mean that
      // the request failed.
      read: (data: { findAllWithdrawalDraft?: Drafts }) => data.findAllWithdrawalDraft ?? {},
    });

/** Fetches a child's withdrawals. */
export const findAllWithdrawalDrafts =
  (child: number): Thunk<Promise<Drafts | undefined>> =>
  async dispatch => {
    const request = startRequest('withdrawDrafts', { child });
    const drafts = await dispatch(askForWithdrawals('findAllWithdrawalDrafts', { fkChild: child }));
    // After a failure nothing is dispatched, and the store keeps what it held. A reply without
    // data does count, and empties the list.
    if (drafts) dispatch(withdrawalDraftsLoaded({ value: { data: drafts.data ?? [] }, request }));
    return drafts;
  };

/** Fetches one withdrawal, as a list of one. */
export const findAllWithdrawalDraftsByID =
  (child: number, draft: number): Thunk<Promise<Drafts | undefined>> =>
  async dispatch => {
    // Started before the question goes out, with both the child and the draft, and handed on with
    // the answer so that the two stay tied together.
    const request = startRequest('withdrawDraftsByID', { child, draft });
    const filter = { ID: draft, fkChild: child };
    const drafts = await dispatch(askForWithdrawals('findAllWithdrawalDraftsByID', filter));
    if (drafts) dispatch(withdrawalDraftLoaded({ value: { data: drafts.data ?? [] }, request }));
    // submitWithdrawal compares this very answer with the draft that the parent saw, before it
    // changes anything.
    return drafts;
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
      // An empty list is still an answer: the child has no accounts yet. Callers such as
      // giveAccounts stop only on undefined.
      read: (info: { bankAccountInfoByIDChild?: BankAccountInfo[] }) => info.bankAccountInfoByIDChild ?? [],
    });
    // Quiet calls update the store too; being quiet concerns only the request itself.
    if (data) dispatch(refundAccountsLoaded({ value: { data }, request }));
    return data;
  };

/** Fetches the banks that a refund can go to. */
export const findAllBanks =
  (pagination: object = BANK_ORDER): Thunk<Promise<BankBicCode[] | undefined>> =>
  async dispatch => {
    const data = await dispatch(askForBanks('findAllBanks', pagination));
    // Unlike the reads for a child, this one carries no request: the list of banks depends on
    // nobody in particular.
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
    // Unlike the other reads, this one wraps its outcome in success, data and error. It asks
    // quietly, so a caller learns of a failure from the result.
    const data = await askGraphQL(dispatch, {
      name: 'getConfigByCategory',
      module: MODULE_NAME.CONFIG,
      query: gqlFindAllConfigByCategory,
      variables: { searchCategory, filter, pagination },
      isQuiet: true,
      read: (codes: Codes) => codes,
    });
    if (!data) return { success: false, data: null, error: ['Something went wrong'] };
    // The category goes along with the codes, since the same action serves whichever list was
    // asked for.
    dispatch(reasonsLoaded({ value: { data: { type: searchCategory, data } } }));
    return { success: true, data, error: null };
  };

type WithID = Pick<WithdrawalDraft, 'ID'>;

/** This and the next two resolve to nothing unless it was done. */
export const updateWithdrawalReason =
  (IDDraft: number, reason: number): Thunk<Promise<WithID | undefined>> =>
  async dispatch => {
    const { done } = await sendChange<WithID>(dispatch, {
      name: 'updateWithdrawalReason',
      module,
      mutation: gqlupdateWithdrawalReason,
      variables: { IDDraft, reason },
      // The same reason once more changes nothing.
      isRepeatable: true,
      read: (data: { updateWithdrawalReason?: WithID }) => data.updateWithdrawalReason,
    });
    return done;
  };

interface RefundAccounts {
  WithdrawalDraft?: WithID;
  bankAccounts?: RefundAccount[];
}

/** Has the accounts made that a deposit is paid back to. `before` are the child's until then. */
export const createBankAccount =
  (
    IDDraft: number,
    accounts: NewAccounts,
    before?: BankAccountInfo[],
  ): Thunk<Promise<RefundAccounts | undefined>> =>
  async dispatch => {
    // Leaves out the kinds of account that weren't asked for, so its length is the number of
    // accounts that must turn up.
    const wanted: BankAccountCreate[] = Object.values(accounts).filter(Boolean);
    // Tells whether an account came from this request: its ID wasn't there before, and it matches
    // a wanted one in kind, number, holder's name and bank. The double negation makes a missing
    // isCda count as false, so that it can match an account that isn't CDA.
    const isMade = ({ ID, isCda, payerAccountNumber, payerAccountName, fkBankBicCode }: RefundAccount) =>
      !before?.some(({ BankAccount }) => BankAccount?.ID === ID) &&
      wanted.some(
        each =>
          each.isCda === !!isCda &&
          isSameNumber(each.payerAccountNumber, payerAccountNumber) &&
          each.payerAccountName === payerAccountName &&
          each.fkBankBicCode === fkBankBicCode,
      );
    const { done } = await sendChange<RefundAccounts>(dispatch, {
      name: 'createBankAccount',
      module,
      mutation: gqlcreateBankAccountForRefund,
      variables: { IDDraft, ...accounts },
      secrets: ['cdaAccCreate', 'nonCdaAccCreate'],
      read: (data: { createBankAccountForRefund?: RefundAccounts }) => data.createBankAccountForRefund,
      // Works out from the child's accounts whether the change went through, and rebuilds the
      // reply that the mutation would have given.
      async findOut() {
        // Without the earlier accounts, old and new can't be told apart, so the outcome stays
        // unknown. Reading the child from the first wanted account needs at least one to be there;
        // giveAccounts skips the call when it has none to make.
        const after = before && (await dispatch(fetchBankAccountInfoByChild(wanted[0].fkChild, true)));
        const made = after?.flatMap(({ BankAccount }) =>
          BankAccount && isMade(BankAccount) ? [BankAccount] : [],
        );
        // All or nothing: if two accounts were wanted and only one new one is found, this isn't
        // taken as done. A failed fetch ends here too, as its length is undefined.
        return made?.length === wanted.length
          ? { WithdrawalDraft: { ID: IDDraft }, bankAccounts: made }
          : undefined;
      },
    });
    return done;
  };

/** Has the withdrawal's form sent to the parent's own address. It is one of these `children`'s. */
export const createWithdrawalForm =
  (children: number[], IDDraft: number): Thunk<Promise<WithID | undefined>> =>
  async dispatch => {
    // Asks past the store and quietly, since this is a check on the side and not something the
    // parent asked to see.
    const ask = (fkChild: number) =>
      dispatch(askForWithdrawals('findAllWithdrawalDraftsByID', { ID: IDDraft, fkChild }, true));
    // The caller may not know whose draft it is, so each child is asked about it. One answer in
    // which the form is out is enough.
    const findOut = async () =>
      (await Promise.all(children.map(ask))).some(found => found?.data?.some(isFormOut))
        ? { ID: IDDraft }
        : undefined;
    // An earlier try whose reply was lost, or the other parent, may have had it sent.
    const sent = await findOut();
    // Stops here so that the parent doesn't get the same form a second time.
    if (sent) return sent;
    // The same lookup is handed on, so the outcome is judged by one rule before and after sending.
    // Either way the result is the draft's ID, which submitWithdrawal only tests for being there.
    const { done } = await sendChange<WithID>(dispatch, {
      name: 'createWithdrawalForm',
      module,
      mutation: gqlcreateWithdrawalForm,
      variables: { IDDraft },
      read: (data: { createWithdrawalForm?: WithID }) => data.createWithdrawalForm,
      findOut,
    });
    return done;
  };
