import type { ScrollViewProps } from 'react-native';

/** Follows the scrolling, and tells when a fling has come to rest. */
export const useScrollEnd = (
  onEnd: ScrollViewProps['onMomentumScrollEnd'],
  onScroll: ScrollViewProps['onScroll'],
): ScrollViewProps => ({ onMomentumScrollEnd: onEnd, onScroll });
