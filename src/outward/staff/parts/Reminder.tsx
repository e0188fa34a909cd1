/*
 * Draws an error icon beside a text, without state or presses.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

/** What is still missing, or should be known before it is sent. */
export const Reminder = ({ text }: { text: string }) => (
  <View style={styles.row}>
    <Icon set="material" name="error" color={baseStyles.guardsmanRed} />
    <StyledText style={styles.text}>{text}</StyledText>
  </View>
);

/**
 * `flex: 1` keeps the text within the row, so that a long one wraps beside the icon and the row
 * grows past 24.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  text: {
    flex: 1,
    color: baseStyles.titleColor,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
  },
});
