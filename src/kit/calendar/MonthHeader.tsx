/*
 * Draws the head of a calendar month: its name between two arrows, and the weekday names below.
 * The arrows call the calendar's `addMonth`, and the new `month` comes back as a prop, in a live
 * region that has the change read out. The weekday row runs from Sunday, which is day 0, and so
 * fits a calendar whose weeks begin there.
 */
import { StyleSheet, View } from 'react-native';
import { now } from '../../core/dates';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';

interface MonthHeaderProps {
  /**
   * The calendar's own date object, not a dayjs one, hence `yyyy` for the year where dayjs wants
   * `YYYY`.
   */
  month: { toString: (pattern: string) => string };
  /**
   * Counts from the month on show: -1 is the one before, 1 the one after.
   */
  addMonth: (count: number) => void;
}

/** In place of the calendar's own, whose arrows no screen reader can name. */
export const MonthHeader = ({ month, addMonth }: MonthHeaderProps) => (
  <View>
    <View style={styles.row}>
      <Touch label="Previous month" onPress={() => addMonth(-1)}>
        <Icon set="material" name="chevron-left" size={24} color={baseStyles.textGreyColor} />
      </Touch>
      <StyledText role="heading" aria-live="polite" style={styles.month}>
        {month.toString('MMMM yyyy')}
      </StyledText>
      <Touch label="Next month" onPress={() => addMonth(1)}>
        <Icon set="material" name="chevron-right" size={24} color={baseStyles.textGreyColor} />
      </Touch>
    </View>
    <View style={styles.week} aria-hidden importantForAccessibility="no-hide-descendants">
      {[0, 1, 2, 3, 4, 5, 6].map(day => (
        <StyledText key={day} style={styles.weekday}>
          {now().day(day).format('ddd')}
        </StyledText>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 15,
  },
  month: { fontSize: 16, fontFamily: baseStyles.latoBold, color: baseStyles.textColor },
  week: { flexDirection: 'row' },
  weekday: {
    flex: 1,
    textAlign: 'center',
    fontSize: 13,
    fontFamily: baseStyles.latoRegular,
    fontWeight: '600',
    color: baseStyles.textGreyColor,
  },
});
