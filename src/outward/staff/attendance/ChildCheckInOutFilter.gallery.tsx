/*
 * Shows the filter sheet in the gallery and plays the host that the sheet expects. A level change
 * goes through onLevelChange into chosen, which narrows the class list handed back, so the sheet's
 * response to a new list can be tried with two levels and three classes.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { ChildCheckInOutFilter } from './ChildCheckInOutFilter';
import type { FilterID } from './checkFilter';

const levels = [
  { ID: 1, label: 'Nursery' },
  { ID: 2, label: 'Kindergarten' },
];
const classes = [
  { ID: 11, label: 'Nursery 1', level: 1 },
  { ID: 12, label: 'Nursery 2', level: 1 },
  { ID: 21, label: 'Kindergarten 1', level: 2 },
];

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load } = useCallbacks(log);
  const { visible, hide, openers } = useOpeners();
  // Empty means no narrowing, so all three classes are offered; with [2] only Kindergarten 1 is
  // left.
  const [chosen, setChosen] = useState<FilterID[]>([]);
  return (
    <>
      {openers}
      <ChildCheckInOutFilter
        t={t}
        visible={visible}
        allLevels={levels}
        classList={classes.filter(({ level }) => !chosen.length || chosen.includes(level))}
        loadData={load('loadData')}
        onLevelChange={load('onLevelChange', setChosen)}
        onFilterChange={tell('onFilterChange')}
        toggleHealthModal={tell('toggleHealthModal', hide)}
      />
    </>
  );
};

export default { name: 'ChildCheckInOutFilter', States } satisfies GalleryEntry;
