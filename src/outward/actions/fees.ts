/*
 * Offers the fee and GIRO actions under the argument names that callers use, mostly by renaming
 * them for the feature's thunks and naming the reply. Both actions that hand in a GIRO application
 * first read the child's bank accounts quietly and pass them along. The current balance takes
 * another path: it is queried here, stored together with its request, and then returned in the
 * same shape.
 */
import { askGraphQL } from '../../core/ask';
import { MODULE_NAME } from '../../core/constants/app';
import type { GraphQLResult, Thunk } from '../../core/types';
import { gqlCurrentBalance } from './documents';
import { doneOf, isDone, knowing, replying } from './replying';
import { bankAccountsOf } from '../../features/fees/actions/bankAccounts';
import * as giro from '../../features/fees/actions/giro';
import * as statements from '../../features/fees/actions/statements';
import { saveDocuments } from '../../features/fees/actions/uploads';
import { currentBalanceLoaded } from '../../features/fees/slices';
import type { ChildCurrentBalance, GiroApplication } from '../../features/fees/types';
import { startRequest } from '../../state/requests';

export const accountStatements = ({ IDChild, year }: { IDChild: number; year: number }) =>
  replying('getChildStatementOfAccountV2', statements.accountStatements(IDChild, year));

interface AtDate {
  IDChild: number;
  IDCentre: number;
  /** "YYYY-MM-DD" */
  AtDate: string;
}

export const isPayNowEnabledForChildAtDate = ({ IDChild, IDCentre, AtDate }: AtDate) =>
  replying(
    'isPayNowEnabledForChildAtDate',
    statements.askForPayNow({ child: IDChild, centre: IDCentre }, AtDate),
  );

/**
 * `at` may be left out and then reaches the feature as undefined, so no default date is chosen
 * here.
 */
export const getChildGiroDeductionStatus = (asked: { childId: number; centreId: number; at?: string }) =>
  replying(
    'getChildGiroDeductionStatus',
    statements.getChildGiroDeductionStatus({ child: asked.childId, centre: asked.centreId }, asked.at),
  );

export const generateOcbcPayNowQrByInvoiceNo = (asked: { InvoiceNo: string[]; Amount: number }) =>
  replying(
    'generateOcbcPayNowQrByInvoiceNo',
    statements.generateOcbcPayNowQrByInvoiceNo(asked.InvoiceNo, asked.Amount),
    doneOf,
  );

export const getOCBCClientConfig = () => replying('getOCBCClientConfig', giro.getOCBCClientConfig());

export const getPaymentAccess = (authCode: string, paymentType: string, sessionToken?: string) =>
  replying('getPaymentAccess', giro.tradeCode({ authCode, paymentType, sessionToken }), isDone);

/**
 * The accounts are read before anything is sent, so `before` is the list without this application.
 * The result is not passed through `replying`, so callers get the answer without an operation name
 * put on it here.
 */
export const addGiro = (giroAccount: giro.NewGiroDto, paymentType?: string) =>
  knowing(bankAccountsOf(giroAccount.FkChild, { isQuiet: true }), before =>
    giro.sendGiro(giroAccount, before, paymentType),
  );

/**
 * Child and school are both plain numbers given by position, so the compiler does not notice when
 * they are swapped. From here on they travel as named fields.
 */
export const saveGiroOffline = (
  IDChild: number,
  IDSchool: number,
  giroApplication: GiroApplication,
  isSiblingCda?: boolean,
) =>
  replying(
    'saveGiroApplication',
    knowing(bankAccountsOf(IDChild, { isQuiet: true }), before =>
      giro.saveApplication({ IDChild, IDSchool, giroApplication, isSiblingCda }, before),
    ),
  );

export const exportGiroApplicationPdf = (application: Parameters<typeof giro.exportGiroApplicationPdf>[0]) =>
  replying('exportGiroApplicationPdf', giro.exportGiroApplicationPdf(application), doneOf);

export const emailGiroApplicationPdf = (application: Parameters<typeof giro.emailGiroApplicationPdf>[0]) =>
  replying('emailGiroApplicationPdf', giro.emailGiroApplicationPdf(application), doneOf);

export const giroSiblingSelectionAction = (choice: Parameters<typeof giro.giroSiblingSelectionAction>[0]) =>
  replying('giroSiblingSelectionAction', giro.giroSiblingSelectionAction(choice), doneOf);

export const saveGiroSiblingDetails = (details: Parameters<typeof giro.saveGiroSiblingDetails>[0]) =>
  replying('saveGiroSiblingDetails', giro.saveGiroSiblingDetails(details), isDone);

export const saveDocument = (documents: Parameters<typeof saveDocuments>[0]) =>
  replying('saveDocument', saveDocuments(documents));

interface CurrentBalance {
  getChildCurrentBalance?: ChildCurrentBalance;
}

/** What a child's account holds at the moment. */
export const childCurrentBalance =
  ({ IDChild }: { IDChild: number }): Thunk<Promise<GraphQLResult<CurrentBalance> | undefined>> =>
  async dispatch => {
    // The request is started before the query goes out, and the same request then accompanies the
    // answer into the store. Starting it after the wait would no longer mark when the balance was
    // asked for.
    const request = startRequest('currentChildBalance', { child: IDChild });
    const data = await askGraphQL(dispatch, {
      name: 'childCurrentBalance',
      module: MODULE_NAME.STATEMENT_OF_ACCOUNT,
      query: gqlCurrentBalance,
      variables: { IDChild },
      // The reply is kept whole, so the balance stays under `getChildCurrentBalance` for the store
      // and the caller alike.
      read: (reply: CurrentBalance) => reply,
    });
    // Without an answer nothing is dispatched: the store keeps the balance it had, and the caller
    // gets undefined.
    if (!data) return undefined;
    dispatch(currentBalanceLoaded({ value: { data }, request }));
    return { data };
  };

/**
 * Derived from the second parameter of `bankAccountsOf`, so it follows changes there.
 * `NonNullable` removes undefined first, because an optional parameter cannot be indexed directly.
 */
type AccountPage = NonNullable<Parameters<typeof bankAccountsOf>[1]>['pagination'];

/** A child's accounts. The `filter` isn't sent: the store holds accounts of every kind. */
export const getBankAccountsByFkChild = (IDChild: number, _filter?: object, pagination?: AccountPage) =>
  bankAccountsOf(IDChild, { pagination });
