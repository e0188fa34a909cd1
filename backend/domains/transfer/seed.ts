/*
 * Fills a backend's data with withdrawal reasons, three transfers and two withdrawals, the records
 * keyed by their ID. Small builders supply the common values, and each call names what differs.
 * `seedTransfers` writes into the `data` it is handed and looks up parent 101 in `data.people`, so
 * the people have to be there before it runs.
 */
import { dayFromToday, dayText, timeText } from '../../core/time';
import type { Data } from '../../core/types';
import type { Signee, Transfer, Withdrawal } from './records';

export const REASONS = 'withdrawal_reason_parent';

/** The parent signs first, then the centre's principal. */
export const signeesFor = (
  { people }: Data,
  fkParent: number,
  status = 'pending',
): Record<string, Signee> => ({
  1: { fkParent, email: people[fkParent].email, status },
  2: {
    staff: { firstname: 'Grace', lastname: 'Koh', role: 'Principal' },
    email: 'grace.koh@centre.example',
    status,
  },
});

/**
 * Counts from today, so `day(40)` lies ahead and `day(-260)` lies behind on whatever day the seed
 * runs.
 */
const day = (days: number) => dayText(dayFromToday(days));
const byId = <T extends { ID: number }>(records: T[]) =>
  Object.fromEntries(records.map(record => [record.ID, record]));

export function seedTransfers(data: Data) {
  data.categories[REASONS] = {
    relocation: 'Moving to another area',
    fees: 'School fees',
    graduation: 'Graduation',
    internal_transfer: 'Transfer to another centre',
    other: 'Others',
  };

  // `more` is spread last and wins over the defaults. Without an override the ID doubles as the
  // age in days: transfer 2 was created two days ago.
  const transfer = (ID: number, more: Partial<Transfer>): Transfer => ({
    ID,
    fkChild: 1,
    status: 'pending',
    additionalStatus: 'withdrawal',
    createdAt: timeText(dayFromToday(-ID)),
    effectiveDate: day(40),
    signees: signeesFor(data, 101),
    fkDestination: 15,
    fkLevel: 4,
    program: 'Full Day',
    currentFee: 1250.5,
    newFee: 1310,
    ...more,
  });
  // Three stages: nobody has signed, both have signed but the transfer is still pending, and
  // approved with its date already past.
  data.transfers = byId([
    transfer(1, {}),
    transfer(2, { additionalStatus: 'enrollment', signees: signeesFor(data, 101, 'completed') }),
    transfer(3, {
      status: 'approved',
      additionalStatus: 'enrollment',
      createdAt: timeText(dayFromToday(-300)),
      effectiveDate: day(-260),
      signees: signeesFor(data, 101, 'completed'),
      fkDestination: 12,
      fkLevel: 3,
    }),
  ]);

  // `signees` starts empty and `parentReason` null, so a withdrawal begins with no form and no
  // reason given. The second one has a deposit of 0, the case with nothing to refund.
  const withdrawal = (ID: number, fkChild: number, refundDepositAmount: number): Withdrawal => ({
    ID,
    fkChild,
    status: 'pending',
    additionalStatus: 'hq_approved',
    createdAt: timeText(dayFromToday(-ID)),
    submissionDate: day(-ID),
    effectiveDate: day(30),
    signees: {},
    refundDepositAmount,
    parentReason: null,
  });
  data.withdrawals = byId([withdrawal(1, 1, 1200), withdrawal(2, 2, 0)]);
}
