import { StyleSheet, View, type ViewProps } from 'react-native';

/** Not a `Pressable` here: a window gives the focus to its first one, and that shall be a control of its panel. */
export function Backdrop({ onPress, color }: { onPress?: () => void; color?: string }) {
  const press = { onClick: onPress } as ViewProps;
  return (
    <View
      {...press}
      role={onPress && 'button'}
      aria-label={onPress && 'Close'}
      style={[StyleSheet.absoluteFill, { backgroundColor: color }]}
    />
  );
}
