import type { CheckInOut } from './attendanceService';
import { isLevel } from '../../core/children';
import { readDate } from '../../core/dates';

/** One child of the signed-in parent, with the day's check-ins and check-outs in the backend's order. */
export interface ChildByParent {
  ID: number;
  firstname?: string;
  lastname?: string;
  imageKey?: string;
  imageKeyPresignedURL?: string;
  birthCertificate?: string;
  currentLevel?: { ID?: number; fkCentre?: number } | null;
  childClassAt?: { class?: { ID: number; label: string } } | null;
  checkInOuts?: { data?: CheckInOut[] } | null;
  [member: string]: unknown;
}

export const attendsNow = ({ currentLevel }: ChildByParent) => isLevel(currentLevel);

/** The last record of the day, of its type, in the wanted state. */
const last = (child: ChildByParent, type: CheckInOut['type'], fits: (status: string) => boolean) =>
  child.checkInOuts?.data?.findLast(record => record.type === type && fits(record.status));

const isVerified = (status: string) => status === 'verified';
const isLater = (a: CheckInOut, b: CheckInOut | undefined) =>
  !b || readDate(a.time).isAfter(readDate(b.time));

/** The child is at the centre: the staff confirmed that it came, and not that it left since. */
export function isCheckedIn(child: ChildByParent): boolean {
  const checkIn = last(child, 'check_in', isVerified);
  return !!checkIn?.time && isLater(checkIn, last(child, 'check_out', isVerified));
}

export const isCheckOutPending = (child: ChildByParent): boolean =>
  !!last(child, 'check_out', status => status === 'pending');

export const hasVerifiedCheckIn = (child: ChildByParent): boolean => !!last(child, 'check_in', isVerified);

/** Nobody confirmed that the child came, or it has left since; a check-out needs a check-in to follow. */
export function lacksCheckIn(child: ChildByParent): boolean {
  const checkIn = last(child, 'check_in', isVerified);
  return (
    !checkIn ||
    !isLater(
      checkIn,
      last(child, 'check_out', status => status !== 'declined'),
    )
  );
}

/** The child has left since its last check-in, or has come since its last check-out. */
export function isReversed(child: ChildByParent, type: CheckInOut['type']): boolean {
  const stands = (status: string) => status !== 'declined';
  const other = last(child, type === 'check_in' ? 'check_out' : 'check_in', stands);
  return !!other && isLater(other, last(child, type, stands));
}

/** Whether the parent can do anything with this button at all. */
export const canCheckIn = (children: ChildByParent[]) => children.some(child => !isCheckedIn(child));
export const canCheckOut = (children: ChildByParent[]) => children.some(child => !isCheckOutPending(child));

/** The check-ins, or check-outs, that a child didn't have before. */
export function recordsSince(
  before: ChildByParent[],
  child: ChildByParent | undefined,
  type: CheckInOut['type'],
): CheckInOut[] {
  const known = before.find(({ ID }) => ID === child?.ID)?.checkInOuts?.data?.map(({ ID }) => ID);
  return (
    child?.checkInOuts?.data?.filter(record => record.type === type && !known?.includes(record.ID)) ?? []
  );
}
