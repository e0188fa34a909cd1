/*
 * Shows AccordionSelector in the gallery with sample domains and two area objectives. The openers
 * control `visible`, and `hide` goes along with both the submit and the close handler, as the
 * selector leaves its visibility to the host.
 */
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { AccordionSelector } from './AccordionSelector';
import { ModalHeader } from '../parts/ModalHeader';
import { domains } from './samples';

/**
 * The header is a function because the selector supplies `submit` and `close`. They must be wired
 * to the buttons, or a press would not reach the selection held inside.
 */
const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  const { visible, hide, openers } = useOpeners();
  return (
    <>
      {openers}
      <AccordionSelector
        t={t}
        isVisible={visible}
        data={domains}
        heading={{ desc: 'What did the children learn?' }}
        header={(submit, close) => (
          <ModalHeader
            cancelText="Cancel"
            headingText="Learning Outcomes"
            submitText="Submit"
            onCancel={close}
            onSubmit={submit}
          />
        )}
        developmentalOrLearningAreaObjectives={[1, 2]}
        onSubmit={tell('onSubmit', hide)}
        onClose={tell('onClose', hide)}
      />
    </>
  );
};

export default { name: 'AccordionSelector', States } satisfies GalleryEntry;
