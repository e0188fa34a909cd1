/*
 * Reads a value in the given format, then without it, and otherwise returns the fallback or the
 * present moment.
 */
import { now, readDate, type DateValue } from '../../core/dates';
import { firstValid } from '../../kit/calendar/pickedDate';

export const getDate = <Fallback = Date>(value: DateValue, format: string, fallback?: Fallback) =>
  firstValid(readDate(value, format), readDate(value))?.toDate() ?? fallback ?? now().toDate();
