/*
 * Shows the bulk temperature sheet over sample children and logs what its callbacks are told. The
 * list starts empty and is filled when the sheet calls its loader. Each load sets a copied array,
 * which keeps the sheet's rule of a new list each time.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { BulkTemperatureUpdateModal } from './BulkTemperatureUpdateModal';
import { children } from '../samples';
import type { TemperatureChild } from '../types';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load, save, failNext } = useCallbacks(log);
  const { visible, hide, openers } = useOpeners();
  // Empty at first while totalCount already gives the full number, as with a paged list of which
  // nothing has arrived.
  const [loaded, setLoaded] = useState<TemperatureChild[]>([]);
  return (
    <>
      {openers}
      {failNext}
      <BulkTemperatureUpdateModal
        t={t}
        visible={visible}
        childrenData={loaded}
        totalCount={children.length}
        getAllHealthRecords={load('getAllHealthRecords', () => setLoaded([...children]))}
        handleBulkUpdate={save('handleBulkUpdate')}
        closeModal={tell('closeModal', hide)}
      />
    </>
  );
};

export default { name: 'BulkTemperatureUpdateModal', States } satisfies GalleryEntry;
