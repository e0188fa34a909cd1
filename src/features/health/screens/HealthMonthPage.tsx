/*
 * Frames a page of health entries by month: a calendar on top, then either the children or a
 * message. The caller owns the month and the entries; this page reports the calendar's steps and
 * goes by isEmpty.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Dayjs } from '../../../core/dates';
import { CardPage } from '../../../frame/CardPage';
import { CalendarWidget } from '../../../kit/calendar/CalendarWidget';
import { EmptyList, type EmptyListProps } from '../../../kit/lists/EmptyList';
import { goBack } from '../../../kit/NavigationUtils';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

interface Props extends Pick<EmptyListProps, 'state' | 'onRetry'> {
  title: string;
  /**
   * Called by both arrows with the date of the month stepped to, so the caller needn't know the
   * direction.
   */
  onMonthChange: (date: Dayjs) => void;
  /** What to say of a month without entries. */
  emptyText: string;
  /**
   * Decides alone between children and EmptyList. While a month without entries is loading or has
   * failed, it must be true for `state` and onRetry to reach the screen.
   */
  isEmpty: boolean;
  /**
   * Overrides the message's colour and the background; these styles come last in their arrays and
   * so win over the default ones.
   */
  emptyLook?: { color: string; backgroundColor: string };
  children: ReactNode;
}

/** A white card with the month to step through, and that month's days below. */
export function HealthMonthPage({
  title,
  onMonthChange,
  emptyText,
  isEmpty,
  emptyLook,
  children,
  ...page
}: Props) {
  const navigation = useNavigation();
  return (
    <CardPage title={title} onBack={() => goBack(navigation)}>
      <View style={styles.month}>
        <CalendarWidget leftArrowCallback={onMonthChange} rightArrowCallback={onMonthChange} />
      </View>
      {!isEmpty && children}
      {isEmpty && (
        <EmptyList
          state={page.state}
          onRetry={page.onRetry}
          style={[styles.empty, emptyLook && { backgroundColor: emptyLook.backgroundColor }]}
        >
          <StyledText style={[styles.message, emptyLook && { color: emptyLook.color }]}>
            {emptyText}
          </StyledText>
        </EmptyList>
      )}
    </CardPage>
  );
}

const styles = StyleSheet.create({
  month: { alignItems: 'center', paddingVertical: 12 },
  empty: { flex: 1 },
  message: {
    textAlign: 'center',
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.textColor,
  },
});
