/*
 * Shows the staff check-in temperature sheet in the gallery. Its check-in goes through the tools'
 * `save`, and `failNext` is placed beside the openers, so that a failing check-in can be tried
 * too.
 */
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { StaffCheckinTempModal } from './StaffCheckinTempModal';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, save, failNext } = useCallbacks(log);
  const { visible, hide, openers } = useOpeners();
  return (
    <>
      {openers}
      {failNext}
      <StaffCheckinTempModal
        t={t}
        visible={visible}
        handleCheckin={save('handleCheckin')}
        closeModal={tell('closeModal', hide)}
      />
    </>
  );
};

export default { name: 'StaffCheckinTempModal', States } satisfies GalleryEntry;
