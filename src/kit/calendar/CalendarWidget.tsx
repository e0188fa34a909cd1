/*
 * Shows a month's name with an arrow on either side. Until the first press it follows `useToday`,
 * so the name changes with a new month; from then on the picked month stays.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useToday } from '../../core/clock';
import { now, readDate, type Dayjs } from '../../core/dates';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { StyledTextV2 } from '../StyledText';
import { defaultTheme, scaledWidth } from '../theme';

export interface CalendarWidgetProps {
  leftArrowCallback?: (date: Dayjs) => void;
  rightArrowCallback?: (date: Dayjs) => void;
  widgetColor?: string;
}

/** Steps through the months up to this one, and tells its screen each new month. */
export function CalendarWidget({
  leftArrowCallback,
  rightArrowCallback,
  widgetColor = defaultTheme.darkBlue,
}: CalendarWidgetProps) {
  const today = useToday();
  const [picked, pick] = useState<Dayjs>();
  const date = picked ?? readDate(today);

  // Day.js keeps the day only where the month has it: back from 31 March gives the last day of
  // February, and forward again 28 or 29 March. Only the month is dependable.
  const moveBy = (months: number, tell?: (date: Dayjs) => void) => () => {
    const next = date.add(months, 'month');
    tell?.(next);
    pick(next);
  };

  // In the current month an empty box of the arrow's size takes its place, so the title doesn't
  // shift and no later month can be reached.
  return (
    <View style={styles.row}>
      <Touch label="Previous month" style={styles.arrow} onPress={moveBy(-1, leftArrowCallback)}>
        <Icon set="material" name="chevron-left" size={ARROW} color={widgetColor} />
      </Touch>
      <View style={styles.title} aria-live="polite">
        <StyledTextV2 h6 style={{ color: widgetColor }}>
          {date.format('MMMM YYYY')}
        </StyledTextV2>
        <Icon set="material" name="date-range" size={20} color={widgetColor} />
      </View>
      {date.isSame(now(), 'month') ? (
        <View style={styles.arrow} />
      ) : (
        <Touch label="Next month" style={styles.arrow} onPress={moveBy(1, rightArrowCallback)}>
          <Icon set="material" name="chevron-right" size={ARROW} color={widgetColor} />
        </Touch>
      )}
    </View>
  );
}

/**
 * Needed only on rendering, after the whole module has run, so it may stand below the component.
 */
const ARROW = scaledWidth(30);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  arrow: { width: ARROW, height: ARROW },
  title: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
