/*
 * Shows the staff's event list with three made-up events, and below it a single event card with
 * more of its fields filled in.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { StaffEventList } from './StaffEventList';
import { TeacherEventCard } from './TeacherEventCard';

const times = { from: '2024-03-05T09:00:00', to: '2024-03-05T11:00:00' };
/**
 * IDs run from 1 to 3, as the list needs distinct keys. Three events in two columns leave the last
 * row with one card.
 */
const events = ['Sports day', 'Parents’ evening', 'A visit to the zoo'].map((title, at) => ({
  ID: at + 1,
  title,
  code: { description: 'Centre event' },
  eventImageKey: at ? `photo${at}.png` : '',
  ...times,
}));

const States: GalleryEntry['States'] = ({ log }) => (
  <>
    <StaffEventList
      eventListData={events}
      eventStatus="upcoming"
      route="EventDetail"
      navigate={useCallbacks(log).tell('navigate')}
    />
    <TeacherEventCard
      {...times}
      cardSlide
      heading="Concert"
      eventType="Centre event"
      location="The hall"
      eventStatus="attending"
      imageUri="photo3.png"
    />
  </>
);

export default { name: 'StaffEventList', States } satisfies GalleryEntry;
