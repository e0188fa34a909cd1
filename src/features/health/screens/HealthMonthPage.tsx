import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { Dayjs } from '../../../core/dates';
import { Touch } from '../../../kit/base/Touch';
import { CalendarWidget } from '../../../kit/calendar/CalendarWidget';
import { curvedCard } from '../../../kit/cards/curvedCardStyle';
import { Icon } from '../../../kit/Icon';
import { EmptyList, type EmptyListProps } from '../../../kit/lists/EmptyList';
import { goBack } from '../../../kit/NavigationUtils';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

interface Props extends Pick<EmptyListProps, 'state' | 'onRetry'> {
  title: string;
  onMonthChange: (date: Dayjs) => void;
  /** What to say of a month without entries. */
  emptyText: string;
  isEmpty: boolean;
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
  const navigation = useNavigation<any>();
  return (
    <View style={curvedCard.container}>
      <SafeAreaView style={[curvedCard.curvedContainer, styles.card]} edges={['bottom']}>
        <View style={styles.header}>
          <Touch label="Back" style={styles.side} onPress={() => goBack(navigation)}>
            <Icon set="material" name="arrow-back" size={30} color={baseStyles.grayishBlue} />
          </Touch>
          <StyledText role="heading" style={styles.title}>
            {title}
          </StyledText>
          <View style={styles.side} />
        </View>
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
      </SafeAreaView>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, marginTop: 50, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10 },
  side: { width: 54, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: {
    flex: 1,
    textAlign: 'center',
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.navTitleFontSize,
    color: baseStyles.textColor,
  },
  month: { alignItems: 'center', paddingVertical: 12 },
  empty: { flex: 1 },
  message: {
    textAlign: 'center',
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.textColor,
  },
});
