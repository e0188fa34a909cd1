import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { onReturn } from '../platform/returns';

const shown = new Set<(byLink: boolean) => void>();

/** A link has led to a page that may have been open before: what the link is about can be missing there. */
export const tellOfLink = () => shown.forEach(hear => hear(true));

/**
 * Runs `hear` when the app has come back, once the screen has been drawn for the day that it is by then, and when a link
 * has been followed.
 */
export function useReturns(hear: (byLink: boolean) => unknown): void {
  const [latest, setLatest] = useState<{ byLink: boolean }>();
  useEffect(() => {
    const come = (byLink: boolean) => setLatest({ byLink });
    shown.add(come);
    const stop = onReturn(() => come(false));
    return () => {
      shown.delete(come);
      stop();
    };
  }, []);
  const tell = useEffectEvent((byLink: boolean) => void hear(byLink));
  useEffect(() => {
    if (latest) tell(latest.byLink);
  }, [latest]);
}

/**
 * Runs `visit` each time the parent comes to this screen: when it opens, from another page or tab, by a link, and back to
 * the app while it is in view.
 */
export function useVisits(visit: () => unknown): void {
  const isFocused = useIsFocused();
  const hear = useEffectEvent(() => void visit());
  useEffect(() => {
    if (isFocused) hear();
  }, [isFocused]);
  useReturns(() => isFocused && visit());
}
