/*
 * Shows the care journal's parts for a child together in one gallery entry: the child card, the
 * avatar, the activity icons, the schedule and the labels. They get fixed sample data and share no
 * state; only the avatar is given callbacks.
 */
import { Config } from '../../../core/config';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { CareJournalChildCard } from './CareJournalChildCard';
import { CareJournalLabels } from './CareJournalLabels';
import { ChildAvatar } from './ChildAvatar';
import { ChildCareActivitiesIcons } from './ChildCareActivitiesIcons';
import { ScheduleListing } from './ScheduleListing';

/**
 * Shared by the card and the avatar, and built on the configured address, so it follows the app's
 * configuration.
 */
const photo = `${Config.CLOUD_FRONT_URL}/photo1.png`;

/**
 * The schedule's three entries differ on purpose of display: one has no remarks, one has both
 * status and remarks, and one has no status.
 */
const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  return (
    <>
      <CareJournalChildCard
        childImageUrl={photo}
        childName="Ann Lim"
        childAge="8 months"
        careJournalStatus="overdue"
        tagData={[{ name: 'No dairy' }]}
      />
      <ChildAvatar
        imageUrl={photo}
        title="Ben Tan"
        subTitle="10 months"
        careJournalStatus="upcoming"
        isProfile
        isTagIconFilled
        noteFn={tell('noteFn')}
        tagFn={tell('tagFn')}
        profileNav={tell('profileNav')}
      />
      <ChildCareActivitiesIcons milkStatus="DUE" sleepStatus="UPCOMING" isSelected="NAP" />
      <ScheduleListing
        isEdit
        individualScheduleData={[
          { status: 'DUE', time: '10:00 AM' },
          { status: 'PARENT', time: '8:00 AM', remarks: '120 ml' },
          { time: '7:00 AM', remarks: 'Half a bowl' },
        ]}
      />
      <CareJournalLabels title="Cai Ong" subTitle="Nursery 2" allergies={['Nuts', 'Eggs']} />
    </>
  );
};

/**
 * `satisfies` checks the entry against GalleryEntry without widening its own type.
 */
export default { name: 'CareJournalChildCard', States } satisfies GalleryEntry;
