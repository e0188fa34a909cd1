/*
 * Shows the confirm sheet for a sample child picked through the openers, with hide given to both
 * verifyAction and handleClose. The ID decides the case: 1 gives a check-in at 09:05:00, any other
 * a check-out at 14:05:00, so both wordings can be tried.
 */
import { now } from '../../../core/dates';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { ConfirmChildCheckin } from './ConfirmChildCheckin';
import { forEachChild } from '../samples';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, save, failNext } = useCallbacks(log);
  const { subject, visible, hide, openers } = useOpeners(forEachChild);
  return (
    <>
      {openers}
      {failNext}
      <ConfirmChildCheckin
        translate={t}
        visible={visible}
        firstName={subject.firstname}
        lastName={subject.lastname}
        date={now()}
        isCheckIn={subject.ID === 1}
        checkInOutTime={subject.ID === 1 ? '09:05:00' : '14:05:00'}
        verifyAction={save('verifyAction', hide)}
        handleClose={tell('handleClose', hide)}
      />
    </>
  );
};

export default { name: 'ConfirmChildCheckin', States } satisfies GalleryEntry;
