import { useEffect, useRef } from 'react';

/** Whether the component is still there, for what goes on after a wait. */
export function useMounted() {
  const mounted = useRef(true);
  useEffect(() => {
    mounted.current = true;
    return () => void (mounted.current = false);
  }, []);
  return mounted;
}
