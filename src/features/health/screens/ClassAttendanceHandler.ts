/*
 * Keeps the month and status chosen for a child's attendance, asks for the matching rows and reads
 * them back from the store. Any change of the active child, the status or the last day starts a
 * new request. The replies land in a shared slice, so rows and counts are handed out only if their
 * owner fits what is chosen now.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { DATE_FORMAT_IS } from '../../../core/constants/app';
import { now, readDate, type Dayjs } from '../../../core/dates';
import { readId } from '../../../core/text';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { getClassAttendance, rangeOf } from '../actions/classAttendance';
import type { AttendanceCount, ChildAttendance, ClassAttendanceQuery } from '../types';

export const MONTH = 'MMMM YYYY';

/** The end of a month, so that the whole of it is asked for. */
const wholeMonth = (date: Dayjs) => date.endOf('month');

/** A hook, in spite of its name. */
export function ClassAttendanceHandler() {
  const { childID, CIDate } = (useRoute().params ?? {}) as { childID?: string; CIDate?: string };
  const dispatch = useAppDispatch();
  const activeChildId = useAppSelector(state => state.activeChildId.childId?.data);
  const held = useAppSelector(state => state.classAttendanceList);

  // The day in the route is the last one shown: 10 March gives 1 to 10 March. A missing or
  // unreadable day falls back to today.
  const [date, setDate] = useState(() => {
    const day = readDate(CIDate, DATE_FORMAT_IS);
    return day.isValid() ? day : now();
  });
  const [filterStatus, setFilterStatus] = useState('');
  const [showFlatListLoader, setShowFlatListLoader] = useState(false);
  const newest = useRef(0);

  const last = date.format(DATE_FORMAT_IS);
  // An empty status becomes null, which stands for no filter. The child in the route goes before
  // the active one, and 0 means that there is none.
  const filter: ClassAttendanceQuery['filter'] = {
    date: [{ gte: date.startOf('month').format(DATE_FORMAT_IS) }, { lte: last }],
    status: filterStatus || null,
    fkChild: readId(childID ?? activeChildId) ?? 0,
  };
  const range = rangeOf(filter);

  async function getClassAttendanceList() {
    if (!filter.fkChild) return;
    // Numbers the requests so that only the latest one ends the loader. If the filter changes
    // while run 1 is under way, run 2 starts; when run 1 returns, newest is 2 and the loader stays
    // on.
    const run = ++newest.current;
    setShowFlatListLoader(true);
    const pagination = { page: 1, perPage: 20 };
    await dispatch(getClassAttendance({ filter, idClasses: [], pagination, date: last }));
    if (run === newest.current) setShowFlatListLoader(false);
  }

  // An effect event sees the values of the latest render without being a dependency of the effect
  // itself.
  const fetchPageData = useEffectEvent(getClassAttendanceList);
  useEffect(() => void fetchPageData(), [activeChildId, filterStatus, last]);

  const { owner, childAttendance } = held.classAttendanceList;
  // The status counts for the rows but not for the counts below, which therefore stay visible when
  // only the filter changes.
  const isListed = owner?.range === range && owner.status === filter.status;
  const isCounted = held.countOwner?.range === range;
  return {
    date,
    filterStatus,
    showFlatListLoader,
    records: (isListed && childAttendance ? childAttendance : []) as ChildAttendance[],
    /** Nothing until the counts of just these days have come. */
    counts: isCounted ? (held.classAttendanceCount as AttendanceCount) : undefined,
    fetchPageData: getClassAttendanceList,
    handleStatusFilterCB: setFilterStatus,
    goToPreviousMonth: () => setDate(wholeMonth(date.startOf('month').subtract(1, 'month'))),
    goToNextMonth: () => setDate(wholeMonth(date.startOf('month').add(1, 'month'))),
    // The picked text names only a month. In mid-May, April gives 30 April and June, being in the
    // future, gives today.
    onDateChange(month: string) {
      const picked = readDate(month, MONTH);
      setDate(picked.isAfter(now()) ? now() : wholeMonth(picked));
    },
  };
}
