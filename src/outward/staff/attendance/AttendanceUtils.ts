import { KitConstants } from '../../../core/constants/kit';
import type { CheckInOut } from '../types';

const { CHECK_IN, CHECK_OUT, PENDING, VERIFIED, DECLINED } = KitConstants;

/** A side without a record has an empty time and nothing else. */
export interface CheckInOutPair {
  checkIn: CheckInOut;
  checkOut: CheckInOut;
}

export interface CheckInOutPairing {
  pairs: CheckInOutPair[];
  checkInOutPending: CheckInOut[];
  checkInOutVerified: CheckInOut[];
  /** Whether the day still has something to complete or to verify. */
  isEditable: boolean;
}

const blank = (): CheckInOut => ({ time: '' });

/** A declined check-in stands alone; a declined check-out doesn't. */
const belongTogether = (first?: CheckInOut, second?: CheckInOut) =>
  first?.type === CHECK_IN && first.status !== DECLINED && second?.type === CHECK_OUT;

/** A day's records of one person, in the order of time, as rows of a check-in beside its check-out. */
export function getCheckInOutPairs(records: CheckInOut[]): CheckInOutPairing {
  const pairs = records.flatMap((record, at): CheckInOutPair[] => {
    if (belongTogether(records[at - 1], record)) return [];
    if (record.type === CHECK_OUT) return [{ checkIn: blank(), checkOut: record }];
    const next = records[at + 1];
    return [{ checkIn: record, checkOut: belongTogether(record, next) ? next : blank() }];
  });
  const checkInOutPending = records.filter(({ status }) => status === PENDING);
  return {
    pairs: pairs.length ? pairs : [{ checkIn: blank(), checkOut: blank() }],
    checkInOutPending,
    checkInOutVerified: records.filter(({ status }) => status === VERIFIED),
    isEditable: !records.length || pairs.length * 2 > records.length || checkInOutPending.length > 0,
  };
}
