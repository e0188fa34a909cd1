import { readDate } from '../../core/dates';
import type { LeaveType } from './types';

export const PICKED = 'DD-MM-YYYY';

export interface LeaveDays {
  fromDate: string;
  toDate: string;
}

export interface LeaveForm extends LeaveDays {
  leaveType?: LeaveType;
  comment: string;
}

export const emptyForm: LeaveForm = { fromDate: '', toDate: '', comment: '' };

/** The texts to show under the fields, by their keys; empty ones for what is right. */
export function leaveErrors({ fromDate, toDate, leaveType }: LeaveForm) {
  const required = (value?: string) => (value ? '' : 'accountAndSettings.requiredField');
  const isBackwards = fromDate && toDate && readDate(toDate, PICKED).isBefore(readDate(fromDate, PICKED));
  return {
    fromDate: required(fromDate),
    toDate: isBackwards ? 'error.invalidDateRangeSelected' : required(toDate),
    leaveType: required(leaveType?.description),
  };
}

/** A child who is away for just one whole calendar month loses that month's subsidy. */
export function isWholeMonth({ fromDate, toDate }: LeaveDays): boolean {
  const from = readDate(fromDate, PICKED);
  return fromDate === from.startOf('month').format(PICKED) && toDate === from.endOf('month').format(PICKED);
}
