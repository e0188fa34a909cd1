/*
 * Shows events as a horizontal pager of wide cards. The pager reports the page it is on, and that
 * index decides which dot below gets the primary colour; a single event has no dots.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Pager } from '../../../kit/base/Pager';
import { EventCard, type EventCardProps } from '../../../kit/cards/EventCard';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2, SharedConfig } from '../../../kit/theme';
import type { EventRecord } from '../types';
import { useEventCard } from './useEventCard';

interface Props {
  events: EventRecord[];
  /**
   * Spread last onto the card, so it overrides everything set before it.
   */
  more: (event: EventRecord) => Partial<EventCardProps>;
}

/** The next events, one card a page, with a dot for each. */
export function EventSlides({ events, more }: Props) {
  // A card is 30 narrower than the window and has a margin of 15 on either side, so one page fills
  // the width exactly: 390 gives 360 plus 30. The image height follows too, 176 for a width of
  // 400.
  const { width } = useWindowDimensions();
  // Written only by the pager, and starts at the first page.
  const [index, setIndex] = useState(0);
  const cardOf = useEventCard('Event');
  return (
    <>
      <Pager
        items={events}
        style={styles.pager}
        onChangeIndex={setIndex}
        renderItem={event => (
          <EventCard
            cardSlide
            style={{ width: width - 30, marginHorizontal: 15 }}
            imageHeight={0.44 * width}
            location={event.location ?? undefined}
            {...cardOf(event)}
            {...more(event)}
          />
        )}
      />
      {events.length > 1 && (
        <View style={styles.dots} aria-hidden>
          {events.map(({ ID }, at) => (
            <StyledText
              key={ID}
              style={[
                styles.dot,
                {
                  color:
                    at === index ? SharedConfig.Colors.primaryColor : baseStylesV2.baseColor.neutral.grey,
                },
              ]}
            >
              •
            </StyledText>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  pager: { height: 340 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 4 },
  dot: { fontSize: 30, lineHeight: 36 },
});
