import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { now } from '../../../core/dates';
import { t } from '../../../i18n/t';
import { StatusFilterAttendance } from '../../../kit/attendance/StatusFilterAttendance';
import { CalendarButton } from '../../../kit/calendar/CalendarButton';
import { goBack } from '../../../kit/NavigationUtils';
import { baseStylesV2 } from '../../../kit/theme';
import { attendanceDays } from '../attendanceDays';
import { AttendanceCheckinCard } from './AttendanceCheckinCard';
import { ClassAttendanceHandler, MONTH } from './ClassAttendanceHandler';

export default function ClassAttendance() {
  const navigation = useNavigation<any>();
  const page = ClassAttendanceHandler();
  const { date, counts } = page;
  return (
    <View style={styles.page}>
      <Header
        routeName={t('common.classAttendance')}
        backButton={() => goBack(navigation)}
        onRefresh={page.fetchPageData}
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
      {page.showFlatListLoader ? (
        <ActivityIndicator
          aria-label="Loading"
          style={styles.loader}
          color={baseStylesV2.baseColor.neutral.grey}
        />
      ) : (
        <FlatList
          data={attendanceDays(page.records)}
          keyExtractor={day => String(day.ID)}
          renderItem={({ item }) => (
            <AttendanceCheckinCard
              date={item.date}
              status={item.status}
              checkInList={item.checkIn}
              checkOutList={item.checkOut}
            />
          )}
        />
      )}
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
  loader: { marginTop: 24 },
});
