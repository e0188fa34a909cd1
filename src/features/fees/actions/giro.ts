import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { askGraphQL, sendChange, type Outcome } from '../../../core/ask';
import { getSchoolId } from '../../../core/storage';
import type { Known, Thunk } from '../../../core/types';
import { newAccount } from '../accounts';
import {
  gqlAccountListing,
  gqlAddGiro,
  gqlBankClient,
  gqlEmailGiroPdf,
  gqlExportGiroPdf,
  gqlPaymentAccess,
  gqlSaveGiroApplication,
  gqlSaveSibling,
  gqlSelectSibling,
} from '../documents';
import { accountListingLoaded } from '../slices';
import type { BankAccount, BankAccountListing, GiroApplication, Sibling } from '../types';
import { bankAccountsOf } from './bankAccounts';

const module = MODULE_NAME.GIRO;
const paymentType = AppConstants.OCBC;

interface BankClient {
  clientID: string;
  redirectURI: string;
}

/** How the bank knows the school, and where it sends the parent afterwards. */
export const getOCBCClientConfig = (): Thunk<Promise<BankClient | undefined>> => async dispatch =>
  askGraphQL(dispatch, {
    name: 'getOCBCClientConfig',
    module,
    query: gqlBankClient,
    variables: { IDSchool: await getSchoolId() },
    read: ({ getOCBCClientConfig: client }: { getOCBCClientConfig?: Known<BankClient> }) => ({
      clientID: client?.clientID ?? '',
      redirectURI: client?.redirectURI ?? '',
    }),
  });

/** Has the backend trade the bank's code for access to the parent's accounts, of which it then names those of a kind. */
export const getPaymentAccess =
  (authCode: string, sessionToken: string, isCDA: boolean): Thunk<Promise<boolean>> =>
  async dispatch => {
    const { done = false } = await sendChange<boolean>(dispatch, {
      name: 'getPaymentAccess',
      module,
      query: gqlPaymentAccess,
      variables: { authCode, paymentType, sessionToken },
      secrets: ['authCode', 'sessionToken'],
      // The code works once: asked again, the backend would refuse what it has just granted.
      isRepeatable: false,
      read: (data: { getPaymentAccess?: boolean }) => data.getPaymentAccess,
      findOut: async () => !!(await dispatch(getAccountListing(isCDA)))?.length,
    });
    return done;
  };

/** Fetches the accounts that the bank names, now that the parent has let it. */
export const getAccountListing =
  (isCDA: boolean): Thunk<Promise<BankAccountListing[] | undefined>> =>
  async dispatch => {
    const listing = await askGraphQL(dispatch, {
      name: 'getAccountListing',
      module,
      query: gqlAccountListing,
      variables: { isCDA, paymentType },
      read: (data: { getAccountListing?: BankAccountListing[] }) => data.getAccountListing ?? [],
    });
    if (listing) dispatch(accountListingLoaded({ payload: listing }));
    return listing;
  };

/** What a lost reply to a new account would have said: the child's accounts tell. */
const byNewAccount =
  (
    child: number,
    before: BankAccount[],
    wanted: { number: string; isCDA: boolean },
  ): Thunk<Promise<BankAccount | undefined>> =>
  async dispatch => {
    const after = await dispatch(bankAccountsOf(child, { isQuiet: true }));
    return after && newAccount(before, after, wanted);
  };

interface NewGiro {
  child: number;
  parent: number;
  account: BankAccountListing;
  isCDA: boolean;
  isSibling: boolean;
}

/** Sets up GIRO from an account that the bank has named; resolves to the new account's status, if there is one. */
export const addGiro =
  ({ child, parent, account, isCDA, isSibling }: NewGiro, before: BankAccount[]): Thunk<Promise<string>> =>
  async dispatch => {
    const number = account.AccountNumber ?? '';
    const giroAccount = {
      PayerAccountName: account.AccountName,
      PayerAccountNumber: number,
      PayerBranchCode: account.AccountBranchCode,
      PayerBankCode: account.AccountBankCode,
      isCDA,
      IsSiblingCda: isSibling,
      FkParent: parent,
      FkSchool: await getSchoolId(),
      FkChild: child,
    };
    const wanted = { number, isCDA };
    const { done } = await sendChange<boolean>(dispatch, {
      name: 'addGiro',
      module,
      mutation: gqlAddGiro,
      variables: { giroAccount, paymentType },
      secrets: ['giroAccount'],
      read: (data: { addGiro?: boolean }) => data.addGiro,
      findOut: async () => !!(await dispatch(byNewAccount(child, before, wanted))),
    });
    const after = await dispatch(bankAccountsOf(child));
    if (!after) return done ? AppConstants.PENDING : '';
    // An application that is sent again may bring its former account back to life.
    const added = newAccount(before, after, wanted) ?? (done && newAccount([], after, wanted));
    return (added && added.status) || '';
  };

/** Saves an application that the parent will sign on paper; resolves to the `ID` of its account. */
export const saveGiroOffline =
  (
    child: number,
    giroApplication: GiroApplication,
    isSiblingCda: boolean,
    before: BankAccount[],
  ): Thunk<Promise<number | undefined>> =>
  async dispatch => {
    const wanted = { number: giroApplication.BankAccountNumber, isCDA: giroApplication.IsCDA };
    const { done } = await sendChange<Pick<BankAccount, 'ID'>>(dispatch, {
      name: 'saveGiroOffline',
      module,
      mutation: gqlSaveGiroApplication,
      variables: { IDChild: child, IDSchool: await getSchoolId(), giroApplication, isSiblingCda },
      secrets: ['giroApplication'],
      read: (data: { saveGiroApplication?: Pick<BankAccount, 'ID'> }) => data.saveGiroApplication,
      findOut: () => dispatch(byNewAccount(child, before, wanted)),
    });
    return done?.ID;
  };

interface Application {
  bankAccountId: number;
  centreId: number;
}

/** The address of an application's form. The screen itself tells of a failure, here and below. */
export const exportGiroApplicationPdf =
  (application: Application): Thunk<Promise<Outcome<string>>> =>
  dispatch =>
    sendChange(dispatch, {
      name: 'exportGiroApplicationPdf',
      module,
      mutation: gqlExportGiroPdf,
      variables: { ...application },
      isRepeatable: true,
      isQuiet: true,
      read: (data: { exportGiroApplicationPdf?: string }) => data.exportGiroApplicationPdf,
    });

/** Sends an application's form to the parent's own address. */
export const emailGiroApplicationPdf =
  (application: Application & { childId: number }): Thunk<Promise<Outcome<boolean>>> =>
  dispatch =>
    sendChange(dispatch, {
      name: 'emailGiroApplicationPdf',
      module,
      mutation: gqlEmailGiroPdf,
      variables: { ...application },
      isQuiet: true,
      read: (data: { emailGiroApplicationPdf?: boolean }) => data.emailGiroApplicationPdf,
    });

/** Tells the backend whose CDA the bank will be asked for. */
export const giroSiblingSelectionAction =
  (IDChild: number, IsSiblingCda: boolean): Thunk<Promise<unknown>> =>
  dispatch =>
    sendChange(dispatch, {
      name: 'giroSiblingSelectionAction',
      module,
      mutation: gqlSelectSibling,
      variables: { IsSiblingCda, IDChild },
      isRepeatable: true,
      read: () => true,
    });

export const saveGiroSiblingDetails =
  (IDChild: number, sibling: Sibling): Thunk<Promise<boolean>> =>
  async dispatch => {
    const { done = false } = await sendChange<boolean>(dispatch, {
      name: 'saveGiroSiblingDetails',
      module,
      mutation: gqlSaveSibling,
      variables: { IDChild, sibling },
      secrets: ['sibling'],
      isRepeatable: true,
      read: (data: { saveGiroSiblingDetails?: boolean }) => data.saveGiroSiblingDetails,
    });
    return done;
  };
