/*
 * Runs LessonPlanSelector with the state its host has to keep: visibility, the current term and
 * whether plans are loading. Picking a term updates that state and starts a pretended load, while
 * the plans themselves come from a fixed table.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { LessonPlanSelector, type LessonPlanOption } from './LessonPlanSelector';
import { ModalHeader } from '../parts/ModalHeader';

const terms = [{ name: 'Term 1' }, { name: 'Term 2' }, { name: 'Term 3' }];

/**
 * Keyed by the name of the term. 'Term 3' has no entry, so picking it leads to the message that no
 * plans are available. 'My family' has no learning goals, a case the selector turns into an empty
 * list.
 */
const plans: Record<string, LessonPlanOption[]> = {
  'Term 1': [
    { ID: 1, title: 'All about me', lessonPlanLearningGoals: [111] },
    { ID: 2, title: 'My family' },
  ],
  'Term 2': [{ ID: 3, title: 'Plants around us', lessonPlanLearningGoals: [211] }],
};

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load } = useCallbacks(log);
  const { visible, hide, openers } = useOpeners();
  // Undefined until a term is picked, so the selector starts without the message about missing
  // plans.
  const [term, setTerm] = useState<(typeof terms)[number]>();
  const [isLoading, setLoading] = useState(false);
  // This callback is the only thing here that ends the loading state.
  const loadPlans = load('handleChangeLessonTerm', () => setLoading(false));
  return (
    <>
      {openers}
      <LessonPlanSelector
        t={t}
        isVisible={visible}
        heading={{ desc: 'Plans bring their learning goals along.' }}
        header={(submit, close) => (
          <ModalHeader
            cancelText="Cancel"
            headingText="Theme"
            submitText="Submit"
            onCancel={close}
            onSubmit={submit}
          />
        )}
        portfolioTermOptions={terms}
        currentPortfolioTerm={term}
        handleChangeLessonTerm={picked => {
          setTerm(picked);
          // Set before the load starts. The other way round, a load that finished at once would
          // have its `false` overwritten and the spinner would stay.
          setLoading(true);
          void loadPlans(picked);
        }}
        data={plans[term?.name ?? '']}
        lessonLoader={isLoading}
        onSubmit={tell('onSubmit', hide)}
        onClose={tell('onClose', hide)}
      />
    </>
  );
};

export default { name: 'LessonPlanSelector', States } satisfies GalleryEntry;
