/*
 * Draws a bordered frame with four corner marks inside it, sized by percentages of whatever it
 * stands in.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { baseStyles } from '../theme';

const green = baseStyles.statusColor;

/**
 * Each mark draws only the two sides that meet at its corner; a single inner box positions them
 * all.
 */
const corners: ViewStyle[] = [
  { top: 0, left: 0, borderTopWidth: 2, borderLeftWidth: 2 },
  { top: 0, right: 0, borderTopWidth: 2, borderRightWidth: 2 },
  { bottom: 0, left: 0, borderBottomWidth: 2, borderLeftWidth: 2 },
  { bottom: 0, right: 0, borderBottomWidth: 2, borderRightWidth: 2 },
];

export const AimingFrame = () => (
  <View style={styles.frame}>
    <View style={styles.inner}>
      {corners.map((corner, at) => (
        <View key={at} style={[styles.corner, corner]} />
      ))}
    </View>
  </View>
);

/**
 * The parent needs a size of its own: in one of 400 by 800 the frame takes 280 by 320.
 */
const styles = StyleSheet.create({
  frame: {
    width: '70%',
    height: '40%',
    borderWidth: 4,
    borderRadius: 5,
    borderColor: green,
    alignItems: 'center',
    justifyContent: 'center',
  },
  inner: { width: '80%', height: '76%' },
  corner: { position: 'absolute', width: '20%', height: '20%', borderColor: green },
});
