/*
 * Shows the event card in both forms: two small ones side by side, with different replies, and the
 * large one with a deadline and no reply yet. Each press is logged.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { EventCard } from './EventCard';

/**
 * The heading is long enough to try the limit of two lines; the place shows only on the large
 * card.
 */
const event = {
  heading: 'Sports day at the swimming pool, with parents and grandparents',
  eventType: 'Outing',
  from: '2030-05-17 09:30:00',
  to: '2030-05-17 12:00:00',
  location: 'Sunny Lane 12',
};

/**
 * Each small card stands in a box with `flex: 1`, so the two share the width equally.
 */
const States: GalleryEntry['States'] = ({ log }) => (
  <>
    <View style={{ flexDirection: 'row', gap: 12 }}>
      {(['attending', 'not_attending'] as const).map(eventStatus => (
        <View key={eventStatus} style={{ flex: 1 }}>
          <EventCard
            {...event}
            eventStatus={eventStatus}
            handleCardClick={() => log('pressed', eventStatus)}
          />
        </View>
      ))}
    </View>
    <EventCard
      {...event}
      cardSlide
      eventStatus="yet_to_rsvp"
      eventDeadline="2030-05-10"
      handleCardClick={() => log('pressed', 'slide')}
    />
  </>
);

export default { name: 'EventCard', States } satisfies GalleryEntry;
