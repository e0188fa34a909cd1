import { formatDate, now, readDate } from '../../core/dates';
import type { EventRecord } from './types';

/** Up to the end of the deadline's day. Null closes the invitation; a record that names none leaves it open. */
export function takesReplies({ rsvpDeadline }: Pick<EventRecord, 'rsvpDeadline'>): boolean {
  if (rsvpDeadline === undefined) return true;
  const deadline = readDate(rsvpDeadline);
  return deadline.isValid() && !now().isAfter(deadline, 'day');
}

export const dayOf = (time?: string | null) => formatDate(time, 'DD/MM/YYYY');
export const hourOf = (time?: string | null) => formatDate(time, 'h:mm A');
