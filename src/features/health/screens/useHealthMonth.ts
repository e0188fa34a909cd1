/*
 * Loads the active child's health checks for a month and hands them out with the month and its
 * setter. The chosen month sets the query, the query sets the owner, and the owner tells useLoaded
 * whose data is wanted.
 */
import { useState } from 'react';
import { useToday } from '../../../core/clock';
import { readDate, type Dayjs } from '../../../core/dates';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { getChildHealthRecords, healthRecordsOwner } from '../actions/healthRecords';
import { getStartEndDatesOfAMonth } from '../healthDays';
import type { HealthRecordQuery } from '../types';

/** The active child's health checks of the chosen month. */
export function useHealthMonth(paging?: HealthRecordQuery['pagination']) {
  const dispatch = useAppDispatch();
  const child = useAppSelector(activeChild);
  const today = useToday();
  const [picked, setDate] = useState<Dayjs>();
  // Follows today until a month is picked.
  const date = picked ?? readDate(today);

  // Without a child there is no query, hence no owner and nothing to load.
  const query = child && {
    ...getStartEndDatesOfAMonth(date),
    filter: { fkChild: child },
    pagination: paging,
  };
  const checks = useLoaded({
    owner: query ? healthRecordsOwner(query) : undefined,
    held: useAppSelector(state => state.allHealthChecks),
    // A child may have been measured since the parent was here.
    isFresh: () => false,
    // The page number goes into the query only if the caller asked for paging; otherwise no
    // pagination is sent.
    async load(page) {
      if (!query) return undefined;
      const records = await dispatch(
        getChildHealthRecords({ ...query, pagination: paging && { ...paging, page } }),
      );
      return records?.flatMap(record => record.HealthCheckRecords ?? []);
    },
  });

  // The child's own entries only, since callers pass them to mapDataByDay, which reads just the
  // first.
  return { ...checks, records: checks.data?.filter(({ Child }) => Child?.ID === child) ?? [], date, setDate };
}
