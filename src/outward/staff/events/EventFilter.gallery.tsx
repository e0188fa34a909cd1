/*
 * Shows EventFilter in the gallery with two levels and three classes, plus the choice that stands
 * for all classes. The selections live in state here and come back through the two save callbacks,
 * while the other callbacks only go through the gallery's helpers.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { EventFilter, type OptionID } from './EventFilter';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load, save, failNext } = useCallbacks(log);
  // EventFilter changes these arrays in place, so saving stores a copy: React would take the same
  // array for no change. Both levels start out selected.
  const [levels, setLevels] = useState<OptionID[]>([1, 2]);
  const [classes, setClasses] = useState<OptionID[]>([]);
  return (
    <>
      <EventFilter
        eventCount={3}
        levelList={[
          { ID: 1, label: 'Infant' },
          { ID: 2, label: 'Nursery' },
        ]}
        classList={[
          { ID: 'allClasses', label: 'All Classes' },
          { ID: 11, label: 'Sunflower' },
          { ID: 12, label: 'Tulip' },
          { ID: 13, label: 'Orchid' },
        ]}
        levelSelected={levels}
        classSelected={classes}
        filterToggleCB={tell('filterToggleCB')}
        setPreviousState={tell('setPreviousState')}
        clearPreviousState={tell('clearPreviousState')}
        removeSelectedClass={load('removeSelectedClass')}
        saveSelectedLevel={save('saveSelectedLevel', next => setLevels([...next]))}
        saveSelectedClass={save('saveSelectedClass', next => setClasses([...next]))}
        applyFilter={load('applyFilter')}
        getLevelCb={tell('getLevelCb')}
      />
      {failNext}
    </>
  );
};

export default { name: 'EventFilter', States } satisfies GalleryEntry;
