import { useCallback, useEffect, useRef } from 'react';
import { KitConstants } from '../../../core/constants/kit';

/** `[later, cancel]` of something that waits until nothing new has been asked for a while: only the last asking counts. */
export function usePause<Args extends unknown[]>(
  run: (...args: Args) => void,
  pause: number = KitConstants.DELAY_TIME,
) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef(run);
  useEffect(() => void (latest.current = run));
  const cancel = useCallback(() => clearTimeout(timer.current), []);
  useEffect(() => cancel, [cancel]);
  const later = (...args: Args) => {
    cancel();
    timer.current = setTimeout(() => latest.current(...args), pause);
  };
  return [later, cancel] as const;
}
