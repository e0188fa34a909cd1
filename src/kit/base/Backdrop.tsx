import { Pressable, StyleSheet } from 'react-native';

/** The rest of a window, behind its panel. A screen reader finds it as a way out. */
export const Backdrop = ({ onPress, color }: { onPress?: () => void; color?: string }) => (
  <Pressable
    role={onPress && 'button'}
    aria-label={onPress && 'Close'}
    onPress={onPress}
    style={[StyleSheet.absoluteFill, { backgroundColor: color }]}
  />
);
