/*
 * Shows the collector sheet for three records: a parent together with a guardian, a guardian
 * alone, and a bus user. The samples are linked by number, so that a relationship can be looked
 * up: a relation entry holds an fkRelation, and allChildRelations gives the description for that
 * ID.
 */
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import type { CheckOutRecord } from './collector';
import { DismissCheckOut } from './DismissCheckOut';
import { picture } from '../planning/samples';

const mei = { ID: 101, firstname: 'Mei', lastname: 'Lim' };
/**
 * Her entry ties child 1 to relation 2, which the list below describes as Aunt.
 */
const joanne = {
  firstname: 'Joanne',
  lastname: 'Lim',
  identificationNo: 'S1234567D',
  profilePhotoKeyPreSignedUrl: picture('default-avatar'),
  guardianChildRelations: { data: [{ fkChild: 1, fkRelation: 2 }] },
};
/**
 * Parent 101 is Mei, and relation 1 is described as Mother below.
 */
const child = { ID: 1, childRelations: { data: [{ parent: { ID: 101 }, fkRelation: 1 }] } };

/**
 * Open carries both a parent and a guardian, so it shows which of the two findCollector settles
 * on.
 */
const subjects: Record<string, CheckOutRecord> = {
  Open: { parent: mei, guardian: joanne, child },
  'A guardian': { guardian: joanne, child },
  'On the bus': { busUser: { firstname: 'Raj', lastname: 'Kumar' }, child },
};

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load } = useCallbacks(log);
  const { subject, visible, hide, openers } = useOpeners(subjects);
  return (
    <>
      {openers}
      <DismissCheckOut
        t={t}
        visible={visible}
        checkInOutData={subject}
        allChildRelations={[
          { ID: 1, description: 'Mother' },
          { ID: 2, description: 'Aunt' },
        ]}
        getData={load('getData')}
        toggleDismissModal={tell('toggleDismissModal', hide)}
        onSaveChange={tell('onSaveChange')}
        onDeclineCheckOut={tell('onDeclineCheckOut')}
      />
    </>
  );
};

export default { name: 'DismissCheckOut', States } satisfies GalleryEntry;
