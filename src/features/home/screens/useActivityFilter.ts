/*
 * Holds the state behind the filter sheet and the rules for its dates. Edits go through `change`
 * into a local copy, from which `isEmpty` and `isInvalid` are worked out on every render. The
 * parent learns of the copy only through `sendFilterValues`.
 */
import { useState } from 'react';
import { DATE_MONTH_FORMAT } from '../../../core/constants/app';
import { now, readDate } from '../../../core/dates';
import type { HomeFeedFilter } from '../feedRequest';

export interface HomeFilterProps {
  filterData: HomeFeedFilter;
  submitFilterCB: (filter: HomeFeedFilter) => void;
  backBtnCB: (open: false) => void;
}

/**
 * The same day in both fields is valid; only a To before the From is not, such as 04 Mar 2024
 * after 05 Mar 2024.
 */
const isInvalidRange = ({ fromDate, toDate }: HomeFeedFilter): boolean =>
  readDate(toDate, DATE_MONTH_FORMAT).isBefore(readDate(fromDate, DATE_MONTH_FORMAT));

/** The range of one date: the year of the other one, else all up to now. */
export function boundsBy(otherDate: string) {
  const other = readDate(otherDate, DATE_MONTH_FORMAT);
  return other.isValid()
    ? { minDate: other.startOf('year'), maxDate: other.endOf('year') }
    : { maxDate: now() };
}

/** A copy of the filter to work on, which counts only once it is applied. */
export function useActivityFilter({ filterData, submitFilterCB, backBtnCB }: HomeFilterProps) {
  // `filterData` counts only on the first render; a later change of the prop doesn't reach a sheet
  // that is already open.
  const [filter, setFilter] = useState(filterData);
  // Builds on the filter of the current render, so of two calls in one handler the second would
  // undo the first. Fields that change together must go into one call, as in `handleFormReset`.
  const change = (changes: Partial<HomeFeedFilter>) => setFilter({ ...filter, ...changes });
  const { activityType } = filter;
  return {
    ...filter,
    isEmpty: !activityType.length && !filter.fromDate && !filter.toDate,
    isInvalid: isInvalidRange(filter),
    handleSetFromDate: (fromDate: string) => change({ fromDate }),
    handleSetToDate: (toDate: string) => change({ toDate }),
    handleActivityType: (type: string) =>
      change({
        activityType: activityType.includes(type)
          ? activityType.filter(picked => picked !== type)
          : [...activityType, type],
      }),
    handleFormReset: () => change({ activityType: [], fromDate: '', toDate: '' }),
    onClickBackBtn: () => backBtnCB(false),
    sendFilterValues() {
      submitFilterCB(filter);
      backBtnCB(false);
    },
  };
}
