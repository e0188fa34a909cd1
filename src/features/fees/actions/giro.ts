import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { askGraphQL, sendChange, type Outcome } from '../../../core/ask';
import { getSchoolId } from '../../../core/storage';
import type { Known, Thunk } from '../../../core/types';
import { newAccount, type Wanted } from '../accounts';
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
const { OCBC } = AppConstants;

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

interface BankCode {
  authCode: string;
  paymentType: string;
  sessionToken?: string;
}

/** Has the backend trade the bank's code for access to the parent's accounts. */
export const tradeCode =
  (variables: BankCode, findOut?: () => Promise<boolean>): Thunk<Promise<boolean>> =>
  async dispatch => {
    const { done = false } = await sendChange<boolean>(dispatch, {
      name: 'getPaymentAccess',
      module,
      query: gqlPaymentAccess,
      variables,
      secrets: ['authCode', 'sessionToken'],
      // The code works once: asked again, the backend would refuse what it has just granted.
      isRepeatable: false,
      read: (data: { getPaymentAccess?: boolean }) => data.getPaymentAccess,
      findOut,
    });
    return done;
  };

/** The same for accounts of a kind, which the backend can name from then on. */
export const getPaymentAccess =
  (authCode: string, sessionToken: string, isCDA: boolean): Thunk<Promise<boolean>> =>
  dispatch =>
    dispatch(
      tradeCode(
        { authCode, paymentType: OCBC, sessionToken },
        async () => !!(await dispatch(getAccountListing(isCDA)))?.length,
      ),
    );

/** Fetches the accounts that the bank names, now that the parent has let it. */
export const getAccountListing =
  (isCDA: boolean, paymentType: string = OCBC): Thunk<Promise<BankAccountListing[] | undefined>> =>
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

/** The account that has come since and is this parent's. */
export const findNewAccount =
  (before: BankAccount[], after: BankAccount[], wanted: Wanted): Thunk<BankAccount | undefined> =>
  (_, getState) => {
    const applicant = getState().userDetails.data?.me?.parent?.identificationNo;
    return newAccount(before, after, { ...wanted, applicant });
  };

/** What a lost reply to a new account would have said: the child's accounts tell, if it is known which were there. */
const byNewAccount =
  (
    child: number,
    before: BankAccount[] | undefined,
    wanted: Wanted,
  ): Thunk<Promise<BankAccount | undefined>> =>
  async dispatch => {
    const after = await dispatch(bankAccountsOf(child, { isQuiet: true }));
    return before && after && dispatch(findNewAccount(before, after, wanted));
  };

export interface NewGiroDto {
  PayerAccountName?: string;
  PayerAccountNumber: string;
  PayerBranchCode?: string;
  PayerBankCode?: string;
  isCDA: boolean;
  IsSiblingCda: boolean;
  FkParent: number;
  FkSchool: number | false;
  FkChild: number;
}

/** Sends an account that the bank has named. `before` are the child's until then. */
export const sendGiro =
  (giroAccount: NewGiroDto, before?: BankAccount[], paymentType: string = OCBC): Thunk<Promise<boolean>> =>
  async dispatch => {
    const { FkChild, PayerAccountNumber: number, PayerAccountName: name, isCDA } = giroAccount;
    const { done = false } = await sendChange<boolean>(dispatch, {
      name: 'addGiro',
      module,
      mutation: gqlAddGiro,
      variables: { giroAccount, paymentType },
      secrets: ['giroAccount'],
      read: (data: { addGiro?: boolean }) => data.addGiro,
      findOut: async () => !!(await dispatch(byNewAccount(FkChild, before, { number, isCDA, name }))),
    });
    return done;
  };

interface NewGiro {
  child: number;
  parent: number;
  account: BankAccountListing;
  isCDA: boolean;
  isSibling: boolean;
}

/**
 * Sets up GIRO from an account that the bank has named; resolves to the new account's status, if there is one, and to
 * nothing when nobody could say. */
export const addGiro =
  (
    { child, parent, account, isCDA, isSibling }: NewGiro,
    before: BankAccount[],
  ): Thunk<Promise<string | undefined>> =>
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
    const done = await dispatch(sendGiro(giroAccount, before));
    const wanted = { number, isCDA };
    const after = await dispatch(bankAccountsOf(child));
    if (!done && !after) return undefined;
    // An application that is sent again may bring its former account back to life.
    const added = after && (newAccount(before, after, wanted) ?? (done && newAccount([], after, wanted)));
    // What the backend calls done is, also where its list doesn't tell it yet or hides the number.
    return (added && added.status) || (done ? AppConstants.PENDING : '');
  };

export const wantedOf = ({ BankAccountNumber, IsCDA, NameOfAccountHolders }: GiroApplication): Wanted => ({
  number: BankAccountNumber,
  isCDA: IsCDA,
  name: NameOfAccountHolders?.[0],
});

interface PaperApplication {
  IDChild: number;
  IDSchool: number | false;
  giroApplication: GiroApplication;
  isSiblingCda?: boolean;
}

type NewAccount = Partial<Pick<BankAccount, 'ID' | 'documentTypes'>>;

/** Saves an application that the parent will sign on paper; resolves to its account. `before` are the child's until then. */
export const saveApplication =
  (variables: PaperApplication, before?: BankAccount[]): Thunk<Promise<NewAccount | undefined>> =>
  async dispatch => {
    const { IDChild, giroApplication } = variables;
    const wanted = wantedOf(giroApplication);
    const { done } = await sendChange<NewAccount>(dispatch, {
      name: 'saveGiroOffline',
      module,
      mutation: gqlSaveGiroApplication,
      variables,
      secrets: ['giroApplication'],
      read: (data: { saveGiroApplication?: NewAccount }) => data.saveGiroApplication,
      findOut: () => dispatch(byNewAccount(IDChild, before, wanted)),
    });
    return done;
  };

/** The same at the parent's school. The answer may not name the account: then the child's accounts do. */
export const saveGiroOffline =
  (
    IDChild: number,
    giroApplication: GiroApplication,
    isSiblingCda: boolean,
    before: BankAccount[],
  ): Thunk<Promise<NewAccount | undefined>> =>
  async dispatch => {
    const IDSchool = await getSchoolId();
    const application = { IDChild, IDSchool, giroApplication, isSiblingCda };
    const saved = await dispatch(saveApplication(application, before));
    if (!saved || saved.ID) return saved;
    return (await dispatch(byNewAccount(IDChild, before, wantedOf(giroApplication)))) ?? saved;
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
  (application: Application & { childId?: number }): Thunk<Promise<Outcome<boolean>>> =>
  dispatch =>
    sendChange(dispatch, {
      name: 'emailGiroApplicationPdf',
      module,
      mutation: gqlEmailGiroPdf,
      variables: { ...application },
      isQuiet: true,
      read: (data: { emailGiroApplicationPdf?: boolean }) => data.emailGiroApplicationPdf,
    });

interface OfChild {
  IDChild?: number;
  IDRegChild?: number;
}

/** Tells the backend whose CDA the bank will be asked for. */
export const giroSiblingSelectionAction =
  (variables: OfChild & { IsSiblingCda: boolean }): Thunk<Promise<Outcome<boolean>>> =>
  dispatch =>
    sendChange(dispatch, {
      name: 'giroSiblingSelectionAction',
      module,
      mutation: gqlSelectSibling,
      variables,
      isRepeatable: true,
      read: () => true,
    });

export const saveGiroSiblingDetails =
  (variables: OfChild & { sibling: Sibling }): Thunk<Promise<boolean>> =>
  async dispatch => {
    const { done = false } = await sendChange<boolean>(dispatch, {
      name: 'saveGiroSiblingDetails',
      module,
      mutation: gqlSaveSibling,
      variables,
      secrets: ['sibling'],
      isRepeatable: true,
      read: (data: { saveGiroSiblingDetails?: boolean }) => data.saveGiroSiblingDetails,
    });
    return done;
  };
