/*
 * Draws one class as a small card, with its label, the word for present and the count out of the
 * total. It has no state and reckons nothing: 18 present of 20 reads "18 / 20", with the 18 in the
 * success colour.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';

const { status, neutral } = baseStylesV2.baseColor;

export interface ClassAttendanceCardProps {
  /**
   * The class or its label may be missing, and the heading then stays empty. Both counts are
   * required and are printed as they come.
   */
  item: { class?: { label?: string }; present: number; total: number };
  t: Translate;
}

/** How many of a class are there. */
export const ClassAttendanceCard = ({ item, t }: ClassAttendanceCardProps) => (
  <View style={styles.card}>
    <StyledText h4>{item.class?.label}</StyledText>
    <StyledText style={[styles.label, { color: SharedConfig.Colors.primaryTextColor }]}>
      {t('common.present')}
    </StyledText>
    <StyledText h2 style={{ color: neutral.darkerGrey }}>
      <StyledText style={{ color: status.success }}>{item.present}</StyledText>
      {` / ${item.total}`}
    </StyledText>
  </View>
);

const styles = StyleSheet.create({
  card: { padding: 12, gap: 4, borderWidth: 1, borderRadius: 6, borderColor: baseStyles.borderColor },
  label: { fontFamily: baseStyles.latoRegular, fontSize: baseStylesV2.fontSize.size14 },
});
