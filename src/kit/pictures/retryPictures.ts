import { useEffect, useEffectEvent } from 'react';

const waiting = new Set<() => void>();

/** Gives every picture on screen that couldn't be had another chance, for a parent who pulls to refresh. */
export const retryPictures = () => waiting.forEach(retry => retry());

export function useRetry(retry: () => void) {
  const latest = useEffectEvent(retry);
  useEffect(() => {
    const run = () => latest();
    waiting.add(run);
    return () => void waiting.delete(run);
  }, []);
}
