/*
 * Sets a label on the left against an amount on the right; a long label shrinks and wraps while
 * the amount keeps its width.
 */
import { StyleSheet, View } from 'react-native';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

interface Props {
  label: string;
  value: string;
  isBold?: boolean;
}

/**
 * Only a space and colon at the very end are joined: "Total :" gets a no-break space, "Total:"
 * stays as it is. isBold affects the label alone, as the amount is bold in any case.
 */
export const AmountRow = ({ label, value, isBold }: Props) => (
  <View style={styles.row}>
    <StyledText style={[styles.text, isBold && styles.bold]}>
      {/* Nor does a colon begin a line. */}
      {label.replace(/ :$/, '\u00a0:')}
    </StyledText>
    <StyledText style={[styles.text, styles.bold, styles.value]}>{value}</StyledText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  text: {
    flexShrink: 1,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStylesV2.baseColor.neutral.darkestGrey,
  },
  // An amount stays in one piece.
  value: { flexShrink: 0 },
  bold: { fontFamily: baseStyles.latoBold },
});
