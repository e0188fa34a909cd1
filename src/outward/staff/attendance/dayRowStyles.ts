/*
 * Shared styles for a padded body with columns of equal width, lines of centred items, and bold
 * labels beside regular text of the same size.
 */
import { StyleSheet } from 'react-native';
import { baseStyles } from '../../../kit/theme';

export const dayRowStyles = StyleSheet.create({
  body: { gap: 8, padding: 10 },
  columns: { flexDirection: 'row' },
  column: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: {
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.titleColor,
  },
  text: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.textColor,
  },
});
