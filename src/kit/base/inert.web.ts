import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import './lostFocus';

/** A browser takes the focus from what is inert; it comes back afterwards, unless something else has it by then. */
export function useInert(isInert: boolean) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    if (!isInert) return;
    const element = ref.current as unknown as HTMLElement;
    const focused = document.activeElement;
    element.inert = true;
    return () => {
      element.inert = false;
      const isFree = !document.activeElement || document.activeElement === document.body;
      if (isFree && focused instanceof HTMLElement && element.contains(focused)) focused.focus();
    };
  }, [isInert]);
  return { ref };
}
