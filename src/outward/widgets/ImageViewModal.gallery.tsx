/*
 * Opens the picture viewer on three sample pictures and logs its closing.
 */
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../../kit/gallery';
import { useCallbacks, useOpeners } from '../galleryTools';
import { ImageViewModal } from './ImageViewModal';
import { picture } from '../staff/planning/samples';

const pictures = ['default_event_image', 'frontcase', 'backcase'].map(name => ({ url: picture(name) }));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // hide has to run on close: the viewer can't hide itself and stays until modalVissible turns
  // false.
  const { visible, hide, openers } = useOpeners();
  return (
    <>
      {openers}
      <ImageViewModal
        t={t}
        imageArray={pictures}
        modalVissible={visible}
        modalClose={tell('modalClose', hide)}
      />
    </>
  );
};

export default { name: 'ImageViewModal', States } satisfies GalleryEntry;
