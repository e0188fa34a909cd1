import { useEffect, useEffectEvent, useState } from 'react';
import { useToday } from '../../core/clock';
import { onReturn } from '../../platform/returns';

/** Whoever puts the app away for longer has left the door. */
const LONG = 5 * 60_000;

/** What a scan has led to ends with its day, and when the parent comes back to it after some minutes. */
export function useEndOfVisit(end: () => void): void {
  const today = useToday();
  const [firstDay] = useState(today);
  const onEnd = useEffectEvent(end);
  useEffect(() => {
    if (today !== firstDay) onEnd();
  }, [today, firstDay]);
  useEffect(() => onReturn(away => void (away > LONG && onEnd())), []);
}
