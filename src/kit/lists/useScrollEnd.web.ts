import { useEffect, useRef } from 'react';
import type { ScrollViewProps } from 'react-native';

const REST = 150;

/** Browsers don't tell when scrolling has come to rest: it has when nothing moved for a moment. */
export function useScrollEnd(
  onEnd: ScrollViewProps['onMomentumScrollEnd'],
  onScroll: ScrollViewProps['onScroll'],
): ScrollViewProps {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    onScroll: event => {
      onScroll?.(event);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => onEnd?.(event), REST);
    },
  };
}
