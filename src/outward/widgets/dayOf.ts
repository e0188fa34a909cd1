import { formatDate, type DateValue } from '../../core/dates';

/** A day as posts write it. */
export const dayOf = (date: DateValue): string => formatDate(date, 'DD MMM YYYY');
