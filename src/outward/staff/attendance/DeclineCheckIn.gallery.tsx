/*
 * Tries the decline sheet on two children and on a guardian, whose own name, subtitle and heading
 * take the place of the child's. The chosen subject is spread last over the fixed props, so an
 * entry lists only what differs from the plain case.
 */
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { DeclineCheckIn } from './DeclineCheckIn';
import { ann, ben } from '../planning/samples';

/**
 * IDs count from 1, so Unwell is 1 and Others is 3.
 */
const reasons = ['Unwell', 'Wrong child', 'Others'].map((name, at) => ({ ID: at + 1, name }));

const subjects = {
  'For Ann': { childData: ann },
  'For Ben': { childData: ben },
  'A guardian': {
    childData: ann,
    isGuardian: true,
    name: 'Joanne Lim',
    subTitile: 'Aunt',
    headerText: 'Verify Guardian',
  },
};

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load } = useCallbacks(log);
  const { subject, visible, hide, openers } = useOpeners<(typeof subjects)[keyof typeof subjects]>(subjects);
  return (
    <>
      {openers}
      <DeclineCheckIn
        t={t}
        isCheckIn
        visible={visible}
        options={reasons}
        loadDeclineReasons={load('loadDeclineReasons')}
        toggleDeclineModal={tell('toggleDeclineModal', hide)}
        onSaveChange={tell('onSaveChange')}
        {...subject}
      />
    </>
  );
};

export default { name: 'DeclineCheckIn', States } satisfies GalleryEntry;
