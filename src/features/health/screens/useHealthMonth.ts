import { useState } from 'react';
import { now, type Dayjs } from '../../../core/dates';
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
  const [date, setDate] = useState<Dayjs>(now);

  const query = child && {
    ...getStartEndDatesOfAMonth(date),
    filter: { fkChild: child },
    pagination: paging,
  };
  const checks = useLoaded({
    owner: query ? healthRecordsOwner(query) : undefined,
    held: useAppSelector(state => state.allHealthChecks),
    async load(page) {
      if (!query) return undefined;
      const records = await dispatch(
        getChildHealthRecords({ ...query, pagination: paging && { ...paging, page } }),
      );
      return records?.flatMap(record => record.HealthCheckRecords ?? []);
    },
  });

  return { ...checks, records: checks.data?.filter(({ Child }) => Child?.ID === child) ?? [], date, setDate };
}
