import { DATE_FORMAT_IS, DATETIME_FORMAT } from '../../core/constants/app';
import { now, readDate } from '../../core/dates';
import { getFullName } from '../../core/text';
import { t } from '../../i18n/t';
import { type ChildByParent, isCheckedIn, isReversed, lacksCheckIn, recordsSince } from './childByParent';
import type { DropOffOption } from './dropOff';

export type Way = 'check_in' | 'check_out';

/** What one scan or one link has begun. It keeps its way and its centre whatever the parent presses meanwhile. */
export interface Visit {
  way: Way;
  /** A missing record that a link asks for is typed in; no check-out follows it. */
  source: 'qr_code' | 'manual';
  centreID: number;
  /** "YYYY-MM-DD" */
  day: string;
  /** Those at the centre, as the backend last knew them. */
  children: ChildByParent[];
  /** The children whose record the backend has taken. */
  recorded: Record<Way, number[]>;
  /** How many of its records are on their way. */
  sending: number;
}

export interface Details {
  person?: DropOffOption;
  /** "hh:mm A", of today. */
  time?: string;
  remarks?: string;
}

const LATE = 2 * 60_000;

export const today = () => now().format(DATE_FORMAT_IS);

export const newVisit = (visit: Pick<Visit, 'way' | 'source' | 'centreID' | 'children'>): Visit => ({
  ...visit,
  day: today(),
  recorded: { check_in: [], check_out: [] },
  sending: 0,
});

/** What was begun yesterday says nothing about who comes or leaves today. */
export const isOfToday = ({ day }: Visit) => day === today();

/**
 * Begins with a press, and says whether what it asks for may still be done: an app that was put away goes on hours
 * later where it stood.
 */
export function followPress(): () => boolean {
  const pressed = Date.now();
  return () => Date.now() - pressed < LATE;
}

/** Why a record of this day can't be added, as the key of a text: it would get today's date. */
export function linkRefusal(day: string): string | undefined {
  const date = readDate(day, DATE_FORMAT_IS);
  if (date.isSame(now(), 'day')) return undefined;
  if (!date.isValid()) return 'error.defaultError';
  return `common.missingCheckInErrorMessage${date.isBefore(now()) ? 'PastDay' : 'DayToCome'}`;
}

/** A time of day as a moment of today, to compare with `schoolClock()`. */
export const timeOfToday = (time: string) => readDate(`${today()} ${time}`, `${DATE_FORMAT_IS} hh:mm A`);

/** The child is in, or has been fetched; perhaps by somebody else, and only since the parent's children were asked for. */
function isDone({ way, source, children }: Visit, child: ChildByParent): boolean {
  // A scan is about now, a link about the morning.
  if (source === 'qr_code' && isReversed(child, way)) return false;
  const isKnown = way === 'check_in' && isCheckedIn(child);
  return isKnown || recordsSince(children, child, way).some(({ status }) => status !== 'declined');
}

/** What is to be done for the chosen children, by what the backend knows of them at the moment. */
export function sortChosen(visit: Visit, ids: number[], latest: ChildByParent[]) {
  const chosen = latest.filter(({ ID }) => ids.includes(ID));
  const open = chosen.filter(child => !isDone(visit, child));
  const waiting = visit.way === 'check_out' ? open.filter(lacksCheckIn) : [];
  return {
    ready: idsOf(open.filter(child => !waiting.includes(child))),
    /** They need a check-in before they can leave. */
    waiting: idsOf(waiting),
    /** A second record would be one too many. */
    done: idsOf(chosen.filter(child => !open.includes(child))),
  };
}

const idsOf = (children: ChildByParent[]) => children.map(({ ID }) => ID);

/** What the backend is sent, but for the person. */
export const recordOf = ({ centreID, source }: Visit, way: Way, idChildren: number[], details: Details) => ({
  idChildren,
  idCentre: centreID,
  checkInOutType: way,
  source,
  ...(details.remarks && { remarks: details.remarks }),
  ...(details.time && { at: timeOfToday(details.time).format(DATETIME_FORMAT) }),
});

/** What the success screen says, once no child waits any more and nothing is on its way. */
export function successOf(visit: Visit, way: Way, waiting: number[]) {
  const ids = visit.recorded[way];
  if (visit.sending || waiting.length || !ids.length || !isOfToday(visit)) return undefined;
  return {
    title: t(way === 'check_in' ? 'common.checkInSuccess' : 'common.checkOutSuccess'),
    message: namesOf(visit, ids),
  };
}

/** What is said of a check-in or check-out that failed. Among several children it names those whom it concerns. */
export function failureOf(way: Way, ids: number[] = [], children: ChildByParent[] = []) {
  const names = children.length > 1 && namesOf({ children }, ids);
  const advice = t('error.checkInOutFailureDescription');
  return {
    title: t(way === 'check_in' ? 'error.checkInFailed' : 'error.checkOutFailed'),
    text: names ? `${names}\n${advice}` : advice,
  };
}

/** One name a line. */
export const namesOf = ({ children }: Pick<Visit, 'children'>, ids: number[]) =>
  children
    .filter(({ ID }) => ids.includes(ID))
    .map(({ firstname, lastname }) => getFullName(firstname, lastname))
    .join('\n');
