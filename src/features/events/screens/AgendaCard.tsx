/*
 * Draws one entry of the calendar as a coloured card with an icon, its name and one or two lines
 * of text. The kind of entry picks the colour and icon, and decides whether the lines tell the
 * child or the days and hours.
 */
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates';
import { fromTo, joinNames } from '../../../core/text';
import { Touch } from '../../../kit/base/Touch';
import { Icon, type IconProps } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { hourOf } from '../eventTimes';
import type { AgendaItem } from '../types';

/**
 * Keyed by the kind, so that a new kind doesn't compile until it has a look here.
 */
const looks: Record<AgendaItem['eventType'], { colour: string; icon: IconProps }> = {
  leave: { colour: '#f9a453', icon: { set: 'material', name: 'beach-access' } },
  holiday: { colour: '#05A1FA', icon: { set: 'awesome', name: 'calendar' } },
  event: { colour: '#8D2885', icon: { set: 'material', name: 'event-available' } },
};

function daysOf({ eventStartDate: from, eventEndDate: to }: AgendaItem) {
  const [first, last] = [from, to].map(time => formatDate(time, 'Do MMMM YYYY'));
  // The formatted days are compared, not the times, so 09:00 to 11:00 on one day gives that day
  // once.
  if (!last || last === first) return first;
  // The year stands only at the end: 28 December 2024 to 2 January 2025 is made of "28th Dec" and
  // "2nd Jan 2025".
  return fromTo(formatDate(from, 'Do MMM'), formatDate(to, 'Do MMM YYYY'));
}

/** An entry of the calendar; its colour tells the kind. */
export function AgendaCard({ item, onPress }: { item: AgendaItem; onPress: () => void }) {
  const { colour, icon } = looks[item.eventType];
  const { child, eventStartDate, eventEndDate } = item;
  // A leave shows whose it is and no dates; the other kinds get a line for the days and one for
  // the hours.
  const lines =
    item.eventType === 'leave'
      ? [joinNames(child?.firstname, child?.lastname)]
      : [daysOf(item), fromTo(hourOf(eventStartDate), hourOf(eventEndDate))];
  return (
    <Touch style={[styles.card, { backgroundColor: colour }]} onPress={onPress}>
      <Icon {...icon} size={20} color="white" />
      <View style={styles.texts}>
        <StyledText numberOfLines={1} style={styles.name}>
          {item.name}
        </StyledText>
        {lines.map((line, at) => (
          <StyledText key={at} numberOfLines={1} style={styles.line}>
            {line}
          </StyledText>
        ))}
      </View>
    </Touch>
  );
}

/**
 * The height is fixed, which is why each text on the card is held to a single line.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 80,
    marginRight: 15,
    marginBottom: 8,
    paddingHorizontal: 15,
    borderRadius: 6,
  },
  texts: { flex: 1, gap: 2 },
  name: { ...baseStylesV2.font.h6, color: 'white' },
  line: { ...baseStylesV2.font.h10, color: 'white' },
});
