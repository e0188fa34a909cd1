import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

interface BelowStatusBarProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The top of a window, with a caller's header in it. One that keeps clear of the bar by itself leaves no second gap. */
export function BelowStatusBar({ style, children }: BelowStatusBarProps) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[style, { paddingTop: insets.top }]}>
      <SafeAreaInsetsContext value={{ ...insets, top: 0 }}>{children}</SafeAreaInsetsContext>
    </View>
  );
}
