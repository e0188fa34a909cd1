/*
 * Shows the access choice in the gallery with nothing chosen at first. The level is kept here, so
 * a press comes back as accessLevel and marks its segment.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { AccessOptionButton } from './AccessOptionButton';

const States: GalleryEntry['States'] = ({ log }) => {
  const [level, setLevel] = useState<string>();
  return (
    <AccessOptionButton
      t={t}
      accessLevel={level}
      onChangeAccessLevel={useCallbacks(log).tell('onChangeAccessLevel', setLevel)}
    />
  );
};

export default { name: 'AccessOptionButton', States } satisfies GalleryEntry;
