import { DATE_FORMAT_IS, MODULE_NAME } from '../../../core/constants/app';
import { askGraphQL, sendChange, type Outcome } from '../../../core/ask';
import { now } from '../../../core/dates';
import type { Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlGiroDeductionStatus, gqlIsPayNowEnabled, gqlPayNowQr, gqlStatementOfAccount } from '../documents';
import { giroStatusLoaded, statementsLoaded } from '../slices';
import type { StatementOfAccount } from '../types';

const module = MODULE_NAME.STATEMENT_OF_ACCOUNT;

/** Whose statements the store holds, and of which year. */
export const statementOwner = (child: number, year: number) => ({ child, year });

export const accountStatements =
  (IDChild: number, year: number): Thunk<Promise<StatementOfAccount | undefined>> =>
  async dispatch => {
    const request = startRequest('accountStatements', statementOwner(IDChild, year));
    const statement = await askGraphQL(dispatch, {
      name: 'accountStatements',
      module,
      query: gqlStatementOfAccount,
      variables: { IDChild, year, moveBackwardOneMonth: true },
      read(
        { getChildStatementOfAccountV2: found }: { getChildStatementOfAccountV2?: StatementOfAccount },
        isPartial,
      ) {
        // Nobody is to read that there is nothing to pay because the bills couldn't be had.
        if (isPartial && !(found?.pendingInvoices && found.history)) return undefined;
        // A child without statements has none.
        return found ?? {};
      },
    });
    if (statement) dispatch(statementsLoaded({ value: { data: statement }, request }));
    return statement;
  };

interface AtCentre {
  child: number;
  centre: number;
}

/** Asks how far the deduction by GIRO is that is due on a day. */
export const getChildGiroDeductionStatus =
  ({ child, centre }: AtCentre, at?: string): Thunk<Promise<string | undefined>> =>
  async dispatch => {
    const request = startRequest('giroDeductionStatus', { child, at });
    const status = await askGraphQL(dispatch, {
      name: 'getChildGiroDeductionStatus',
      module,
      query: gqlGiroDeductionStatus,
      variables: { childId: child, centreId: centre, at },
      read: (data: { getChildGiroDeductionStatus?: string }) => data.getChildGiroDeductionStatus ?? '',
    });
    if (status !== undefined) dispatch(giroStatusLoaded({ value: { data: status }, request }));
    return status;
  };

/** Whether the child's centre takes PayNow on a day; nothing when nobody answered. */
export const askForPayNow =
  ({ child, centre }: AtCentre, AtDate: string): Thunk<Promise<boolean | undefined>> =>
  dispatch =>
    askGraphQL(dispatch, {
      name: 'isPayNowEnabledForChildAtDate',
      module,
      query: gqlIsPayNowEnabled,
      variables: { IDChild: child, IDCentre: centre, AtDate },
      read: (data: { isPayNowEnabledForChildAtDate?: boolean }) =>
        data.isPayNowEnabledForChildAtDate === true,
    });

/** Whether it does so today. */
export const isPayNowEnabledForChildAtDate = (at: AtCentre): Thunk<Promise<boolean | undefined>> =>
  askForPayNow(at, now().format(DATE_FORMAT_IS));

/** A picture to pay by, as a data URI. */
export const generateOcbcPayNowQrByInvoiceNo =
  (InvoiceNo: string[], Amount: number): Thunk<Promise<Outcome<string>>> =>
  dispatch =>
    sendChange(dispatch, {
      name: 'generateOcbcPayNowQrByInvoiceNo',
      module,
      mutation: gqlPayNowQr,
      variables: { InvoiceNo, Amount },
      // A second picture of the same sum does no harm.
      isRepeatable: true,
      // The sheet says it.
      isQuiet: true,
      read: (data: { generateOcbcPayNowQrByInvoiceNo?: string }) => data.generateOcbcPayNowQrByInvoiceNo,
    });
