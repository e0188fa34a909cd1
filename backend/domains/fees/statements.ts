/*
 * Answers what a child owes and has paid from caller.data.fees, and draws PayNow codes as data
 * URLs. Queries about one child call ownChild before they read its record, and a child without a
 * record still gets an answer instead of an error. The records hold storage keys, which the
 * StatementDocument and StatementPeriod resolvers turn into links for the caller's origin when
 * those fields are asked for.
 */
import QRCode from 'qrcode';
import { refusal } from '../../core/auth';
import { presignedURL } from '../../core/presign';
import type { Caller } from '../../core/types';
import { childrenOf } from '../children/relations';
import { ownChild } from './accounts';
import type { Bill, Period } from './records';

/**
 * The schema below turns each name into a Float field, so 'lastDue' becomes 'lastDue: Float'.
 * GraphQL needs no commas between them.
 */
const dues = 'lastCdaDue lastNonCdaDue lastDue cdaDue nonCdaDue totalDue';

export const statementTypes = `
  type StatementDocument {
    documentNo: String, documentType: String, documentDate: Datetime, label: String, status: String
    amount: Float, outStandingAmount: Float, url: String
  }
  type StatementPeriod {
    date: Datetime, items: [StatementDocument!], eStatementPdfURL: String, paymentStatus: String
    ${dues.replace(/\w+/g, '$&: Float')}
  }
  type StatementOfAccount {
    currentStatementBalance: Float, currentStatementBalanceCDA: Float, currentStatementBalanceNonCDA: Float
    pendingInvoices: [StatementDocument!], paymentMode: String, currentMonthPaymentStatus: String
    onGoing: StatementPeriod, history: [StatementPeriod!]
  }
  type ChildCurrentBalance { CDABalance: Float, nonCDABalance: Float }
  type PayNowUEN { uen: String, qrCodeURL: String }
  type Query {
    getChildStatementOfAccountV2(IDChild: Int!, year: Int!, moveBackwardOneMonth: Boolean): StatementOfAccount
    isPayNowEnabledForChildAtDate(IDChild: Int!, IDCentre: Int!, AtDate: Datetime!): Boolean
    getChildGiroDeductionStatus(childId: Int!, centreId: Int!, at: Datetime): String
    getChildCurrentBalance(IDChild: Int!): ChildCurrentBalance
    getPayNowUENBySchool(schoolID: Int!): PayNowUEN
  }
  type Mutation { generateOcbcPayNowQrByInvoiceNo(InvoiceNo: [String!], Amount: Float!): String }
`;

function getChildStatementOfAccountV2(_: unknown, { IDChild, year }: any, caller: Caller) {
  ownChild(caller, IDChild);
  const fees = caller.data.fees[IDChild];
  // The remaining fields stay undefined, which GraphQL sends as null.
  if (!fees) return { history: [], pendingInvoices: [] };
  const { cda, nonCda } = fees.balance;
  // The year only chooses the history; the balance, pending invoices and ongoing period are the
  // same for any year. A year without statements gives an empty list, and the payment status below
  // is then undefined. Otherwise it comes from the first entry, the latest.
  const history = fees.statements[year] ?? [];
  return {
    currentStatementBalance: cda + nonCda,
    currentStatementBalanceCDA: cda,
    currentStatementBalanceNonCDA: nonCda,
    pendingInvoices: fees.pendingInvoices,
    paymentMode: 'giro',
    currentMonthPaymentStatus: history[0]?.paymentStatus,
    onGoing: fees.onGoing,
    history,
  };
}

/** The code is a real one, though no bank knows what it says. */
function generateOcbcPayNowQrByInvoiceNo(_: unknown, { InvoiceNo, Amount }: any, caller: Caller) {
  // Invoices are gathered from all the caller's children, so one code can pay for several of them
  // at once.
  const pending = childrenOf(caller).flatMap(({ ID }) => caller.data.fees[ID]?.pendingInvoices ?? []);
  const chosen = pending.filter(({ documentNo }) => InvoiceNo?.includes(documentNo));
  const total = chosen.reduce((sum, { outStandingAmount }) => sum + outStandingAmount, 0);
  // Each number asked for has to match a pending invoice. A number sent twice fails too, since
  // ['INV-1002', 'INV-1002'] finds one invoice for two entries. When InvoiceNo is left out nothing
  // is chosen, and the first test refuses before its length is read.
  if (!chosen.length || chosen.length !== InvoiceNo.length) throw refusal('These invoices are not pending');
  // Sums of floats can be off in the last digits, so both sides are compared as text with two
  // decimals: 1080.1 + 85.6 and 1165.7 both give '1165.70'.
  if (total.toFixed(2) !== Amount.toFixed(2)) throw refusal('The amount differs from the invoices');
  return QRCode.toDataURL(`PAYNOW ${InvoiceNo.join(' ')} ${Amount.toFixed(2)}`, { width: 428 });
}

export const statementResolvers = {
  Query: {
    getChildStatementOfAccountV2,
    // A centre other than the child's own gives false, not a refusal.
    isPayNowEnabledForChildAtDate: (_: unknown, { IDChild, IDCentre }: any, caller: Caller) =>
      ownChild(caller, IDChild).fkCentre === IDCentre && Boolean(caller.data.fees[IDChild]?.isPayNowEnabled),
    getChildGiroDeductionStatus: (_: unknown, { childId }: any, caller: Caller) => {
      ownChild(caller, childId);
      return caller.data.fees[childId]?.giroStatus;
    },
    getChildCurrentBalance: (_: unknown, { IDChild }: any, caller: Caller) => {
      ownChild(caller, IDChild);
      const { cda = 0, nonCda = 0 } = caller.data.fees[IDChild]?.balance ?? {};
      return { CDABalance: cda, nonCDABalance: nonCda };
    },
    getPayNowUENBySchool: async () => ({
      uen: '202400001A',
      qrCodeURL: await QRCode.toDataURL('PAYNOW 202400001A', { width: 428 }),
    }),
  },
  Mutation: { generateOcbcPayNowQrByInvoiceNo },
  StatementDocument: {
    url: ({ url }: Bill, _: unknown, { origin }: Caller) => presignedURL(origin, url),
  },
  StatementPeriod: {
    eStatementPdfURL: ({ eStatementPdfURL }: Period, _: unknown, { origin }: Caller) =>
      presignedURL(origin, eStatementPdfURL),
  },
};
