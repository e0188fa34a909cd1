/*
 * Shows both forms of SwipeableCard in the gallery: first the plain card with a guardian and a
 * check-out time, then two swipeable rows around a ChildRow. The row for `ann` slides open on both
 * actions, while the one for `ben` has swiping disabled.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { ChildRow } from '../people/ChildRow';
import { ann, ben, check } from '../samples';
import { SwipeableCard } from './SwipeableCard';

const States: GalleryEntry['States'] = ({ log }) => {
  // Each handler is made with the name of its prop, which tells the callbacks apart.
  const { tell } = useCallbacks(log);
  return (
    <>
      <SwipeableCard
        childFirstName="Ann"
        childLastName="Lim"
        className="Kindergarten 1"
        checkInOutTime={check('check_out', '17:05:00').time}
        guardianName="Joanne Lim"
        handleEdit={tell('handleEdit')}
      />
      {[ann, ben].map(child => (
        <SwipeableCard
          key={child.ID}
          swipeable
          disableSwipeLeft={child === ben}
          hasCardEdit
          hasCardDelete
          handleCardEdit={tell('handleCardEdit')}
          handleCardDelete={tell('handleCardDelete')}
        >
          <ChildRow child={child} />
        </SwipeableCard>
      ))}
    </>
  );
};

export default { name: 'SwipeableCard', States } satisfies GalleryEntry;
