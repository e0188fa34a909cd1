/*
 * Shows the uploader with the camera allowed. The picked image is logged, then kept in state and
 * handed back as `uploaded`, which is what turns the empty box into the filled one.
 */
import { useState } from 'react';
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../gallery';
import { MediaUploader, type PickedImage } from './MediaUploader';

const States: GalleryEntry['States'] = ({ log }) => {
  const [image, setImage] = useState<PickedImage>();
  return (
    <MediaUploader
      enableCamera
      title="Photo of the guardian"
      translate={t}
      uploaded={image}
      uploadCallback={picked => {
        log('uploadCallback', [picked.mime, picked.width, picked.height]);
        setImage(picked);
      }}
    />
  );
};

export default { name: 'MediaUploader', States } satisfies GalleryEntry;
