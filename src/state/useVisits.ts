import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { onReturn } from '../platform/returns';

/** Runs `hear` when the app has come back, once the screen has been drawn for the day that it is by then. */
export function useReturns(hear: () => unknown): void {
  const [count, setCount] = useState(0);
  useEffect(() => onReturn(() => setCount(before => before + 1)), []);
  const tell = useEffectEvent(() => void hear());
  useEffect(() => {
    if (count) tell();
  }, [count]);
}

/**
 * Runs `visit` each time the parent comes to this screen: when it opens, from another page or tab, and back to the app
 * while it is in view.
 */
export function useVisits(visit: () => unknown): void {
  const isFocused = useIsFocused();
  const hear = useEffectEvent(() => void visit());
  useEffect(() => {
    if (isFocused) hear();
  }, [isFocused]);
  useReturns(() => isFocused && visit());
}
