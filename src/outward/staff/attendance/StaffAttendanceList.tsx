/*
 * Shows one staff member's attendance as a row with picture, name and status. Someone present gets
 * the first check-in, the last check-out and a health mark; someone absent gets the type of leave,
 * if known. The row is built once as content and then wrapped in either a plain view or a
 * touchable one, depending on whether there is a leave to open. The small components Time, Health
 * and Chip draw the parts.
 */
import { StyleSheet, View } from 'react-native';
import { Config } from '../../../core/config';
import { DEFAULT_IMAGES, KitConstants } from '../../../core/constants/kit';
import { formatDate } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { pictureOf } from '../photoOf';
import { avatarStyles } from '../../../kit/styleSets';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { useFeverThreshold } from '../../../kit/useFeverThreshold';
import { getFullName } from '../../Utils';
import { isFever, type Temperature } from '../health/temperatureEntry';
import type { CheckInOut, Named } from '../types';

const { CHECK_IN, CHECK_OUT } = KitConstants;

/**
 * Used when a person has no picture; the child switcher imports it too.
 */
export const defaultAvatar = `${Config.CLOUD_FRONT_URL}/${DEFAULT_IMAGES.DEFAULT_AVATAR_URL}`;

/**
 * The present flag decides which fields are read: checkInOut and sessions when true, leave when
 * false.
 */
export interface StaffAttendanceRecord {
  present: boolean;
  leave?: { ID?: number; leaveType?: { description?: string | null } | null } | null;
  staff: Named & { imageKey?: string | null };
  checkInOut?: CheckInOut[] | null;
  sessions?: { temperature?: Temperature; remarks?: string | null }[] | null;
}

export interface StaffAttendanceListProps {
  item: StaffAttendanceRecord;
  handleNavigation?: (leaveId: number) => void;
  t?: Translate;
}

/**
 * Raises the first letter of each word parted by whitespace and leaves the rest: "annual leave"
 * becomes "Annual Leave", but "half-day leave" becomes "Half-day Leave".
 */
const titled = (text: string) => text.replace(/(^|\s)\S/g, letter => letter.toUpperCase());

/** One staff member's day. The row of one on leave leads to the leave. */
export function StaffAttendanceList({ item, handleNavigation, t }: StaffAttendanceListProps) {
  const { present, staff, leave } = item;
  // A leave on record is ignored while the person is present, so the row can't be pressed then.
  const leaveId = present ? undefined : leave?.ID;
  const name = getFullName(staff.firstname, staff.lastname);
  // The times depend on the order of checkInOut, which isn't sorted here: the first check-in and
  // the last check-out in the list are taken. Records of 8:00 in, 12:00 out, 13:00 in and 17:00
  // out show 8:00 and 17:00.
  const content = (
    <>
      <CachedImage source={pictureOf(staff.imageKey) ?? defaultAvatar} style={avatarStyles.profileAvatar} />
      <View style={styles.texts}>
        <StyledText h4>{name}</StyledText>
        {present && (
          <>
            <Time
              label={t ? t('common.checkIn') : 'Check in'}
              record={item.checkInOut?.find(({ type }) => type === CHECK_IN)}
            />
            <Time
              label={t ? t('common.checkOut') : 'Check out'}
              record={item.checkInOut?.filter(({ type }) => type === CHECK_OUT).at(-1)}
            />
          </>
        )}
      </View>
      <View style={styles.status}>
        {present ? (
          <>
            <Chip text={t ? t('common.PRESENT') : 'PRESENT'} />
            <Health session={item.sessions?.[0]} normal={t ? t('common.NORMAL') : 'NORMAL'} />
          </>
        ) : (
          <>
            <Chip text={t ? t('common.ABSENT') : 'ABSENT'} isOutlined />
            {!!leave?.leaveType?.description && (
              <StyledText caption>{titled(leave.leaveType.description)}</StyledText>
            )}
          </>
        )}
      </View>
      {!!leaveId && <Icon set="material" name="chevron-right" size={24} />}
    </>
  );
  // The same test decides on the chevron, so the arrow appears only on rows that can be pressed.
  // An ID of 0 counts as no leave.
  if (!leaveId) return <View style={styles.row}>{content}</View>;
  return (
    <Touch style={styles.row} onPress={() => handleNavigation?.(leaveId)}>
      {content}
    </Touch>
  );
}

/**
 * A missing record, or a time that formats to an empty string, shows as a dash.
 */
const Time = ({ label, record }: { label: string; record?: CheckInOut }) => (
  <View style={styles.time}>
    <StyledText caption>{label}</StyledText>
    <StyledText h7>{formatDate(record?.time, 'LT') || '-'}</StyledText>
  </View>
);

/**
 * The type of one element of sessions, with null and undefined stripped from the list first.
 */
type Session = NonNullable<StaffAttendanceRecord['sessions']>[number];

/**
 * Only the first session is passed in. A component of its own lets the threshold hook run just for
 * those present without being called conditionally.
 */
function Health({ session, normal }: { session?: Session; normal: string }) {
  const threshold = useFeverThreshold();
  const { remarks, temperature } = session ?? {};
  // A remark is enough to show the figure instead of the normal chip, whatever the temperature.
  // Null counts as notable by itself, while undefined is left to isFever.
  const isNotable = !!remarks || temperature === null || isFever(temperature, threshold);
  return isNotable ? <StyledText h4>{temperature}</StyledText> : <Chip text={normal} />;
}

/**
 * Filled by default; the outlined form, used for absence, overrides the background, border and
 * text colour, so those styles have to come later in the arrays.
 */
const Chip = ({ text, isOutlined }: { text: string; isOutlined?: boolean }) => (
  <View style={[styles.chip, isOutlined && styles.outlined]}>
    <StyledText style={[styles.chipText, isOutlined && styles.greyText]}>{text}</StyledText>
  </View>
);

/**
 * The minimum width keeps chips with short texts equally wide from row to row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
  },
  texts: { flex: 1, gap: 2 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  status: { alignItems: 'center', gap: 6 },
  chip: {
    minWidth: 76,
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: baseStyles.statusColor,
    alignItems: 'center',
    backgroundColor: baseStyles.statusColor,
  },
  outlined: { backgroundColor: 'transparent', borderColor: baseStyles.textSuvaGrey },
  chipText: {
    color: baseStyles.white,
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.captionFontSize,
  },
  greyText: { color: baseStyles.textSuvaGrey },
});
