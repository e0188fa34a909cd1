import { now, readDate, type Dayjs, type DateValue } from '../../core/dates';

export const firstValid = (...dates: Dayjs[]) => dates.find(date => date.isValid());

/** The value read by the format or as ISO 8601; else the fallback, else the present time. */
export const getDateTimeValue = (value: DateValue, format: string, fallback?: DateValue): Dayjs =>
  firstValid(readDate(value, format), readDate(value)) ?? (fallback ? readDate(fallback) : now());

export interface PickerBounds {
  /** The pattern of the reported text, of text bounds and of the value. */
  pickerFomat: string;
  minDate?: DateValue;
  maxDate?: DateValue;
  /** The day that a picked time belongs to: on today it can't be later than now. */
  currentDate?: DateValue;
}

const TIME = 'HH:mm:ss';
const hasTime = (format: string) => /h|LT/i.test(format);
const hasDay = (format: string) => /[DMY]/.test(format);

/** A bound to compare a picked value with. Where only times are picked, it counts on whatever day it lies. */
export function readBound(bound: DateValue, format: string): Dayjs | undefined {
  const date = firstValid(readDate(bound, [format, TIME]), readDate(bound));
  return date && !hasDay(format) ? readDate(date.format(TIME), TIME) : date;
}

/** The picker knows no seconds: within the minute of a bound they are the bound's. */
function borrowSeconds(picked: Dayjs, bound: Dayjs | undefined, isBeyond: (seconds: number) => boolean) {
  const isSameMinute = bound?.format('HH:mm') === picked.format('HH:mm');
  return bound && isSameMinute && isBeyond(picked.second() - bound.second())
    ? picked.second(bound.second())
    : picked;
}

/** What a pick is reported as: text by the format, held within the bounds. */
export function correctPicked(value: Date, { pickerFomat: format, ...props }: PickerBounds): string {
  const min = readBound(props.minDate, format);
  const max = readBound(props.maxDate, format);
  let picked = readDate(value);
  if (hasTime(format)) {
    picked = borrowSeconds(picked, min, seconds => seconds <= 0);
    picked = borrowSeconds(picked, max, seconds => seconds >= 0);
  }
  const text = picked.format(format);
  picked = readDate(text, format);

  if (min && picked < min) return min.format(format);
  if (max) return picked > max ? max.format(format) : text;
  const day = firstValid(readDate(props.currentDate, format), readDate(props.currentDate));
  return day?.isSame(now(), 'day') && picked > now() ? now().format(format) : text;
}
