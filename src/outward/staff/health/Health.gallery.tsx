/*
 * Shows the injury screen for each sample child, with a small constant store in place of a server.
 * Health data and injury types start undefined and are set when the screen calls its two loaders,
 * so the state before loading can be seen too. Saving does not write to the store, so a reload
 * gives the same injuries again.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { today } from '../attendance/checkTimes';
import { Health } from './Health';
import type { InjuryRecord } from './HealthUtils';
import { check, forEachChild, injuryTypes, teacher } from '../samples';

/**
 * Keyed by child ID. Only child 1 has an injury; for another ID the loader falls back on an empty
 * list, so loading still ends with data. The point is kept as percentages in text.
 */
const stored: Record<number, InjuryRecord[]> = {
  1: [
    {
      pointX: '58%',
      pointY: '78%',
      time: check('check_in', '09:05:00').time,
      remarks: 'Fell off the slide',
      healthCheckType: { ID: 1, description: 'Bruise' },
      user: teacher,
    },
  ],
};

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load, save, failNext } = useCallbacks(log);
  const { subject, openers } = useOpeners(forEachChild);
  // Undefined stands for not loaded yet, which differs from loaded with an empty list.
  const [health, setHealth] = useState<{ data: InjuryRecord[] }>();
  const [types, setTypes] = useState<typeof injuryTypes>();
  return (
    <>
      {openers}
      {failNext}
      <Health
        t={t}
        childId={subject.ID}
        date={today()}
        schoolId={3}
        userDetails={{ me: teacher }}
        isChildAttendance
        health={health}
        injuryTypes={types}
        getHealthData={load('getHealthData', ({ childId }) => setHealth({ data: stored[childId] ?? [] }))}
        fetchInjuryTypes={load('fetchInjuryTypes', () => setTypes(injuryTypes))}
        updateInjury={save('updateInjury')}
        handleClose={tell('handleClose')}
      />
    </>
  );
};

export default { name: 'Health', States } satisfies GalleryEntry;
