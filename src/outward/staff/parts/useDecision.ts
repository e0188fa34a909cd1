import { useEffect, useRef } from 'react';

/** Longer than a double tap, and than a sheet takes to go. In milliseconds. */
const PAUSE = 1000;

/**
 * `{close, decide}` of a sheet that its owner hides. Its buttons can still be pressed while it goes, and a child is
 * released or refused once: nothing counts for a sheet that is hidden, nor a second press. An owner that keeps the sheet
 * open gets the next decision once it is done with the last one.
 */
export function useDecision(visible: boolean, closeSheet?: () => void) {
  const decided = useRef<object>(undefined);
  useEffect(() => {
    if (visible) decided.current = undefined;
  }, [visible]);
  const close = () => {
    if (visible) closeSheet?.();
  };
  return {
    close,
    async decide(report: () => unknown) {
      if (!visible || decided.current) return;
      const decision = (decided.current = {});
      try {
        await report();
      } catch {
        // Told by the owner already.
      }
      setTimeout(() => {
        if (decided.current === decision) decided.current = undefined;
      }, PAUSE);
    },
  };
}
