import { Animated, Platform, type EasingFunction } from 'react-native';

/** Only for opacity and transforms: phones run these beside the JavaScript thread. */
export const animate = (
  value: Animated.Value,
  toValue: number,
  duration: number,
  delay = 0,
  easing?: EasingFunction,
) =>
  Animated.timing(value, {
    toValue,
    duration,
    delay,
    easing,
    useNativeDriver: Platform.OS !== 'web',
    // Else a browser's lists draw no further rows meanwhile.
    isInteraction: false,
  });
