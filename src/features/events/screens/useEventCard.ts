import { useNavigation } from '@react-navigation/native';
import type { EventCardProps } from '../../../kit/cards/EventCard';
import type { EventRoute } from '../screens';
import type { EventRecord } from '../types';
import { statusOf } from '../statusOf';

/** Only an invitation that wants a reply tells what became of it. */
const askedStatusOf = (event: EventRecord) => (event.parentConsentRequired ? statusOf(event) : undefined);

/** What any card says of an event; a press opens it, and a "No" there leads back to `from`. */
export function useEventCard(from: EventRoute) {
  const navigation = useNavigation();
  return (event: EventRecord): EventCardProps => ({
    heading: event.title ?? undefined,
    from: event.from,
    to: event.to,
    eventDeadline: event.rsvpDeadline,
    imageUri: event.eventImageKeyPresignedURL || event.eventImageKey,
    eventStatus: askedStatusOf(event),
    handleCardClick: () =>
      navigation.navigate('DetailScreen', {
        eventId: event.ID,
        eventData: event,
        openedFrom: from,
        backNavigation: undefined,
        showTabBar: false,
      }),
  });
}
