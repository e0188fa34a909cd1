/*
 * Shows the health form for several children in the gallery, with two sample children to choose
 * from. No search callback is given, so the form filters these children by itself. The observation
 * types are held in state and arrive once the form has asked for them.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { getChildName } from '../../Utils';
import { today } from '../attendance/checkTimes';
import { RecordMultipleHealthData } from './RecordMultipleHealthData';
import { ann, ben, observations } from '../planning/samples';

/**
 * The form searches by `name` and never finds a child without one, so it is worked out here.
 */
const options = [ann, ben].map(child => ({ ...child, name: getChildName(child) }));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load } = useCallbacks(log);
  const { visible, hide, openers } = useOpeners();
  const [types, setTypes] = useState<typeof observations>();
  return (
    <>
      {openers}
      <RecordMultipleHealthData
        t={t}
        visible={visible}
        date={today()}
        childrenData={options}
        injuryTypes={types}
        getAllHealthCheckTypes={load('getAllHealthCheckTypes', () => setTypes(observations))}
        toggleHealthModal={tell('toggleHealthModal', hide)}
        onSaveChange={tell('onSaveChange')}
      />
    </>
  );
};

export default { name: 'RecordMultipleHealthData', States } satisfies GalleryEntry;
