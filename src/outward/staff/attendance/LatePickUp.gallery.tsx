/*
 * Shows the late pick-up sheet for one sample child at a time, with the openers choosing the
 * child. The staff options start empty and are filled when the sheet calls findAllStaff, so the
 * state before loading can be seen too. Saving and closing both end in hide.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { LatePickUp } from './LatePickUp';
import { check, forEachChild, guardians, teacher } from '../samples';
import type { StaffOption } from './staffOnDuty';

/**
 * The index is offset by 7, so the four options run from staff-7 with Id 7 to staff-10 with Id 10.
 */
const staff: StaffOption[] = ['Grace Lee', 'Hui Wong', 'Raj Pillai', 'Siew Ling'].map((name, at) => ({
  name,
  value: `staff-${at + 7}`,
  Id: at + 7,
}));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load, save, failNext } = useCallbacks(log);
  // A child offered here needs an entry in guardians under its ID, or the map over it throws.
  const { subject, visible, hide, openers } = useOpeners(forEachChild);
  const [options, setOptions] = useState<StaffOption[]>([]);
  return (
    <>
      {openers}
      {failNext}
      <LatePickUp
        translate={t}
        isVisible={visible}
        childData={{
          ...subject,
          childRelations: { data: guardians[subject.ID].map(user => ({ isGuardian: true, user })) },
        }}
        checkInOutTime={check('check_out', '19:05:00').time}
        confirmedLatePickup={subject.ID === 2 ? { staffsOnDuty: [{ ...teacher, id: 7 }] } : undefined}
        options={options}
        centerId="12"
        findAllStaff={load('findAllStaff', () => setOptions(staff))}
        handleSubmit={save('handleSubmit', hide)}
        handleClose={tell('handleClose', hide)}
      />
    </>
  );
};

export default { name: 'LatePickUp', States } satisfies GalleryEntry;
