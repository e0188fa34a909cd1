/*
 * Shows an attended day as two columns, check-ins beside check-outs, with one remark beneath them.
 * The columns take their records straight from the item, while the remark and the details screen
 * use a single list made by latestFirst. If more than one record has a remark, a link leads to the
 * details of the day.
 */
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import type { CheckInOut } from '../types';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { dayRowStyles as styles } from './dayRowStyles';
import { latestFirst, type AttendedDay } from './dayRecords';
import { sign } from '../../../kit/base/screenReader';

export interface AttendanceListPresentProps {
  /**
   * Either list of records may be missing; its column then shows "-".
   */
  item: AttendedDay;
  /** Of the screen that shows the row: it must know the route "AttendanceDetails". */
  navigation: { navigate: (route: string, params?: object) => void };
  /**
   * Not shown here, just passed on to the details screen.
   */
  screenName?: string;
  t: Translate;
}

export function AttendanceListPresent({ item, navigation, screenName, t }: AttendanceListPresentProps) {
  // The order of this list decides which remark appears in the row, as the first one with a text
  // is taken.
  const data = latestFirst(item);
  // Null, missing and empty remarks drop out. With three left, the first is shown and the link is
  // given a count of 2 for the others.
  const remarked = data.filter(({ remarks }) => remarks);
  // Sends the whole list, including records without a remark, so the details can show the full
  // day.
  const showDetails = () =>
    navigation.navigate('AttendanceDetails', { data, status: item.status, date: item.date, screenName });
  return (
    <View style={styles.body}>
      <View style={styles.columns}>
        <Times title={t('common.checkIn')} records={item.checkIn} />
        <Times title={t('common.checkOut')} records={item.checkOut} />
      </View>
      {remarked.length > 0 && <StyledText style={styles.text}>{remarked[0].remarks}</StyledText>}
      {remarked.length > 1 && (
        <Touch role="link" onPress={showDetails}>
          <StyledText style={[styles.text, { color: SharedConfig.Colors.primaryTextColor }]}>
            {t('common.seeAllRemarksWithCount', { remarksCount: remarked.length - 1 })}
          </StyledText>
        </Touch>
      )}
    </View>
  );
}

/**
 * An empty list is treated like a missing one. The dot marks times that have a remark; the double
 * negation turns an empty remark into false, since React Native takes no bare string inside a
 * View.
 */
const Times = ({ title, records }: { title: string; records?: CheckInOut[] | null }) => (
  <View style={styles.column}>
    <StyledText style={styles.label}>{title}</StyledText>
    {records?.length ? (
      records.map(({ time, remarks }, at) => (
        <View key={at} style={styles.line}>
          <StyledText style={styles.text}>{formatDate(time, 'hh:mm A')}</StyledText>
          {!!remarks && <View {...sign('With remarks')} style={own.dot} />}
        </View>
      ))
    ) : (
      <StyledText style={styles.text}>-</StyledText>
    )}
  </View>
);

/**
 * Kept apart from the shared row styles, as the dot is needed in this row alone.
 */
const own = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: baseStyles.brightCyan },
});
