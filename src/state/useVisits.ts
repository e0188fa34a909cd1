import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { onReturn } from '../platform/returns';

/**
 * Runs `visit` each time the parent comes to this screen: when it opens, from another page or tab, and back to the app
 * while it is in view.
 */
export function useVisits(visit: () => unknown): void {
  const isFocused = useIsFocused();
  const hear = useEffectEvent(() => void visit());
  useEffect(() => {
    if (!isFocused) return;
    hear();
    return onReturn(() => hear());
  }, [isFocused]);
}
