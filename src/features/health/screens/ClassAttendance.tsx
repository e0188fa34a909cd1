/*
 * Shows the active child's attendance for a month, with a calendar to step through the months and
 * a filter by status. The hook useClassAttendance holds the month, the filter and the loaded rows;
 * the screen only passes its values and callbacks on. The rows go through attendanceDays before
 * the list draws a card for each resulting day. While that list is empty, EmptyList gets the
 * loading state and a way to reload.
 */
import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { now } from '../../../core/dates';
import { t } from '../../../i18n/t';
import { StatusFilterAttendance } from '../../../kit/attendance/StatusFilterAttendance';
import { CalendarButton } from '../../../kit/calendar/CalendarButton';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { goBack } from '../../../kit/NavigationUtils';
import { baseStylesV2 } from '../../../kit/theme';
import { attendanceDays } from '../attendanceDays';
import { AttendanceCheckinCard } from './AttendanceCheckinCard';
import { useClassAttendance, MONTH } from './useClassAttendance';

export default function ClassAttendance() {
  const navigation = useNavigation();
  const page = useClassAttendance();
  const { date, counts } = page;
  // In the running month the right arrow gets false instead of a callback, so nobody steps into
  // the future: in May it works from April but not from May. The calendar's minDate lies five
  // years back. Until the counts of the shown days have come, `counts` is undefined; the filters
  // then get 0 each, and showHorizontalNumber is false so that those zeros aren't presented as
  // real counts.
  return (
    <View style={styles.page}>
      <Header
        routeName={t('common.classAttendance')}
        backButton={() => goBack(navigation)}
        enableCheckinCheckoutChild
      />
      <View style={styles.filters}>
        <CalendarButton
          date={date.format(MONTH)}
          format={MONTH}
          minDate={now().subtract(5, 'year')}
          onLeftArrowClicked={page.goToPreviousMonth}
          onRightArrowClicked={!date.isSame(now(), 'month') && page.goToNextMonth}
          onDateChange={page.onDateChange}
        />
        <StatusFilterAttendance
          t={t}
          isStaffAttendance
          showHorizontalNumber={!!counts}
          activeFilter={page.filterStatus}
          handleStatusFilterCB={page.handleStatusFilterCB}
          filterAndCounts={[
            { filter: 'all', count: counts?.total ?? 0 },
            { filter: 'present', count: counts?.present ?? 0 },
            { filter: 'absent', count: counts?.absent ?? 0 },
          ]}
        />
      </View>
      <FlatList
        tabIndex={0} // Nothing in it takes the focus, and keys must scroll it.
        data={attendanceDays(page.data ?? [])}
        keyExtractor={day => String(day.ID)}
        renderItem={({ item }) => (
          <AttendanceCheckinCard
            date={item.date}
            status={item.status}
            checkInList={item.checkIn}
            checkOutList={item.checkOut}
          />
        )}
        ListEmptyComponent={<EmptyList state={page.state} onRetry={page.reload} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  filters: {
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: 2,
    borderBottomColor: baseStylesV2.baseColor.neutral.lighterGrey,
  },
});
