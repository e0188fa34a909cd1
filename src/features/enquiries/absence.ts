/*
 * Holds the rules of the absence form: its empty values, the text under each field, and what is
 * sent. The texts decide completeness too, so a new check in `problemsOfAbsence` also holds back
 * the form.
 */
import { DATE_PICKER } from '../../core/constants/app';
import { now, readDate } from '../../core/dates';
import type { EnquiryRules } from './useEnquiry';

export interface Absence {
  /** Days, "DD/MM/YYYY". */
  fromDate: string;
  toDate: string;
  notes: string;
  acknowledgement: boolean;
}

/** The texts under the fields. */
export const problemsOfAbsence = ({ fromDate, toDate, notes, acknowledgement }: Absence) => ({
  fromDate: !fromDate
    ? 'Required*'
    : toDate && !readDate(toDate, DATE_PICKER).isBefore(readDate(fromDate, DATE_PICKER))
      ? undefined
      : 'From date must be before or the same as To date',
  toDate: toDate ? undefined : 'Required*',
  notes: notes ? undefined : 'Required*',
  acknowledgement: acknowledgement ? undefined : 'Acknowledgment Required',
});

export const absence: EnquiryRules<Absence> = {
  initial: { fromDate: '', toDate: '', notes: '', acknowledgement: false },
  // Complete means that no field has a text: a single "Required*" is enough to make this false.
  isComplete: values => !Object.values(problemsOfAbsence(values)).some(Boolean),
  // A ticked acknowledgement alone doesn't count as a beginning.
  isBegun: ({ fromDate, toDate, notes }) => !!(fromDate || toDate || notes),
  updatedData: ({ fromDate, toDate, notes }) => ({ from_date: fromDate, to_date: toDate, notes }),
};

/** The days that can be chosen. */
export const absenceBounds = () => ({
  minDate: now().subtract(3, 'month').startOf('month').toDate(),
  maxDate: now().add(1, 'year').endOf('month').toDate(),
});
