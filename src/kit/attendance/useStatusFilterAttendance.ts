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

/** The chosen status: none without a press, and again whenever the owner names another. */
export function useStatusFilterAttendance(
  selectedFilterStatus: string,
  handleStatusFilterCB?: (status: string) => void,
) {
  const [filterStatus, setFilterStatus] = useState(selectedFilterStatus);
  const [lastSelected, setLastSelected] = useState(selectedFilterStatus);
  if (selectedFilterStatus !== lastSelected) {
    setLastSelected(selectedFilterStatus);
    setFilterStatus(selectedFilterStatus);
  }

  const tell = useEffectEvent((status: string) => handleStatusFilterCB?.(status));
  useEffect(() => tell(selectedFilterStatus), [selectedFilterStatus]);

  const handleStatusFilter = (status: string) => {
    setFilterStatus(status);
    handleStatusFilterCB?.(status);
  };

  return { filterStatus, handleStatusFilter };
}
