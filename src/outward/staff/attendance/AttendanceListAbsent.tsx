/*
 * Shows why a person was absent and what was remarked about it, for a row in a list of days. It
 * keeps no state; its styles come from the sheet shared with the row of a day that was attended.
 */
import { View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { StyledText } from '../../../kit/StyledText';
import { dayRowStyles as styles } from './dayRowStyles';

export interface AttendanceListAbsentProps {
  /**
   * Null or a missing text is shown as "-", while an empty string stays empty.
   */
  item: { reason?: string | null; remarks?: string | null };
  t: Translate;
}

export const AttendanceListAbsent = ({ item: { reason, remarks }, t }: AttendanceListAbsentProps) => (
  <View style={styles.body}>
    <View style={styles.line}>
      <StyledText style={styles.label}>{t('common.reasonLabel')}</StyledText>
      <StyledText style={styles.text}>{reason ?? '-'}</StyledText>
    </View>
    <StyledText style={styles.label}>{t('common.remarkLabel')}</StyledText>
    <StyledText style={styles.text}>{remarks ?? '-'}</StyledText>
  </View>
);
