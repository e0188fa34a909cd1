import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Platform, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';

export interface SlideDownProps extends Omit<ViewProps, 'style'> {
  visible?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Its content grows out of nothing, and shrinks away before it goes. */
export function SlideDown({ visible = false, style, children, ...container }: SlideDownProps) {
  const [isPresent, setIsPresent] = useState(visible);
  const [scale] = useState(() => new Animated.Value(visible ? 1 : 0));
  if (visible && !isPresent) setIsPresent(true);

  useEffect(() => {
    const spring = Animated.spring(scale, {
      toValue: visible ? 1 : 0,
      useNativeDriver: Platform.OS !== 'web',
    });
    // One that is cut short leaves the content to the one that follows it.
    spring.start(({ finished }) => {
      if (finished && !visible) setIsPresent(false);
    });
    return () => spring.stop();
  }, [scale, visible]);

  return (
    <Animated.View {...container} style={[isPresent && style, { transform: [{ scale }] }]}>
      {isPresent && children}
    </Animated.View>
  );
}
