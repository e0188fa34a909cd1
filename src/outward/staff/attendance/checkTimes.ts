import { KitConstants } from '../../../core/constants/kit';
import { DATE_TIME_FORMAT } from '../../constants';
import { now, readDate } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { isCheckInAtTheMoment } from '../../Utils';
import type { CheckInOut, TemperatureChild } from '../types';

const { DD_MMM_YYYY, DD_MMM_YYYY_HH_MM_SS, YYYY_MM_DD_HH_mm_ss } = DATE_TIME_FORMAT;

/** How the staff's widgets show and report a time of day. */
export const TIME_OF_DAY = 'hh:mm A';

export const timeNow = () => now().format(TIME_OF_DAY);
export const today = () => now().format(DD_MMM_YYYY);

type Child = Pick<TemperatureChild, 'checkInOuts' | 'currentChildInCentre'>;

export const checkInsOf = (child?: Child | null): CheckInOut[] =>
  child?.checkInOuts?.data?.filter(({ type }) => type === KitConstants.CHECK_IN) ?? [];

export const lastCheckIn = (child?: Child | null): CheckInOut | undefined => checkInsOf(child).at(-1);

/** The time of day to record for a reading: within the minute of the last check-in, a second after it. */
export const readingTime = (time: string, child?: Child | null): string =>
  isCheckInAtTheMoment(time, checkInsOf(child));

/** The moment of a reading that is taken at a time of day ("hh:mm A") on a day ("DD MMM YYYY"). */
export const readingInstant = (day: string, time: string, child?: Child | null) =>
  readDate(`${day} ${readingTime(time, child)}`, DD_MMM_YYYY_HH_MM_SS);

/**
 * Whether a child was in school then: "later" when it checked in only afterwards, "unknown" when nobody has checked in
 * a child that isn't in the centre either.
 */
export function presenceAt(day: string, time: string, child?: Child | null): 'here' | 'later' | 'unknown' {
  const arrival = readDate(lastCheckIn(child)?.time, YYYY_MM_DD_HH_mm_ss);
  if (!arrival.isValid()) return child?.currentChildInCentre ? 'here' : 'unknown';
  return readingInstant(day, time, child).isBefore(arrival) ? 'later' : 'here';
}

/** Whether a time of day is still to come today, whatever day it is meant for. */
export const isLaterThanNow = (time: string): boolean => readDate(time, TIME_OF_DAY).isAfter(now());

/** What stands under a time that is still to come; nothing under any other. */
export const futureTimeMessage = (t: Translate, time: string): string =>
  isLaterThanNow(time) ? t('common.errorMessageFutureTime', { currentTime: timeNow() }) : '';
