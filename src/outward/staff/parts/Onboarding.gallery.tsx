/*
 * Shows the tour with three sample steps, its visibility and the matching `hide` both taken from
 * `useOpeners`.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { navigatorFor, useCallbacks, useOpeners } from '../../galleryTools';
import { Onboarding } from './Onboarding';

/**
 * Numbered from 1 without gaps: the arrows look for the number one above or below, and the next
 * arrow goes away at 3, the length of the list.
 */
const steps = [
  { stepNo: 1, title: 'Home', desc: 'What your class did today.', route: 'Home' },
  { stepNo: 2, title: 'Check-in', desc: 'Who is here, and since when.', route: 'CheckIn' },
  { stepNo: 3, title: 'Messages', desc: 'What parents ask.', route: 'Messages' },
];

const States: GalleryEntry['States'] = ({ log }) => {
  const callbacks = useCallbacks(log);
  const { visible, hide, openers } = useOpeners();
  return (
    <>
      {openers}
      <Onboarding
        onboardVisible={visible}
        onboardData={steps}
        handleClose={callbacks.tell('handleClose', hide)}
        navigation={navigatorFor(callbacks)}
      />
    </>
  );
};

export default { name: 'Onboarding', States } satisfies GalleryEntry;
