import { KitConstants } from '../../../core/constants/kit';
import { DATE_TIME_FORMAT } from '../../constants';
import { readDate } from '../../../core/dates';
import type { CheckInOutPair } from './AttendanceUtils';

const { HH_mm_ss, YYYY_MM_DD_HH_mm_ss } = DATE_TIME_FORMAT;

export type Side = 'check_in' | 'check_out';

/** A time that was picked for a side that had none. */
export interface MissingEntry {
  type: Side;
  /** "HH:mm:ss" */
  time: string;
  /** Which row it is of. */
  id: number;
  reason: string;
}

/** One entry a row and side: a new one takes the old one's place. */
export function withEntry(entries: MissingEntry[], entry: MissingEntry): MissingEntry[] {
  const isSame = ({ id, type }: MissingEntry) => id === entry.id && type === entry.type;
  return entries.some(isSame) ? entries.map(old => (isSame(old) ? entry : old)) : [...entries, entry];
}

const texts = {
  in: ['common.oopsCheckIn', 'common.childCheckInMissing', 'common.pleaseUpdateCheckInTime'],
  out: ['common.oopsCheckOut', 'common.childCheckOutMissing', 'common.pleaseUpdateCheckOutTime'],
  both: ['common.oopsCheckInOut', 'common.childCheckInOutMissing', 'common.pleaseUpdateCheckInOutTime'],
};

/** The keys of what to say of a day: to staff, of a child, and what to do. Nothing when nothing is missing. */
export function missingTexts(rows: CheckInOutPair[]): string[] | undefined {
  const missingIns = rows.filter(({ checkIn }) => !checkIn.time).length;
  const missingOuts = rows.filter(({ checkOut }) => !checkOut.time).length;
  if (missingIns + missingOuts > 1) return texts.both;
  if (missingIns) return texts.in;
  return missingOuts ? texts.out : undefined;
}

/** A recorded or picked time as a time of day, moved by so many seconds. */
const shifted = (time: string | undefined, seconds: number) =>
  readDate(time, [YYYY_MM_DD_HH_mm_ss, HH_mm_ss]).add(seconds, 'second').format(HH_mm_ss) || undefined;

/** Between which times of day a side of a row can lie; picks of other rows don't bound it. */
export function boundsOf(
  rows: CheckInOutPair[],
  at: number,
  side: Side,
  picked: { checkIn?: string; checkOut?: string },
) {
  const row = rows[at];
  return side === KitConstants.CHECK_IN
    ? {
        minDate: shifted(rows[at - 1]?.checkOut.time, 1),
        maxDate: shifted(row?.checkOut.time || picked.checkOut, -1),
      }
    : {
        minDate: shifted(row?.checkIn.time || picked.checkIn, 1),
        maxDate: shifted(rows[at + 1]?.checkIn.time, -1),
      };
}
