import { Pressable, StyleSheet } from 'react-native';

/** The rest of a window, behind its panel. A screen reader finds it as a way out; the Tab key skips it. */
export function Backdrop({ onPress, color = 'transparent' }: { onPress?: () => void; color?: string }) {
  return (
    <Pressable
      role={onPress && 'button'}
      aria-label={onPress && 'Close'}
      tabIndex={-1}
      onPress={onPress}
      style={[StyleSheet.absoluteFill, styles.plain, { backgroundColor: color }]}
    />
  );
}

const styles = StyleSheet.create({ plain: { cursor: 'auto' } });
