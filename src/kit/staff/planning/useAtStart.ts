import { useEffect, useEffectEvent } from 'react';

/** Runs when the widget is made, and not again: a sheet's host keeps it between openings. */
export function useAtStart(run: () => unknown) {
  const start = useEffectEvent(() => void run());
  useEffect(() => start(), []);
}
