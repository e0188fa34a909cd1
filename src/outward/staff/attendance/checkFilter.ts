import { DATE_TIME_FORMAT } from '../../constants';
import { readDate, type Dayjs } from '../../../core/dates';

export type FilterID = number | string;

export interface CheckInOutFilter {
  classes: FilterID[];
  levels: FilterID[];
  /** "YYYY-MM-DD HH:mm:ss" */
  fromDate?: string;
  toDate?: string;
}

const { DD_MMM_YYYY, YYYY_MM_DD_HH_mm_ss } = DATE_TIME_FORMAT;
const TIMES = ['hh:mm A', 'h:mm A'];

/** A time of day, with or without a leading zero. */
export const readTime = (text: string): Dayjs => readDate(text, TIMES);

/** What the host filters by. The window ends with the last second of its last minute. */
export function buildFilter(
  { classes, levels }: Pick<CheckInOutFilter, 'classes' | 'levels'>,
  day: string,
  from: string,
  to: string,
): CheckInOutFilter {
  const at = (time: string) =>
    readDate(
      `${day} ${time}`,
      TIMES.map(pattern => `${DD_MMM_YYYY} ${pattern}`),
    );
  return {
    classes,
    levels,
    ...(from && { fromDate: at(from).format(YYYY_MM_DD_HH_mm_ss) }),
    ...(to && { toDate: at(to).endOf('minute').format(YYYY_MM_DD_HH_mm_ss) }),
  };
}
