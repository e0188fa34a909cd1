import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/**
 * Goes on from a page whose work is done. Where a link has opened another one above it meanwhile, the parent comes back
 * first: neither is she pulled away, nor does she find the form as if nothing had been sent.
 */
export function useWayOn() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const way = useRef<() => void>(undefined);
  useEffect(() => {
    if (!isFocused) return;
    way.current?.();
    way.current = undefined;
  }, [isFocused]);
  return (go: () => void) => {
    if (navigation.isFocused()) go();
    else way.current = go;
  };
}
