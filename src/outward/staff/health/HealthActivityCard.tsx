/*
 * Shows one health figure as a small icon with its name, and the value beneath.
 */
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';

export interface HealthActivityCardProps {
  healthParameter: string;
  /**
   * Shown exactly as given, so the unit has to be part of the text, as in "400 ml".
   */
  value: string;
  /**
   * Handed straight to CachedImage as its source, so a complete address is expected.
   */
  iconUri: string;
}

export const HealthActivityCard = ({ healthParameter, value, iconUri }: HealthActivityCardProps) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <CachedImage source={iconUri} style={styles.icon} />
      <StyledText caption>{healthParameter}</StyledText>
    </View>
    <StyledText h4>{value}</StyledText>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 28, height: 28 },
});
