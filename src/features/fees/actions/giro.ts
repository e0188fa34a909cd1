import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { askGraphQL } from '../../../core/ask';
import { extraWithEnv, showErrorMessage, ShowErrorWithLog } from '../../../core/errors';
import { orFindOut } from '../../../core/findOut';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import { getSchoolId } from '../../../core/storage';
import type { Dispatch, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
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
import { askForReason, type Answer } from './askForReason';
import { getBankAccountsByFkChild } from './bankAccounts';

const module = MODULE_NAME.GIRO;
const paymentType = AppConstants.OCBC;

/** How the bank knows the school, and where it sends the parent afterwards. */
export const getOCBCClientConfig =
  (): Thunk<Promise<{ clientID: string; redirectURI: string } | undefined>> => async dispatch =>
    askGraphQL(dispatch, {
      name: 'getOCBCClientConfig',
      module,
      query: gqlBankClient,
      variables: { IDSchool: await getSchoolId() },
      read: ({ getOCBCClientConfig: client }) => ({
        clientID: client?.clientID ?? '',
        redirectURI: client?.redirectURI ?? '',
      }),
    });

/** Has the backend trade the bank's code for access to the parent's accounts. */
export const getPaymentAccess =
  (authCode: string, sessionToken: string): Thunk<Promise<boolean>> =>
  async dispatch => {
    const isGranted = await askGraphQL(dispatch, {
      name: 'getPaymentAccess',
      module,
      query: gqlPaymentAccess,
      variables: { authCode, paymentType, sessionToken },
      secrets: ['authCode', 'sessionToken'],
      // The code works once: asked again, the backend would refuse what it has just granted.
      isRepeatable: false,
      read: data => !!data.getPaymentAccess,
    });
    return isGranted === true;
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
      read: (data): BankAccountListing[] => data.getAccountListing ?? [],
    });
    if (listing) dispatch(accountListingLoaded({ payload: listing }));
    return listing;
  };

interface Change<Result> {
  name: string;
  mutation: string;
  variables: Record<string, unknown>;
  secrets: string[];
  read: (data: any) => Result | undefined;
  /** What the new account tells of the change when the reply is lost. */
  told: (account: BankAccount) => Result;
  child: number;
  number: string;
  isCDA: boolean;
  /** The child's accounts as they were. */
  before: BankAccount[];
}

/** Sends a new account once. A lost reply is no failure: the child's accounts tell what became of it. */
async function addAccount<Result>(dispatch: Dispatch, change: Change<Result>): Promise<Result | undefined> {
  const { name, mutation, variables, secrets, read, told, child, before, ...wanted } = change;
  const params = { mutation, variables };
  const send = async () => {
    const result = await graphQLQueryOrMutation({
      ...{ dispatch, params, query: false, moduleName: module, secrets },
      // The failure is shown below, once it is certain; and a late reply is asked after like a lost one.
      ...{ showGenericError: false, timeout: 15_000 },
    });
    return result && ((result.data && read(result.data)) ?? null);
  };
  const findOut = async () => {
    const after = await dispatch(getBankAccountsByFkChild(child, true));
    const account = after && newAccount(before, after, wanted);
    return account && told(account);
  };
  try {
    const answer = await orFindOut<Result | false | null>(send(), findOut);
    if (answer) return answer;
    if (answer === null) dispatch(showErrorMessage(true, t('error.defaultError')));
  } catch (e) {
    ShowErrorWithLog({ e, dispatch, extraData: extraWithEnv(params), module }, { functionName: name });
  }
}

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
    const isAdded = await addAccount(dispatch, {
      name: 'addGiro',
      mutation: gqlAddGiro,
      variables: { giroAccount, paymentType },
      secrets: ['giroAccount'],
      read: (data): true | undefined => data.addGiro || undefined,
      told: () => true,
      ...{ child, number, isCDA, before },
    });
    const after = await dispatch(getBankAccountsByFkChild(child));
    if (!after) return isAdded ? AppConstants.PENDING : '';
    const wanted = { number, isCDA };
    // An application that is sent again may bring its former account back to life.
    const added = newAccount(before, after, wanted) ?? (isAdded && newAccount([], after, wanted));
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
  async dispatch =>
    addAccount(dispatch, {
      name: 'saveGiroOffline',
      mutation: gqlSaveGiroApplication,
      variables: { IDChild: child, IDSchool: await getSchoolId(), giroApplication, isSiblingCda },
      secrets: ['giroApplication'],
      read: (data): number | undefined => data.saveGiroApplication?.ID,
      told: ({ ID }) => ID,
      child,
      number: giroApplication.BankAccountNumber,
      isCDA: giroApplication.IsCDA,
      before,
    });

interface Application {
  bankAccountId: number;
  centreId: number;
}

/** The address of an application's form. */
export const exportGiroApplicationPdf =
  (application: Application): Thunk<Promise<Answer<string>>> =>
  dispatch =>
    askForReason(dispatch, {
      name: 'exportGiroApplicationPdf',
      module,
      mutation: gqlExportGiroPdf,
      variables: { ...application },
      isRepeatable: true,
      read: data => data.exportGiroApplicationPdf ?? undefined,
    });

/** Sends an application's form to the parent's own address. */
export const emailGiroApplicationPdf =
  (application: Application & { childId: number }): Thunk<Promise<Answer<true>>> =>
  dispatch =>
    askForReason(dispatch, {
      name: 'emailGiroApplicationPdf',
      module,
      mutation: gqlEmailGiroPdf,
      variables: { ...application },
      read: data => data.emailGiroApplicationPdf || undefined,
    });

/** Tells the backend whose CDA the bank will be asked for. */
export const giroSiblingSelectionAction =
  (IDChild: number, IsSiblingCda: boolean): Thunk<Promise<unknown>> =>
  dispatch =>
    askGraphQL(dispatch, {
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
    const isSaved = await askGraphQL(dispatch, {
      name: 'saveGiroSiblingDetails',
      module,
      mutation: gqlSaveSibling,
      variables: { IDChild, sibling },
      secrets: ['sibling'],
      isRepeatable: true,
      read: data => !!data.saveGiroSiblingDetails,
    });
    return isSaved === true;
  };
