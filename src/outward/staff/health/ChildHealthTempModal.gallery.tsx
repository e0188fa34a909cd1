/*
 * Shows the single-child temperature sheet for the chosen sample child and logs what it sends.
 * Closing only turns visible off and leaves the sheet mounted, so kept entries can be seen by
 * opening the same child again.
 */
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { ChildHealthTempModal } from './ChildHealthTempModal';
import { forEachChild } from '../samples';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, save, failNext } = useCallbacks(log);
  const { subject, visible, hide, openers } = useOpeners(forEachChild);
  return (
    <>
      {openers}
      {failNext}
      <ChildHealthTempModal
        t={t}
        visible={visible}
        childData={subject}
        handleCheckin={save('handleCheckin')}
        closeModal={tell('closeModal', hide)}
      />
    </>
  );
};

export default { name: 'ChildHealthTempModal', States } satisfies GalleryEntry;
