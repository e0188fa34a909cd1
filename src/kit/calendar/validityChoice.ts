/*
 * Holds the rules for choosing how long something is valid: without an end, or over a range of
 * days. `openingChoice` turns stored data into the state being edited, `canConfirm` judges that
 * state, and `choiceOf` turns it into the result, with today for missing days.
 */
import { KitConstants } from '../../core/constants/kit';
import { formatDate, now } from '../../core/dates';

const DAY = 'YYYY-MM-DD';
const { INDEFINITE, DATE_RANGE } = KitConstants;

/** Days as "YYYY-MM-DD". */
export interface ValidityData {
  type?: typeof INDEFINITE | typeof DATE_RANGE;
  fromDate?: string;
  toDate?: string;
  applyToAll?: boolean;
}

export interface ValidityChoice {
  indefinite?: true;
  dateRange?: true;
  fromDate: string;
  /** Only of a range. */
  toDate?: string;
  applyToAll: boolean;
}

/**
 * Without a type it is a range. An empty formatted text becomes undefined, so that `??` in
 * `choiceOf` can put today in its place.
 */
export const openingChoice = ({ type = DATE_RANGE, fromDate, toDate, applyToAll = false }: ValidityData) => ({
  type,
  fromDate: formatDate(fromDate, DAY) || undefined,
  toDate: formatDate(toDate, DAY) || undefined,
  applyToAll,
});

type Chosen = ReturnType<typeof openingChoice>;

/**
 * Days in this form sort as text just as they do in time. Equal days pass, as a range of one day.
 */
export const isEndBeforeStart = ({ type, fromDate, toDate }: Chosen) =>
  type === DATE_RANGE && !!fromDate && !!toDate && toDate < fromDate;

/**
 * A start without an end is refused, yet a range with neither passes and becomes today to today.
 */
export const canConfirm = (chosen: Chosen) =>
  chosen.type === INDEFINITE || (!isEndBeforeStart(chosen) && !(chosen.fromDate && !chosen.toDate));

export function choiceOf({ type, fromDate, toDate, applyToAll }: Chosen): ValidityChoice {
  const today = now().format(DAY);
  return type === INDEFINITE
    ? { indefinite: true, fromDate: fromDate ?? today, applyToAll }
    : { dateRange: true, fromDate: fromDate ?? today, toDate: toDate ?? today, applyToAll };
}
