/*
 * Sorts attendance counts into fixed slots and keeps the chosen status. A press and a changed
 * selection take the same path, so both update the state and tell the caller.
 */
import { useEffect, useEffectEvent, useState } from 'react';

export interface FilterCount {
  filter: string;
  count: number;
}

const slots = {
  all: ['all'],
  present: ['present', 'check_in'],
  absent: ['absent', 'missing'],
  leave: ['leave'],
  sick: ['sick'],
};

type Slot = keyof typeof slots;

/** The entry of each slot; staff screens count check-ins in place of presence. */
export const transformData = (counts?: FilterCount[] | null) =>
  Object.fromEntries(
    Object.entries(slots).map(([slot, filters]) => [
      slot,
      counts?.find(({ filter }) => filters.includes(filter)),
    ]),
  ) as Record<Slot, FilterCount | undefined>;

/** A hook, in spite of its name. */
export function StatusFilterAttendanceHandler(
  selectedFilterStatus: string,
  handleStatusFilterCB?: (status: string) => void,
) {
  const [filterStatus, setFilterStatus] = useState('');

  const handleStatusFilter = (status: string) => {
    setFilterStatus(status);
    handleStatusFilterCB?.(status);
  };

  const select = useEffectEvent(handleStatusFilter);
  // Runs after the first render too, so the caller hears the initial status, even an empty one.
  // The effect event keeps a new callback from running it again.
  useEffect(() => select(selectedFilterStatus), [selectedFilterStatus]);

  return { filterStatus, handleStatusFilter };
}
