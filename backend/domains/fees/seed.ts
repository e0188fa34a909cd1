/*
 * Builds the starting data for fees: bills, statement periods, banks and two bank accounts. The
 * bill and period helpers fill in defaults, feesOfAnn and feesOfBen put their results together for
 * children 1 and 2, and seedFees stores everything in the data it is given. Dates are worked out
 * from the present, so the latest statement is last month's whenever the seed runs.
 */
import { dayFromToday, dayText, present, timeText } from '../../core/time';
import type { Data } from '../../core/types';
import { addAccount } from './accounts';
import type { Bill, Fees, Period } from './records';

const FILES = 'finance';

/**
 * The fields in more come last and win. The outstanding amount starts out equal to the amount, so
 * a settled bill has to pass 0 for it.
 */
const bill = (
  documentNo: string,
  label: string,
  date: Date,
  amount: number,
  more: Partial<Bill> = {},
): Bill => ({
  documentNo,
  documentType: 'invoice',
  documentDate: timeText(date),
  label,
  status: 'open',
  amount,
  outStandingAmount: amount,
  url: `${FILES}/${documentNo}.pdf`,
  ...more,
});

const period = (date: Date, items: Bill[], more: Partial<Period> = {}): Period => {
  // Invoices add to the sum and everything else takes away from it: 1080.1 + 85.6 - 640 - 20 makes
  // 505.7.
  const sum = items.reduce(
    (total, { documentType, amount }) => total + (documentType === 'invoice' ? amount : -amount),
    0,
  );
  // A total passed in wins over the sum, which knows nothing of an earlier balance: the latest
  // statement of child 1 passes 1165.7, that is 660 carried over plus 505.7. It is settled first
  // because nonCdaDue falls back to it as well.
  const totalDue = more.totalDue ?? sum;
  return {
    date: timeText(date),
    items,
    lastCdaDue: 0,
    lastNonCdaDue: 0,
    lastDue: 0,
    cdaDue: 0,
    nonCdaDue: totalDue,
    totalDue,
    eStatementPdfURL: `${FILES}/Statement ${dayText(date)}.pdf`,
    paymentStatus: 'Unpaid',
    ...more,
  };
};

/** The last day of the month so many months ago. */
function monthEnd(monthsAgo: number): Date {
  const now = present();
  // Day 0 of a month is the last day of the month before, and Date carries a negative month into
  // the previous year. In January, monthEnd(2) asks for month -1, day 0, and gets 30 November.
  return new Date(now.getFullYear(), now.getMonth() + 1 - monthsAgo, 0);
}

function feesOfAnn(): Fees {
  const [latest, before] = [monthEnd(1), monthEnd(2)];
  const thisYear = present().getFullYear();
  const [october, september] = [9, 8].map(month => new Date(thisYear - 1, month + 1, 0));
  // These two objects stand both in pendingInvoices and in the latest statement, so a change to
  // one shows in both places.
  const monthly = bill('INV-1002', 'School fees', latest, 1080.1);
  const lunch = bill('INV-1003', 'Lunch and field trip', latest, 85.6);
  return {
    giroStatus: 'noGiroSetup',
    isPayNowEnabled: true,
    balance: { cda: 85.6, nonCda: 1080.1 },
    pendingInvoices: [monthly, lunch],
    onGoing: period(dayFromToday(0), [bill('UNB-1', 'School fees, next month', dayFromToday(0), 1234.5)]),
    // By year and not by date: in January, too, this year has two.
    statements: {
      [thisYear]: [
        period(
          latest,
          [
            monthly,
            lunch,
            bill('RCP-2001', 'Payment received', latest, 640, {
              documentType: 'receipt',
              outStandingAmount: 0,
            }),
            bill('CRN-3001', 'Holiday refund', latest, 20, {
              documentType: 'credit_note',
              outStandingAmount: 0,
            }),
          ],
          { lastDue: 660, lastNonCdaDue: 660, cdaDue: 85.6, nonCdaDue: 1080.1, totalDue: 1165.7 },
        ),
        period(before, [bill('INV-0990', 'School fees', before, 660, { outStandingAmount: 0 })]),
      ],
      [thisYear - 1]: [
        period(october, [bill('INV-0810', 'School fees', october, 640, { outStandingAmount: 0 })], {
          paymentStatus: 'Paid',
        }),
        period(september, [bill('INV-0790', 'School fees', september, 615.25, { outStandingAmount: 0 })]),
      ],
    },
  };
}

function feesOfBen(): Fees {
  const latest = monthEnd(1);
  const fees = bill('INV-5001', 'School fees', latest, 312.4);
  return {
    giroStatus: 'paymentWillBeDeductedViaGiro',
    isPayNowEnabled: false,
    balance: { cda: 0, nonCda: 312.4 },
    pendingInvoices: [fees],
    onGoing: period(dayFromToday(0), []),
    statements: { [present().getFullYear()]: [period(latest, [fees])] },
  };
}

export function seedFees(data: Data) {
  data.fees = { 1: feesOfAnn(), 2: feesOfBen() };
  data.banks = {
    1: {
      ID: 1,
      bankCode: '7339',
      bankName: 'OCBC',
      bicCode: 'OCBCSGSG',
      isCdaSupported: true,
      displayOrder: 1,
    },
    2: {
      ID: 2,
      bankCode: '7171',
      bankName: 'DBS',
      bicCode: 'DBSSSGSG',
      isCdaSupported: true,
      displayOrder: 2,
    },
    3: {
      ID: 3,
      bankCode: '7302',
      bankName: 'Maybank',
      bicCode: 'MBBESGSG',
      isCdaSupported: false,
      displayOrder: 3,
    },
  };
  // The tables are set up before addAccount is handed the same data.
  data.bankAccounts = {};
  data.bankAccess = { codes: {}, granted: {} };
  data.giroSiblings = {};
  const ofBen = { fkChild: 2, fkUser: 101, payerAccountName: 'Mei Tan' };
  addAccount(data, { ...ofBen, fkBankBicCode: 2, payerAccountNumber: '0123456789', status: 'approved' });
  addAccount(data, {
    ...ofBen,
    fkBankBicCode: 1,
    payerAccountNumber: '6990055555555',
    isCda: true,
    status: 'rejected',
    remarks: 'The signature differs from the bank’s record.',
  });
}
