/*
 * Shows LessonPlan empty and with four plans that can be removed, keeping the list in state as a
 * host would.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { LessonPlan } from './LessonPlan';

/**
 * IDs count from 1, so 'Plants' at index 2 gets `Id` 3.
 */
const chosen = ['All about me', 'My family', 'Plants', 'Transport'].map((name, at) => ({ Id: at + 1, name }));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  const [plans, setPlans] = useState(chosen);
  // LessonPlan only reports the tap. Removing `Id` 3 here leaves 1, 2 and 4.
  const remove = (plan: (typeof chosen)[number]) => setPlans(plans.filter(({ Id }) => Id !== plan.Id));
  return (
    <>
      <LessonPlan translation={t} onEdit={tell('onEdit')} />
      <LessonPlan
        translation={t}
        data={plans}
        onEdit={tell('onEdit')}
        handleRemoveSelectedLesson={tell('handleRemoveSelectedLesson', remove)}
      />
    </>
  );
};

export default { name: 'LessonPlan', States } satisfies GalleryEntry;
