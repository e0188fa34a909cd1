/*
 * Keeps replies about fees and the drafts for transfer and withdrawal, mostly per child.
 * Statements and deduction status merge the whole result and its owner, while the slices built
 * with `reply` keep just the query's answer under `data`. Two slices may read the same query, as
 * the transfer drafts do; their action types keep a list and a single draft apart.
 */
import { at } from '../../core/at';
import { given, merge, put, type Loose, type Slice } from './slice';

/**
 * Builds the path once for both the test and the copy: `reply('findAllBankBicCode')` reads
 * `value.data.findAllBankBicCode`. When nothing stands there, the held answer remains.
 */
const reply = (query: string) => given(`value.data.${query}`, put('data', `value.data.${query}`));

/** Bills and bank accounts, and the forms of a child that moves or leaves. */
export const fees = {
  accountStatements: { initial: {}, on: { GET_ACCOUNT_STATEMENTS: merge() }, ofChild: true } as Slice<Loose>,

  giroDeductionStatus: {
    initial: {},
    on: { GET_CHILD_GIRO_DEDUCTION_STATUS: merge() },
    ofChild: true,
  } as Slice<Loose>,

  payment: {
    initial: { bankAccounts: [], bankBicCodeList: [], oneBankAccountListing: [] },
    on: {
      BANK_ACCOUNTS_BY_FKCHILD: put('bankAccounts', 'payload'),
      FIND_BANK_BIC_CODE: put('bankBicCodeList', 'payload'),
      GET_ACCOUNT_LISTING: put('oneBankAccountListing', 'payload'),
    },
    ofChild: ['bankAccounts'],
  } as Slice<{ bankAccounts: any[]; bankBicCodeList: any[]; oneBankAccountListing: any[] }>,

  fetchCategory: {
    initial: {},
    on: {
      GET_REASON_FOR_TRANSFER: (held, action) => {
        const entries = at(action, 'value.data.data.findAllConfigByCategory.data');
        // One slice serves several categories, keyed by the type that the reply names, so a new
        // category leaves the others in place. An empty list is still truthy and replaces its
        // category; only an absent one changes nothing.
        return entries ? { ...held, [action.value.data.type]: entries } : held;
      },
    },
  } as Slice<Record<string, any[]>>,

  transferDrafts: {
    initial: {},
    on: { GET_TRANSFER_DRAFTS: reply('getTransferDrafts') },
    ofChild: true,
  } as Slice<Loose>,
  transferDraftsByID: {
    initial: {},
    on: { GET_TRANSFER_DRAFTS_BY_ID: reply('getTransferDrafts') },
    ofChild: true,
  } as Slice<Loose>,
  withdrawDrafts: {
    initial: {},
    on: { FETCH_ALL_WITHDRAWAL_DRAFTS: reply('findAllWithdrawalDraft') },
    ofChild: true,
  } as Slice<Loose>,
  withdrawDraftsByID: {
    initial: {},
    on: { FETCH_ALL_WITHDRAWAL_DRAFTS_BY_ID: reply('findAllWithdrawalDraft') },
    ofChild: true,
  } as Slice<Loose>,

  allBanks: { initial: {}, on: { FETCH_ALL_BANKS: reply('findAllBankBicCode') } } as Slice<Loose>,

  bankAccountInfoByChild: {
    initial: {},
    on: { FETCH_BANK_ACCOUNT_INFO_BY_CHILD: reply('bankAccountInfoByIDChild') },
    ofChild: true,
  } as Slice<Loose>,
};
