/*
 * Holds a single leave range in state, since the component keeps none itself. Each update replaces
 * one field, and deleting resets the range to an empty object, which disables the end date again.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { MultipleLeaveUpdation, type LeaveRange } from './MultipleLeaveUpdation';
import { absentReasons } from '../samples';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  const [leave, setLeave] = useState<LeaveRange>({});
  return (
    <MultipleLeaveUpdation
      idx={0}
      leaveData={leave}
      reasons={absentReasons}
      updateLeaveObject={tell('updateLeaveObject', (_idx, value, field) =>
        setLeave({ ...leave, [field]: value }),
      )}
      deleteLeaveRange={tell('deleteLeaveRange', () => setLeave({}))}
    />
  );
};

export default { name: 'MultipleLeaveUpdation', States } satisfies GalleryEntry;
