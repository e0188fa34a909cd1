import { now, readDate, type Dayjs } from '../../core/dates';

export const DAY_KEY = 'YYYY-MM-DD';

export interface AgendaDay {
  year: number;
  month: number;
  day: number;
  /** In seconds. */
  timestamp: number;
  dateString: string;
}

/** The entries of each day, by "YYYY-MM-DD". */
export type AgendaItems<Entry> = Record<string, Entry[]>;

export const toAgendaDay = (date: Dayjs): AgendaDay => ({
  year: date.year(),
  month: date.month() + 1,
  day: date.date(),
  timestamp: date.unix(),
  dateString: date.format(DAY_KEY),
});

/** The day that a picked "DD-MM-YYYY" names, if it names one. */
export function readJump(text: string): AgendaDay | undefined {
  const date = readDate(text, 'DD-MM-YYYY');
  return date.isValid() ? toAgendaDay(date) : undefined;
}

export const isToday = (dateString: string) => dateString === now().format(DAY_KEY);

/** Days with entries get a dot, days with none are greyed; of a day without a list nothing is known yet. */
export const markDays = (items: AgendaItems<unknown>) =>
  Object.fromEntries(
    Object.entries(items).map(([day, entries]) => [
      day,
      entries.length ? { marked: true } : { disabled: true },
    ]),
  ) as Record<string, { marked?: true; disabled?: true }>;

export const monthOf = (dateString: string) => dateString.slice(0, 7);

const monthAfter = (month: string, count = 1) =>
  readDate(`${month}-01`).add(count, 'month').format('YYYY-MM');

/** How far past its last row a list that has too little to show looks for more. */
const MONTHS_AHEAD = 2;

/**
 * The month, "YYYY-MM", whose entries are wanted next while a day stands at the top: the first of those that the next
 * `count` rows reach into, or that may still fill the list, that isn't `known`. One at a time spares a slow line.
 */
export function monthWanted(
  rows: AgendaRow<unknown>[],
  top: string,
  { count, known }: { count: number; known: ReadonlySet<string> },
): string | undefined {
  const next = rows.filter(({ dateString }) => dateString >= top).slice(0, count);
  const reached = monthOf(next.at(-1)?.dateString ?? top);
  const last = next.length < count ? monthAfter(reached, MONTHS_AHEAD) : reached;
  for (let month = monthOf(top); month <= last; month = monthAfter(month))
    if (!known.has(month)) return month;
  return undefined;
}

export interface AgendaRow<Entry> {
  dateString: string;
  entry?: Entry;
  /** Names its day; the day's further entries stand below. */
  isFirst: boolean;
  /** It begins another month than the row above it, or than the chosen day. */
  isOfNewMonth: boolean;
}

export const rowsFrom = <Entry>(
  items: AgendaItems<Entry>,
  firstDay: string,
  hideEmptyDates?: boolean,
): AgendaRow<Entry>[] =>
  Object.keys(items)
    .filter(day => day >= firstDay && (items[day].length || !hideEmptyDates))
    .sort()
    .flatMap((dateString, index, days): AgendaRow<Entry>[] => {
      const isOfNewMonth = monthOf(dateString) !== monthOf(days[index - 1] ?? firstDay);
      const entries: (Entry | undefined)[] = items[dateString].length ? items[dateString] : [undefined];
      return entries.map((entry, at) => ({
        dateString,
        entry,
        isFirst: at === 0,
        isOfNewMonth: at === 0 && isOfNewMonth,
      }));
    });
