import { Pressable, StyleSheet } from 'react-native';

/**
 * The rest of a window, behind its panel. A screen reader finds it as a way out; an iPhone's would press its middle, where
 * the panel may be.
 */
export const Backdrop = ({ onPress, color }: { onPress?: () => void; color?: string }) => (
  <Pressable
    role={onPress && 'button'}
    aria-label={onPress && 'Close'}
    accessible={!!onPress}
    focusable={!!onPress}
    onPress={onPress}
    onAccessibilityTap={onPress}
    style={[StyleSheet.absoluteFill, { backgroundColor: color }]}
  />
);
