/*
 * Words the time of a broadcast relative to today. The audience and the tab decide which date
 * counts, and one set of patterns serves them all.
 */
import { KitConstants } from '../../core/constants/kit';
import { calendarTime, type DateValue } from '../../core/dates';

export interface BroadcastTimes {
  tabIndex?: number;
  isParentApp?: boolean;
  createdAt?: DateValue;
  publishedDate?: DateValue;
  updatedAt?: DateValue;
  recalledDate?: DateValue;
}

const FAR = 'DD MMM YYYY, hh:mm A';
const patterns = {
  lastDay: '[Yesterday], hh:mm A',
  sameDay: '[Today], hh:mm A',
  nextDay: '[Tomorrow], hh:mm A',
  nextWeek: 'dddd • h:mm A',
  sameElse: FAR,
};

/**
 * With no usable date the result is an empty string. A sent broadcast ignores recalledDate and
 * updatedAt, and the others ignore publishedDate and createdAt.
 */
export function broadcastTime({ tabIndex, isParentApp, ...times }: BroadcastTimes): string {
  const isSent = isParentApp || tabIndex === KitConstants.SENT_TAB_INDEX;
  return calendarTime(
    isSent ? times.publishedDate || times.createdAt : times.recalledDate || times.updatedAt,
    patterns,
  );
}
