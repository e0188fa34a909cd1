import type { ReactNode, Ref } from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { spokenControl } from './screenReader';

export interface TouchProps extends Omit<PressableProps, 'children' | 'style'> {
  /** What a screen reader says; without it, the texts inside. */
  label?: string;
  'aria-pressed'?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** Everything that can be pressed. However small it is drawn, it can be hit on 44 by 44 points. */
export function Touch({
  label,
  style,
  children,
  role = 'button',
  'aria-pressed': isPressed,
  disabled,
  ...props
}: TouchProps) {
  return (
    <Pressable
      {...spokenControl(role, isPressed)}
      aria-label={label}
      aria-disabled={disabled || undefined}
      disabled={disabled}
      {...props}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      <View style={styles.reach}>
        {/* A phone leaves out a view that draws nothing, and its touches with it. */}
        <View collapsable={false} style={styles.least} />
      </View>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  // By its edges: in an `absolute` box a phone takes percentages of the room that its parent was offered.
  reach: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  least: { width: '100%', height: '100%', minWidth: 44, minHeight: 44 },
});
