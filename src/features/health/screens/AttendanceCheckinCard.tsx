/*
 * Draws one day of attendance: the date and its status on top, the check-in and check-out times in
 * two columns below. The card holds no state and sorts nothing, so the times stand in the order in
 * which the caller passes the two lists.
 */
import { StyleSheet, View } from 'react-native';
import type { CheckInOut } from '../../checkin/attendanceService';
import { formatDate } from '../../../core/dates';
import { t } from '../../../i18n/t';
import { StatusLabel } from '../../../kit/attendance/StatusLabel';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

interface Props {
  date: string;
  status: string;
  /**
   * Already split by kind: the card doesn't look at a record's type, so a check-out put in here
   * would stand under the check-in heading.
   */
  checkInList: CheckInOut[];
  checkOutList: CheckInOut[];
}

export const AttendanceCheckinCard = ({ date, status, checkInList, checkOutList }: Props) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <StyledText style={styles.date}>{formatDate(date, 'DD MMMM')}</StyledText>
      <View style={styles.status}>
        <StatusLabel status={status} t={t} />
      </View>
    </View>
    <View style={styles.row}>
      <Times title={t('common.checkIn')} records={checkInList} />
      <Times title={t('common.checkOut')} records={checkOutList} />
    </View>
  </View>
);

/**
 * One column of the card. A record on leave shows "-" in place of its time, and a declined one
 * keeps its time but turns dark red. With no records just the heading remains, and the column
 * keeps its half of the row.
 */
const Times = ({ title, records }: { title: string; records: CheckInOut[] }) => (
  <View style={styles.column}>
    <StyledText style={styles.heading}>{title}</StyledText>
    {records.map(({ ID, onLeave, time, status }) => (
      <StyledText key={ID} style={[styles.time, status === 'declined' && styles.declined]}>
        {onLeave ? '-' : formatDate(time, 'LT')}
      </StyledText>
    ))}
  </View>
);

const { font, baseColor } = baseStylesV2;

const styles = StyleSheet.create({
  card: {
    padding: 20,
    gap: 14,
    borderBottomWidth: 2,
    borderBottomColor: baseColor.neutral.lighterGrey,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  date: { ...font.h6, color: baseColor.neutral.darkestGrey },
  status: { width: '40%', alignItems: 'flex-end' },
  column: { flex: 1, gap: 4 },
  heading: { ...font.h8, color: baseStyles.textGrey66Color },
  time: { ...font.h7, color: baseColor.neutral.darkestGrey },
  declined: { color: baseStyles.darkRed },
});
