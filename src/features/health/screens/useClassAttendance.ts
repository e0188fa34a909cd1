import { useState } from 'react';
import { DATE_FORMAT_IS } from '../../../core/constants/app';
import { useToday } from '../../../core/clock';
import { now, readDate, type Dayjs } from '../../../core/dates';
import { useParams } from '../../../frame/useParams';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { getClassAttendance, attendanceOwner } from '../actions/classAttendance';
import type { ClassAttendanceQuery } from '../types';

export const MONTH = 'MMMM YYYY';

/** The end of a month, so that the whole of it is asked for. */
const wholeMonth = (date: Dayjs) => date.endOf('month');

export function useClassAttendance() {
  const { CIDate } = useParams<'ClassAttendance'>();
  const dispatch = useAppDispatch();
  const child = useAppSelector(activeChild);
  const { classAttendanceList, classAttendanceCount, countOwner } = useAppSelector(
    state => state.classAttendanceList,
  );
  const today = readDate(useToday());
  const [picked, setDate] = useState<Dayjs>();
  // A link names a day. Days of its month that have come since are shown, too.
  const linked = readDate(CIDate, DATE_FORMAT_IS);
  const date = picked ?? (linked.isValid() && !linked.isSame(today, 'month') ? linked : today);
  const [filterStatus, setFilterStatus] = useState('');

  const last = date.format(DATE_FORMAT_IS);
  const days: Pick<ClassAttendanceQuery['filter'], 'fkChild' | 'date'> = {
    fkChild: child ?? 0,
    date: [{ gte: date.startOf('month').format(DATE_FORMAT_IS) }, { lte: last }],
  };
  const filter = { ...days, status: filterStatus || null };

  const attendance = useLoaded({
    owner: child ? attendanceOwner(filter) : undefined,
    held: { owner: classAttendanceList.owner, data: classAttendanceList.childAttendance },
    // The child may have come or gone since the parent was here.
    isFresh: () => false,
    async load() {
      // One page holds any month.
      const pagination = { page: 1, perPage: 31 };
      const reply = await dispatch(getClassAttendance({ filter, idClasses: [], pagination, date: last }));
      return reply && (reply.data?.getClassAttendance?.data ?? []);
    },
  });

  const isCounted = JSON.stringify(countOwner) === JSON.stringify(attendanceOwner(days));
  return {
    ...attendance,
    date,
    filterStatus,
    /** Nothing until the counts of just these days have come. */
    counts: isCounted ? classAttendanceCount : undefined,
    handleStatusFilterCB: setFilterStatus,
    goToPreviousMonth: () => setDate(wholeMonth(date.startOf('month').subtract(1, 'month'))),
    goToNextMonth: () => setDate(wholeMonth(date.startOf('month').add(1, 'month'))),
    onDateChange(month: string) {
      const picked = readDate(month, MONTH);
      setDate(picked.isAfter(now()) ? now() : wholeMonth(picked));
    },
  };
}
