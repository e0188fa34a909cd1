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

export interface AgendaRow<Entry> {
  dateString: string;
  entry?: Entry;
  /** Names its day; the day's further entries stand below. */
  isFirst: boolean;
}

export const rowsFrom = <Entry>(
  items: AgendaItems<Entry>,
  firstDay: string,
  hideEmptyDates?: boolean,
): AgendaRow<Entry>[] =>
  Object.keys(items)
    .filter(day => day >= firstDay)
    .sort()
    .flatMap((dateString): AgendaRow<Entry>[] =>
      items[dateString].length || hideEmptyDates
        ? items[dateString].map((entry, at) => ({ dateString, entry, isFirst: at === 0 }))
        : [{ dateString, isFirst: true }],
    );
