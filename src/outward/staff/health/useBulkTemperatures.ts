/*
 * Holds the state behind a sheet for entering the temperatures of many children at once, and hands
 * its view the values and handlers it needs. What was entered sits in one `entries` object that is
 * changed through the pure functions of `bulkTemperatures`; records, error and permission to
 * submit are worked out from it at each render. Pages of children are asked for through the props
 * and come back as `childrenData`, which makes the ticks be chosen again.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Dimensions, type NativeScrollEvent } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import { useFeverThreshold } from '../../../kit/useFeverThreshold';
import {
  areAllSelected,
  isDisabled,
  noEntries,
  recordsOf,
  temperatureOf,
  withAllToggled,
  withList,
  withTemperature,
  withTime,
  withToggled,
} from './bulkTemperatures';
import type { BulkTemperatureUpdateModalProps } from './BulkTemperatureUpdateModal';
import { futureTimeMessage, readingTime, today } from '../attendance/checkTimes';
import type { TemperatureChild } from '../types';
import { useSaveAndClose } from '../parts/useSave';
import { useSheetPages } from '../parts/useSheetPages';

/** One counter for all such sheets. */
const pages = { current: KitConstants.PAGE_DEFAULT as number };

/**
 * One shared array, because the list is compared by identity during render. A fresh `[]` each time
 * would look like a new list and set state without end.
 */
const nobody: TemperatureChild[] = [];

export function useBulkTemperatures({
  childrenData,
  date = today(),
  t,
  ...props
}: BulkTemperatureUpdateModalProps) {
  const children = childrenData ?? nobody;
  const list = { children, date };
  const [entries, setEntries] = useState(() => noEntries(list));
  const [showTemperaturePicker, setShowTemperaturePicker] = useState<TemperatureChild['ID'][]>([]);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const bodyTemperatureThreshold = useFeverThreshold();

  const [listed, setListed] = useState(list);
  // Runs during render, so React renders again with the matching entries before anything is shown.
  // `setListed` makes the condition false on that second pass. On the same date `withList` keeps
  // ticks by hand and temperatures.
  if (listed.children !== children || listed.date !== date) {
    setListed(list);
    // What was entered for one day, and could not be saved, never passes to another.
    setEntries(listed.date === date ? withList(entries, list) : noEntries(list));
  }

  // More pages are asked for only while the sheet is visible and fewer children are there than
  // `totalCount`; without a total the count sets no limit.
  const paging = useSheetPages({
    pageRef: pages,
    count: children.length,
    canLoadMore: !!props.visible && children.length < (props.totalCount ?? Infinity),
    ask: (...page) => props.getAllHealthRecords?.(...page),
  });
  const loadFirst = useEffectEvent(() => void paging.load());
  useEffect(() => loadFirst(), []);

  // In the order of ticking, with the default temperature for a ticked child that has none typed.
  const childData = recordsOf(entries, list);
  const errorMessage = futureTimeMessage(t, entries.time);

  const { submit, isSaving, close } = useSaveAndClose(
    () => props.handleBulkUpdate(childData, readingTime(entries.time, childData[0])),
    saved => {
      // The counter outlives the sheet, so it is set back here for the next opening.
      pages.current = KitConstants.PAGE_DEFAULT;
      setShowTemperaturePicker([]);
      // What could not be saved is there at the next opening, to try again.
      if (saved !== false) setEntries(noEntries(list));
      props.closeModal();
    },
    props.visible,
  );

  return {
    childSelected: entries.selected,
    childData,
    temperatureOf: (id: TemperatureChild['ID']) => temperatureOf(entries, id),
    isDisabled: (child: TemperatureChild) => isDisabled(list, entries.time, child),
    areAllSelected: areAllSelected(entries, list),
    showTemperaturePicker,
    time: entries.time,
    errorMessage,
    isRefreshing,
    bodyTemperatureThreshold,
    canSubmit:
      !isSaving &&
      !errorMessage &&
      childData.length > 0 &&
      childData.every(({ markedTemperature }) => markedTemperature),

    // These handlers pass a function to the setter, so two calls before the next render build on
    // each other.
    handleSelectAll: () => setEntries(before => withAllToggled(before, list)),
    onToggleSelectedChild: (id: TemperatureChild['ID']) =>
      setEntries(before => withToggled(before, list, id)),
    handleChildTemperature: (id: TemperatureChild['ID'], value: string) =>
      setEntries(before => withTemperature(before, list, id, value)),
    // Several keypads can be open at once; each child's is opened and closed by itself.
    handleTemperaturePicker: (id: TemperatureChild['ID']) =>
      setShowTemperaturePicker(open =>
        open.includes(id) ? open.filter(other => other !== id) : [...open, id],
      ),
    // The same time again must not reach `withTime`, which would forget what was ticked by hand.
    onTimeChange: (time: string) =>
      setEntries(before => (time === before.time ? before : withTime(before, list, time))),

    // True from a tenth of the window's height before the end: with a window of 800, content of
    // 2000 and a list 600 high, from an offset of 1320.
    isCloseToBottom: ({ layoutMeasurement, contentOffset, contentSize }: NativeScrollEvent) =>
      layoutMeasurement.height + contentOffset.y >= contentSize.height - Dimensions.get('window').height / 10,
    onPageChange: paging.loadNext,
    filling: paging.filling,

    async onPullToRefresh() {
      pages.current = KitConstants.PAGE_DEFAULT;
      setIsRefreshing(true);
      // A pull forgets who was unticked by hand but keeps the ticks, so the list that loads next
      // can tick those children again. It comes before the load, as the arriving list is matched
      // against `byHand`.
      setEntries(before => ({
        ...before,
        byHand: new Map([...before.byHand].filter(([, isOn]) => isOn)),
      }));
      await paging.load(pages.current);
      setIsRefreshing(false);
    },

    handleSubmit: submit,
    handleCancel: close,
  };
}

export { useBulkTemperatures as BulkHandler };
