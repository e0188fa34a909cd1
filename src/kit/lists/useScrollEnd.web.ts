import { useEffect, useRef } from 'react';
import type { ScrollViewProps } from 'react-native';

const REST = 150;

/** Browsers don't tell when scrolling has come to rest: it has when nothing moved for a moment. */
export function useScrollEnd(
  onEnd: ScrollViewProps['onMomentumScrollEnd'],
  onScroll: ScrollViewProps['onScroll'],
): ScrollViewProps {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // By then the list may have been drawn anew: what was to happen at the last movement may be out of date.
  const latest = useRef(onEnd);
  useEffect(() => void (latest.current = onEnd));
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    onScroll: event => {
      onScroll?.(event);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => latest.current?.(event), REST);
    },
  };
}
