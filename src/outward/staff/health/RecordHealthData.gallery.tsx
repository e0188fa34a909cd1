/*
 * Shows the single-child health form in the gallery, once for each entry of `subjects`. The opener
 * that was pressed decides which subject is spread over the form's props, and so whether it adds a
 * check or edits one. The observation types live in state here and are handed in only after the
 * form has asked for them, as a real host would do.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { today } from '../attendance/checkTimes';
import type { HealthEditRecord } from './healthForm';
import { RecordHealthData } from './RecordHealthData';
import { ann, ben, observations } from '../planning/samples';

/**
 * Has no temperature on purpose: it serves as it is for the edit without one, and is spread under
 * 37.5 for the other.
 */
const check = { healthCheckType: { type: 'rash' }, remarks: 'On both arms' };

const subjects: Record<string, { data: { child: typeof ann | typeof ben }; editRecord?: HealthEditRecord }> =
  {
    'For Ann': { data: { child: ann } },
    'For Ben': { data: { child: ben } },
    'Edit 37.5': { data: { child: ann }, editRecord: { ...check, temperature: 37.5 } },
    'Edit without temperature': { data: { child: ann }, editRecord: check },
  };

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load } = useCallbacks(log);
  // Undefined until the load callback answers, so the form is also seen before its types have
  // come.
  const [types, setTypes] = useState<typeof observations>();
  const { subject, visible, hide, openers } = useOpeners(subjects);
  return (
    <>
      {openers}
      <RecordHealthData
        t={t}
        visible={visible}
        date={today()}
        injuryTypes={types}
        getAllHealthCheckTypes={load('getAllHealthCheckTypes', () => setTypes(observations))}
        toggleHealthModal={tell('toggleHealthModal', hide)}
        onSaveChange={tell('onSaveChange')}
        onLeftButtonChange={tell('onLeftButtonChange')}
        {...subject}
      />
    </>
  );
};

export default { name: 'RecordHealthData', States } satisfies GalleryEntry;
