import { DATE_TIME_FORMAT } from '../../constants';
import { now, readDate } from '../../../core/dates';
import type { SearchableSelectOption } from '../parts/SearchableSelect';

export const DAY = 'DD-MMM-YYYY';

export interface CheckInForm {
  selectedChild?: SearchableSelectOption;
  selectedGuardian?: SearchableSelectOption;
  /** "h:mm A" */
  selectedTime?: string;
  remarks: string;
}

/** What is still to be filled in before a child can be checked in or out. */
export const missingFields = (form: CheckInForm): (keyof CheckInForm)[] =>
  (['selectedChild', 'selectedGuardian', 'selectedTime', 'remarks'] as const).filter(field => {
    const value = form[field];
    return typeof value === 'string' ? !value.trim() : !value;
  });

/** The moment to record, of a time on a day; today unless one was chosen. */
export const momentOf = (time = '', day = now().format(DAY)) =>
  readDate(`${day} ${time}`, `${DAY} LT`).format(DATE_TIME_FORMAT.YYYY_MM_DD_HH_mm_ss);
