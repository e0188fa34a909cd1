/*
 * Shows ChildList with children found, and as a staff list whose search ended with none.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { children } from '../samples';
import { ChildList } from './ChildList';

/**
 * Renames the class field to the one ChildList reads; ChildList turns it back for ChildRow.
 */
const found = children.map(({ childClassAt, ...child }) => ({ ...child, currentClass: childClassAt }));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  return (
    <>
      <ChildList
        list={found}
        disableModal={tell('disableModal', done => done())}
        childProfileRouting={tell('childProfileRouting')}
      />
      <ChildList isStaffList searchStatus={{ done: true }} />
    </>
  );
};

export default { name: 'ChildList', States } satisfies GalleryEntry;
