import { Animated, Platform } from 'react-native';

/** Only for opacity and transforms: phones run these beside the JavaScript thread. */
export const animate = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
  Animated.timing(value, { toValue, duration, delay, useNativeDriver: Platform.OS !== 'web' });
