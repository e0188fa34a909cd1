import dayjs, { type Dayjs, type PluginFunc } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';
import { RELATIVE_TIME_CONFIG, SGT_TIME_OFFSET } from './constants/app';

export type { Dayjs };
export type DateValue = Dayjs | Date | number | string | null | undefined;

/** The library would leave a lone "Y" as it stands; some patterns mean the full year by it. */
const plainPattern = (pattern: string) =>
  pattern.replace(/\[[^\]]*]|Y+|LT/g, part => ({ Y: 'YYYY', LT: 'h:mm A' })[part] ?? part);

/** `date.format()` of an unreadable date is the empty text, so that no screen shows "Invalid Date". */
const formatting: PluginFunc = (_, { prototype }) => {
  const format = prototype.format;
  prototype.format = function (pattern) {
    return this.isValid() ? format.call(this, pattern && plainPattern(pattern)) : '';
  };
};

dayjs.extend(customParseFormat);
dayjs.extend(utc);
dayjs.extend(advancedFormat);
dayjs.extend(formatting);

const UNREADABLE = dayjs(new Date(NaN));

/** How far the phone's clock is behind the server's, in milliseconds. */
let behind = 0;

/** The time as the server has it, once it has told it: a phone's clock may be wrong by minutes or days. */
export const now = (): Dayjs => dayjs(Date.now() + behind);

/** Hears the server's time, which it wrote down, to the second, between these two of the phone's. */
export function hearTime(told: string | undefined, from: number, until: number): void {
  const time = Date.parse(told ?? '');
  const least = time - until;
  const most = time + 1000 - from;
  // Else the phone's clock was set meanwhile.
  if (least <= most) behind = Math.min(Math.max(behind, least), most);
}

/**
 * Reads a date in the phone's time zone; what can't be read is an invalid date (`isValid()`), never the current
 * time. A text is read by the first pattern that fits it exactly (though one with seconds takes a text without
 * them, and a time with AM or PM may be written in any way), and without a pattern as ISO 8601, with "T" or a blank.
 */
export function readDate(value: DateValue, patterns?: string | string[]): Dayjs {
  if (value === null || value === undefined || value === '') return UNREADABLE;
  if (typeof value !== 'string') return dayjs(value);
  if (!patterns) return readIso(value);
  for (const pattern of [patterns].flat().map(plainPattern)) {
    const text = writeHalfOfDayAs(pattern, value.trim());
    for (const variant of new Set([pattern, pattern.replace(':ss', '')])) {
      const date = dayjs(text, variant, true);
      if (date.isValid()) return date;
    }
  }
  return UNREADABLE;
}

function readIso(text: string): Dayjs {
  const [, year, month, day, time = ''] =
    /^(\d{4})-(\d\d)-(\d\d)(?:[T ](\d\d:\d\d(?::\d\d(?:\.\d+)?)?(?:Z|[+-]\d\d:?\d\d)?))?$/i.exec(
      text.trim(),
    ) ?? [];
  const exists = new Date(Date.UTC(+year, +month - 1, +day)).getUTCDate() === +day;
  // The phone's engine is picky: three digits of a second at most, and a colon in the zone.
  const plainTime = time.replace(/(\.\d{3})\d+/, '$1').replace(/([+-]\d\d)(\d\d)$/, '$1:$2');
  return exists ? dayjs(`${year}-${month}-${day}T${plainTime || '00:00'}`) : UNREADABLE;
}

/** Writes AM or PM, and the hour before it, as the pattern has them: the library compares letter by letter. */
function writeHalfOfDayAs(pattern: string, text: string): string {
  const [, blank, letter] = /( ?)([aA])$/.exec(pattern) ?? [];
  if (!letter) return text;
  const zero = pattern.includes('hh') ? '0' : '';
  return text
    .replace(/(^|\s)0?(\d):/, `$1${zero}$2:`)
    .replace(/\s*([ap]m)$/i, (_, half) => blank + (letter === 'a' ? half.toLowerCase() : half.toUpperCase()));
}

/** Writes a date by a pattern; the empty text when it can't be read. */
export const formatDate = (value: DateValue, pattern: string, readBy?: string | string[]): string =>
  readDate(value, readBy).format(pattern);

/** A moment, now unless said, on the clocks of the schools (UTC+8), wherever the phone is. */
export const atSchool = (moment: DateValue = now()): Dayjs => readDate(moment).utcOffset(SGT_TIME_OFFSET);

/** What the schools' clocks show now, as a time of this phone: to compare with texts that carry no zone. */
export const schoolClock = (): Dayjs => readIso(atSchool().format('YYYY-MM-DD HH:mm:ss'));

type CalendarPatterns = { sameElse: string } & Partial<
  Record<'sameDay' | 'nextDay' | 'lastDay' | 'lastWeek' | 'nextWeek', string>
>;

/** A date by the pattern for how near it is: "Today • 09:05 AM". */
export function calendarTime(value: DateValue, patterns: CalendarPatterns): string {
  const date = readDate(value);
  const days = Math.round(date.startOf('day').diff(now().startOf('day'), 'day', true));
  const near =
    (days === 0 && patterns.sameDay) ||
    (days === 1 && patterns.nextDay) ||
    (days === -1 && patterns.lastDay) ||
    (days > 1 && days < 7 && patterns.nextWeek) ||
    (days < -1 && days > -7 && patterns.lastWeek);
  return date.format(near || patterns.sameElse);
}

const AGES = [
  ['year', 'y'],
  ['month', 'M'],
  ['day', 'd'],
  ['hour', 'h'],
  ['minute', 'm'],
] as const;

/** How far a moment is from another: "5m", or "5m ago" and "in 5m" with the words around it. */
export function relativeTime(value: DateValue, from: DateValue = now(), words = true): string {
  const date = readDate(value);
  if (!date.isValid()) return '';
  const other = readDate(from);
  const [unit, key] = AGES.find(([name]) => date.diff(other, name) !== 0) ?? (['second', 's'] as const);
  const count = date.diff(other, unit);
  const text = RELATIVE_TIME_CONFIG[key].replace('%d', String(Math.abs(count)));
  if (!words) return text;
  return (count > 0 ? RELATIVE_TIME_CONFIG.future : RELATIVE_TIME_CONFIG.past).replace('%s', text);
}
