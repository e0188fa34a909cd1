import { useRef, useState } from 'react';
import { useMounted } from './useMounted';

/**
 * A submit that runs once, however often it is pressed: `[submit, busy]`. A press while one is under way is
 * dropped. Pass `busy` to the button.
 */
export function useOnce<Args extends unknown[]>(run: (...args: Args) => unknown) {
  const running = useRef(false);
  const mounted = useMounted();
  const [busy, setBusy] = useState(false);

  const submit = async (...args: Args) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      await run(...args);
    } finally {
      running.current = false;
      if (mounted.current) setBusy(false);
    }
  };

  return [submit, busy] as const;
}
