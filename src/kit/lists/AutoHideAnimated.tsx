import { useMemo } from 'react';
import { Animated, StyleSheet, type ViewProps } from 'react-native';
import { getNavHeaderHeight, getStatusBarHeight } from './HeaderUtils';

const travel = getNavHeaderHeight() - getStatusBarHeight();

/** A header that leaves as the list under it scrolls down and is back with the first movement up. */
export function AutoHideAnimated({ scrollY, ...props }: ViewProps & { scrollY: Animated.Value }) {
  const translateY = useMemo(() => Animated.multiply(Animated.diffClamp(scrollY, 0, travel), -1), [scrollY]);
  return <Animated.View style={[styles.header, { transform: [{ translateY }] }]} {...props} />;
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 999, overflow: 'hidden' },
});
