import type { CheckInOut } from '../types';

export interface AttendedDay {
  checkIn?: CheckInOut[] | null;
  checkOut?: CheckInOut[] | null;
  status?: unknown;
  date?: unknown;
}

/** Their texts sort as the times do. Records of one moment stay as they stood, check-ins first. */
export const latestFirst = ({ checkIn, checkOut }: AttendedDay): CheckInOut[] =>
  [...(checkIn ?? []), ...(checkOut ?? [])].sort(({ time: a = '' }, { time: b = '' }) =>
    a === b ? 0 : a < b ? 1 : -1,
  );

interface MonthCounts {
  presentCount?: number;
  latePickUpCount?: number;
  absentCount?: number;
  totalWorking?: number;
}

/** Shares of a month's working days, each rounded by itself. A month without any has none. */
export function monthShares({ totalWorking, ...counts }: MonthCounts) {
  const shareOf = (days = 0) => (totalWorking ? Math.round((days / totalWorking) * 100) : 0);
  const present = shareOf(counts.presentCount);
  const late = shareOf(counts.latePickUpCount);
  return { present, late, absent: shareOf(counts.absentCount), attendance: present + late };
}
