/*
 * Holds the rules for check-ins, attendance and health checks, working straight on the caller's
 * `data`. `recordCheckIn` is the one writer: it checks the whole request first, then stores a
 * record for each child and lets `markPresent` add the attendance row for the day. The other
 * functions read, filter and sort, returning new arrays that callers may reorder. Days and times
 * are kept as text with the year first, so comparing text also compares time.
 */
import { refusal } from '../../core/auth';
import { nextId, passes } from '../../core/query';
import { dayText, present, timeText } from '../../core/time';
import type { Caller, Data } from '../../core/types';
import { childrenOf, parentOf } from '../children/relations';

export interface CheckIn {
  ID: number;
  fkChild: number;
  fkCentre: number;
  type: 'check_in' | 'check_out';
  /**
   * Same as the first ten characters of `time`; `recordCheckIn` derives it so that the two cannot
   * disagree.
   */
  date: string;
  time: string;
  remarks: string;
  status: string;
  source: string;
  /**
   * A user id, unlike `droppedBy`, which holds a parent id: user 101 is parent 1101.
   */
  createdBy: number;
  droppedBy: number | null;
  guardianID: number | null;
  onLeave: boolean;
}

/**
 * Adds `checkIns` to the shared `Data` type from here, so the core types need not know this
 * domain.
 */
declare module '../../core/types' {
  interface Data {
    checkIns: Record<string, CheckIn>;
  }
}

/**
 * Without a `date` the records of all days pass. The result runs from earliest to latest, which
 * callers rely on to find the last check-in.
 */
export const checkInsOf = (data: Data, child: number, date?: unknown): CheckIn[] =>
  Object.values(data.checkIns)
    .filter(record => record.fkChild === child && passes(record.date, date))
    .sort((a, b) => a.time.localeCompare(b.time));

/** The parent who brought or fetched the child. */
export const bringer = (data: Data, { droppedBy }: CheckIn) =>
  Object.values(data.people)
    .map(parentOf)
    .find(({ ID }) => ID === droppedBy);

export interface CheckInRequest {
  idChildren: number[];
  idCentre: number;
  checkInOutType: 'check_in' | 'check_out';
  droppedBy?: number;
  guardianID?: number;
  remarks?: string;
  source?: string;
  at?: string;
}

/** Writes one record for each child, or none at all. */
export function recordCheckIn(caller: Caller, request: CheckInRequest): true {
  const { data, me } = caller;
  const mine = childrenOf(caller);
  // Keeps the order and any repeats of the request; an id that is not the caller's becomes
  // undefined.
  const children = request.idChildren.map(id => mine.find(({ ID }) => ID === id));
  // An undefined child has no centre and so fails the same comparison as a child of another
  // centre. With ids [1, 4] and centre 12, child 1 matches but 4 is undefined, and the request is
  // refused before anything is stored. `Number` lets the centre arrive as text.
  if (!children.length || children.some(child => child?.fkCentre !== Number(request.idCentre)))
    throw refusal('childNotFound');
  // GraphQL checks this enum itself, but a body from the HTTP routes has not been checked until
  // here.
  if (!['check_in', 'check_out'].includes(request.checkInOutType)) throw refusal('Invalid enum value');

  // Read once before the loop, so all children of one request share the same time. An empty `at`
  // counts as missing.
  const time = request.at || timeText(present());
  const date = time.slice(0, 10);
  for (const child of children) {
    const ID = nextId(data.checkIns);
    data.checkIns[ID] = {
      ID,
      fkChild: child!.ID,
      fkCentre: child!.fkCentre!,
      type: request.checkInOutType,
      date,
      time,
      remarks: request.remarks ?? '',
      status: data.newCheckInStatus,
      source: request.source || 'qr_code',
      createdBy: me.ID,
      droppedBy: request.droppedBy ?? null,
      guardianID: request.guardianID ?? null,
      onLeave: false,
    } satisfies CheckIn;
    // Runs for check-outs as well, so a child who is only checked out that day also gets a
    // "present" row.
    markPresent(data, child!.ID, child!.fkClass, time);
  }
  return true;
}

/**
 * Keeps to one attendance row per child and day. A row that is already there keeps its status and
 * its first time.
 */
function markPresent(data: Data, fkChild: number, fkClass: number | null, time: string) {
  const date = time.slice(0, 10);
  if (Object.values<any>(data.attendance).some(row => row.fkChild === fkChild && row.date === date)) return;
  const ID = nextId(data.attendance);
  data.attendance[ID] = { ID, fkChild, fkClass, status: 'present', remarks: '', date, time };
}

/**
 * An unknown code and one stored with another status, such as "expired", both give false.
 */
export const codeIsValid = (data: Data, code: string) =>
  Object.hasOwn(data.centreCodes, code) && data.centreCodes[code] === 'valid';

/** Attendance rows that the caller may see, newest day first. */
export function attendanceOf(caller: Caller, filter: any = {}, idClasses: number[] = []) {
  // The rows are limited to the caller's children before the filter is applied, so a filter can
  // narrow the result but not widen it. A missing filter or an empty class list leaves the rest
  // in.
  const mine = childrenOf(caller).map(({ ID }) => ID);
  return Object.values<any>(caller.data.attendance)
    .filter(
      row =>
        mine.includes(row.fkChild) &&
        passes(row.fkChild, filter?.fkChild) &&
        passes(row.date, filter?.date) &&
        passes(row.status, filter?.status) &&
        (!idClasses?.length || idClasses.includes(row.fkClass)),
    )
    .sort((a, b) => b.date.localeCompare(a.date));
}

/**
 * Each status is counted on its own, while `notPending` is a remainder: 15 present and 5 absent
 * give a total of 20, 0 pending and 20 not pending.
 */
export function countAttendance(rows: { status: string }[]) {
  const having = (status: string) => rows.filter(row => row.status === status).length;
  const pending = having('pending');
  return {
    total: rows.length,
    present: having('present'),
    absent: having('absent'),
    pending,
    notPending: rows.length - pending,
  };
}

/** Health checks of the caller's child between two days, the latest first. */
export function healthChecksOf(caller: Caller, child: unknown, from: string, to: string) {
  const found = childrenOf(caller).filter(({ ID }) => passes(ID, child));
  // Text that starts with a day is cut, not parsed, so no time zone can move it; other forms go
  // through `Date`. Both ends count: a check dated "2024-03-05 00:00:00" is found when `from` and
  // `to` are both that day.
  const day = (text: string) => (/^\d{4}-\d\d-\d\d/.test(text) ? text.slice(0, 10) : dayText(new Date(text)));
  return found.map(each => ({
    child: each,
    checks: Object.values<any>(caller.data.healthChecks)
      .filter(({ fkChild, date }) => fkChild === each.ID && day(date) >= day(from) && day(date) <= day(to))
      .sort((a, b) => b.time.localeCompare(a.time)),
  }));
}
