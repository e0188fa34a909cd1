import { useCallback, useEffect, useRef, useState } from 'react';
import { AppConstants } from '../../core/constants/app';

/** A message that goes by itself: `[message, show]`. A newer one has its full time. */
export function useBriefly<M>(
  time: number = AppConstants.TOAST_DELAY_TIME,
): [message: M | undefined, show: (message: M) => void] {
  const [message, setMessage] = useState<M>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const show = useCallback(
    (next: M) => {
      clearTimeout(timer.current);
      setMessage(() => next);
      timer.current = setTimeout(() => setMessage(undefined), time);
    },
    [time],
  );
  return [message, show];
}
