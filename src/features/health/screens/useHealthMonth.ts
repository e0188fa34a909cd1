import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { now, type Dayjs } from '../../../core/dates';
import { getStartEndDatesOfAMonth } from '../healthDays';
import { fetchActiveChildId } from '../../../state/coreActions';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { getChildHealthRecords } from '../actions/healthRecords';
import type { ChildHealthRecord, HealthRecordQuery } from '../types';

/** The active child's health checks of the chosen month. */
export function useHealthMonth(paging?: HealthRecordQuery['pagination']) {
  const dispatch = useAppDispatch();
  const child = useAppSelector(state => state.activeChildId.childId?.data);
  const held = useAppSelector(state => state.allHealthChecks);
  const [date, setDate] = useState<Dayjs>(now);
  const [showListLoader, setShowListLoader] = useState(false);
  const [answered, setAnswered] = useState('');
  const newest = useRef(0);

  const { fromDate, toDate } = getStartEndDatesOfAMonth(date);
  const wanted = `${child} ${fromDate}`;
  const isKnown = held.owner?.child === child && held.owner?.month === fromDate;

  async function load(page = 1) {
    if (!child) return;
    const run = ++newest.current;
    const pagination = paging && { ...paging, page };
    await dispatch(getChildHealthRecords({ fromDate, toDate, filter: { fkChild: child }, pagination }));
    if (run !== newest.current) return;
    setShowListLoader(false);
    setAnswered(wanted);
  }

  const fetchPage = (page = 1) => {
    setAnswered('');
    setShowListLoader(page > 1);
    return load(page);
  };

  const fetchFirstPage = useEffectEvent(load);
  useEffect(() => void dispatch(fetchActiveChildId()), [dispatch]);
  useEffect(() => void fetchFirstPage(), [child, fromDate]);

  const records: ChildHealthRecord[] = Array.isArray(held.data) ? held.data : [];
  return {
    date,
    setDate,
    fetchPage,
    showListLoader,
    /** Only once the month has come may a screen say that it is empty. */
    state: isKnown ? ('known' as const) : answered === wanted ? ('failed' as const) : ('loading' as const),
    records: records.filter(({ Child }) => Child?.ID === child),
  };
}
