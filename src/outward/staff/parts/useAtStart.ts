import { useEffect, useEffectEvent } from 'react';

/**
 * Runs when the widget is made, and not again: a sheet's host keeps it between openings. Given `visible`, it also runs at
 * each opening and each closing.
 */
export function useAtStart(run: () => unknown, visible?: boolean) {
  const start = useEffectEvent(() => void run());
  useEffect(() => start(), [visible]);
}
