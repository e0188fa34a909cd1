import { useRef, useState, type ReactNode } from 'react';
import { Animated, PanResponder, StyleSheet, View } from 'react-native';
import { animate } from '../../../kit/base/animate';
import { baseStylesV2 } from '../../../kit/theme';

const { neutral } = baseStylesV2.baseColor;
const SLACK = 10;

export interface SwipeRowProps {
  /** How far it opens, to the left. */
  width: number;
  disabled?: boolean;
  /** Behind the row, at its right end. */
  actions: ReactNode;
  children?: ReactNode;
}

/** A row that slides aside, by finger or mouse, from the actions behind it. */
export function SwipeRow({ width, disabled, actions, children }: SwipeRowProps) {
  const [shift] = useState(() => new Animated.Value(0));
  const rest = useRef(0);

  const settle = (to: number) => {
    rest.current = to;
    animate(shift, to, 150).start();
  };
  // eslint-disable-next-line react-hooks/refs -- read when a finger moves, not while drawing
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      !disabled && Math.abs(dx) > SLACK && Math.abs(dx) > Math.abs(dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderMove: (_event, { dx }) => shift.setValue(Math.max(-width, Math.min(0, rest.current + dx))),
    onPanResponderRelease: (_event, { dx }) => settle(rest.current + dx < -width / 2 ? -width : 0),
    onPanResponderTerminate: () => settle(rest.current),
  });

  return (
    <View style={styles.row}>
      {!disabled && (
        // Whoever comes to them by key or screen reader sees where that is.
        <View style={styles.actions} onFocus={() => settle(-width)} onBlur={() => settle(0)}>
          {actions}
        </View>
      )}
      <Animated.View {...panHandlers} style={[styles.front, { transform: [{ translateX: shift }] }]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden', backgroundColor: neutral.lighterGrey },
  actions: { ...StyleSheet.absoluteFill, flexDirection: 'row', justifyContent: 'flex-end' },
  front: { backgroundColor: neutral.white, userSelect: 'none' },
});
