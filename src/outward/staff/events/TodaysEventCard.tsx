/*
 * Draws one event as a coloured row with a calendar icon, its title and its times. Start and end
 * are formatted separately and joined with a dash; one whose text comes out empty is dropped along
 * with the dash, so a lone start time stands by itself.
 */
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

export interface TodaysEventCardProps {
  item: { title?: string; from?: string | null; to?: string | null };
}

export const TodaysEventCard = ({ item: { title, from, to } }: TodaysEventCardProps) => (
  <View style={styles.row}>
    <View style={styles.icon}>
      <Icon set="community" name="calendar-star" size={30} color={baseStyles.white} />
    </View>
    <View style={styles.texts}>
      <StyledText style={styles.title}>{title}</StyledText>
      <StyledText style={styles.time}>
        {[from, to]
          .map(time => formatDate(time, 'LT'))
          .filter(Boolean)
          .join(' - ')}
      </StyledText>
    </View>
  </View>
);

/**
 * Icon and texts share the width as 20% and 80%. The height is fixed and overflow is hidden, so a
 * title that wraps too far is cut off.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: 62,
    overflow: 'hidden',
    backgroundColor: baseStylesV2.baseColor.status.information,
  },
  icon: { width: '20%', alignItems: 'center' },
  texts: { width: '80%', gap: 4 },
  title: {
    color: baseStyles.white,
    fontFamily: baseStyles.latoBold,
    fontSize: baseStylesV2.fontSize.size12,
  },
  time: { color: baseStyles.white, fontFamily: baseStyles.latoRegular, fontSize: 10 },
});
