import { useRef, useState } from 'react';
import { useMounted } from './useMounted';

/**
 * A submit that runs once, however often it is pressed: `[submit, busy, giveUp]`. A press while one is under way
 * is dropped. Pass `busy` to the button. After `giveUp`, one that never ends no longer stands in the way of the next.
 */
export function useOnce<Args extends unknown[]>(run: (...args: Args) => unknown) {
  const running = useRef<object>(undefined);
  const mounted = useMounted();
  const [busy, setBusy] = useState(false);

  const submit = async (...args: Args) => {
    if (running.current) return;
    const turn = (running.current = {});
    setBusy(true);
    try {
      await run(...args);
    } finally {
      if (running.current === turn) giveUp();
    }
  };
  const giveUp = () => {
    running.current = undefined;
    if (mounted.current) setBusy(false);
  };

  return [submit, busy, giveUp] as const;
}
