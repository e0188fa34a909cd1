/*
 * Lays out the given events as wrapping cards, without paging or scrolling of its own, so the
 * screen around it has to scroll.
 */
import { StyleSheet, View } from 'react-native';
import { EventCard, type EventCardProps } from '../../../kit/cards/EventCard';
import type { EventRecord } from '../types';
import type { EventRoute } from '../screens';
import { useEventCard } from './useEventCard';
import { useGridCard } from './useGridCard';

interface Props {
  events: EventRecord[];
  from: EventRoute;
  /** What the cards say beyond the usual. */
  more?: (event: EventRecord) => Partial<EventCardProps>;
}

/** Events in two columns. */
export function EventGrid({ events, from, more }: Props) {
  const cardOf = useEventCard(from);
  // Later spreads win: this shared look comes first, then what `cardOf` makes of the event, then
  // `more`.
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
