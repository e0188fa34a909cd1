import { useEffect, useRef } from 'react';

/**
 * `{close, decide}` of a sheet that its owner hides. Its buttons can still be pressed while it goes, and a child is
 * released or refused once: a decision counts once an opening, and nothing counts for a sheet that is hidden.
 */
export function useDecision(visible: boolean, closeSheet?: () => void) {
  const isDecided = useRef(false);
  useEffect(() => {
    if (visible) isDecided.current = false;
  }, [visible]);
  const close = () => {
    if (visible) closeSheet?.();
  };
  return {
    close,
    decide(report: () => void) {
      if (!visible || isDecided.current) return;
      isDecided.current = true;
      report();
    },
  };
}
