/*
 * Shows the child switcher with the sample children, keeping the current ID in state so that a
 * choice comes back as the new selection.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { getChildName } from '../../Utils';
import { children } from '../samples';
import { ShowMoreChild } from './ShowMoreChild';

const entries = children.map(child => ({ child }));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load } = useCallbacks(log);
  // Has to match the ID of a sample child, because the switcher draws nothing without a match.
  const [current, setCurrent] = useState(1);
  return (
    <ShowMoreChild
      childData={entries}
      currentChild={current}
      getChildName={({ child }) => getChildName(child)}
      translate={t}
      setCurrentChildId={tell('setCurrentChildId', setCurrent)}
      fetchPageData={load('fetchPageData')}
    />
  );
};

export default { name: 'ShowMoreChild', States } satisfies GalleryEntry;
