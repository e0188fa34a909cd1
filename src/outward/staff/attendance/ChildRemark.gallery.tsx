/*
 * Shows the remark form on its own, starting empty, with both callbacks tied to the gallery's log
 * and the failNext control drawn above the form.
 */
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { ChildRemark } from './ChildRemark';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, save, failNext } = useCallbacks(log);
  return (
    <>
      {failNext}
      <ChildRemark
        t={t}
        onChangeTextCB={tell('onChangeTextCB')}
        handleUpdateVerificationRemark={save('handleUpdateVerificationRemark')}
      />
    </>
  );
};

export default { name: 'ChildRemark', States } satisfies GalleryEntry;
