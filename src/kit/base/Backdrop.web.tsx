import { StyleSheet, View, type ViewProps } from 'react-native';

/** For the pointer only: a window gives the focus to its first control, and that shall be one of its panel. */
export const Backdrop = ({ onPress, color }: { onPress?: () => void; color?: string }) => (
  <View
    {...({ onClick: onPress } as ViewProps)}
    style={[StyleSheet.absoluteFill, { backgroundColor: color }]}
  />
);
