import { DATE_FORMAT_IS } from '../../core/constants/app';
import { now, readDate } from '../../core/dates';
import type { ChildRelation } from '../../core/types';
import { money } from './money';
import type { StatementDocument, StatementOfAccount, StatementPeriod } from './types';

/** Statement of account. */
export const SOA_CONSTANTS = {
  PENDING: 'giroDeductionInProgress',
  GIRO: 'giro',
  GIRO_FAILED: 'giro_failed',
  PAYMENT_DEDUCTED_VIA_GIRO: 'paymentWillBeDeductedViaGiro',
  NO_GIRO_SETUP: 'noGiroSetup',
  NO_ACTIVE_GIRO_SETUP: 'noGiroActiveSetup',
  PAYMENT_DEDUCTION_FAILED: 'paymentDeductionFailed',
  PAID: 'Paid',
  DOWNLOAD_OPTIONS: [
    { label: 'Download Full Statement', value: 'all' },
    { label: 'Download Individual File', value: 'single' },
  ],
  BRACKETED_DOC_TYPES: ['receipt', 'credit_note'],
  AS_OF_DATE_FORMAT: '01 MMM YYYY 06.00 A',
  PAYMENT_DUE_DATE_FORMAT: '07 MMM YYYY',
};

const { AS_OF_DATE_FORMAT, PAYMENT_DUE_DATE_FORMAT, BRACKETED_DOC_TYPES } = SOA_CONSTANTS;

/** Receipts and credit notes are money back. */
export const isCredit = ({ documentType }: StatementDocument): boolean =>
  BRACKETED_DOC_TYPES.includes(documentType ?? '');

/** The backend's words for bills are its own, but one that speaks of money back is paid only if the parent wants that. */
export const isDue = ({ documentType }: StatementDocument): boolean =>
  !/credit|receipt|refund|rebate/i.test(documentType ?? '');

/** Tells a bill from the others to download. A charge that isn't billed yet may have no number. */
export const billId = ({ documentNo, url }: StatementDocument) => documentNo || url;

export const amountOf = (document: StatementDocument): string =>
  (isCredit(document) ? '-' : '') + money(document.amount);

/** A statement is made, and to be paid, in the month after the one that it tells of. */
function monthAfter(date: string | undefined) {
  const told = readDate(date);
  return (told.isValid() ? told : now()).add(1, 'month');
}

export const billDates = (date: string | undefined) => ({
  asOf: monthAfter(date).format(AS_OF_DATE_FORMAT),
  due: monthAfter(date).format(PAYMENT_DUE_DATE_FORMAT),
});

/** The month in a statement's title, by the day as it is written, in whichever zone. */
export const titleMonth = (date: string | undefined): string =>
  readDate(`${date?.slice(0, 7)}-01`)
    .add(1, 'month')
    .format('MMM YYYY');

/** The day for which the deduction by GIRO is asked. */
export const deductionDay = ({ history }: StatementOfAccount): string =>
  monthAfter(history?.[0]?.date).format(DATE_FORMAT_IS);

/** This year's latest statement is the outstanding bill, and no history yet. */
export const pastStatements = (
  { history }: StatementOfAccount,
  year: number,
  thisYear = now().year(),
): StatementPeriod[] => (history ?? []).slice(year === thisYear ? 1 : 0);

export const centreOf = (children: ChildRelation[], id: number | undefined): number | undefined => {
  const level = children.find(({ child }) => child.ID === id)?.child.currentLevel;
  return level?.centre?.ID ?? level?.fkCentre ?? undefined;
};

type Pending = StatementDocument & { documentNo: string };

/** What can be paid by PayNow. One without a number couldn't be told to the bank. */
export const pendingOf = ({ pendingInvoices }: StatementOfAccount): Pending[] =>
  (pendingInvoices ?? []).filter((document): document is Pending => !!document.documentNo);

/** What the ticked invoices come to. An open credit note has no row to tick, and is nothing to pay. */
export function payment(pending: Pending[], ticked: string[]) {
  const payable = pending.filter(document => !isCredit(document) && (document.outStandingAmount ?? 0) > 0);
  const open = ticked.flatMap(number => payable.filter(({ documentNo }) => documentNo === number));
  const total = open.reduce((sum, { outStandingAmount }) => sum + (outStandingAmount ?? 0), 0);
  return { numbers: open.map(({ documentNo }) => documentNo), total: Number(total.toFixed(2)) };
}

/** Ticks or unticks. */
export const toggled = <T>(list: T[], entry: T): T[] =>
  list.includes(entry) ? list.filter(other => other !== entry) : [...list, entry];
