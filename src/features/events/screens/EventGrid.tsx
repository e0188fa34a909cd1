import { useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EventCard, type EventCardProps } from '../../../kit/cards/EventCard';
import { baseStyles } from '../../../kit/theme';
import type { EventRecord } from '../types';
import type { EventRoute } from '../screens';

export const statusOf = ({ eventRsvps }: EventRecord) => eventRsvps?.data?.[0]?.status ?? undefined;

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

export function useGridCard(): Pick<EventCardProps, 'style' | 'imageHeight'> {
  const { width } = useWindowDimensions();
  const cardWidth = (width - 3 * baseStyles.defaultMarginWidth) / 2;
  return {
    style: { width: cardWidth, marginLeft: baseStyles.defaultMarginWidth, marginBottom: 15 },
    imageHeight: 0.72 * cardWidth,
  };
}

interface Props {
  events: EventRecord[];
  from: EventRoute;
  /** What the cards say beyond the usual. */
  more?: (event: EventRecord) => Partial<EventCardProps>;
}

/** Events in two columns. */
export function EventGrid({ events, from, more }: Props) {
  const cardOf = useEventCard(from);
  const look = useGridCard();
  return (
    <View style={styles.grid}>
      {events.map(event => (
        <EventCard key={event.ID} {...look} {...cardOf(event)} {...more?.(event)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
