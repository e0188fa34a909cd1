import { useEffect, type ReactNode } from 'react';
import { isFollowing, isTapTail } from './tapTail';

function guard(event: MouseEvent) {
  // A browser counts the clicks of a mouse by itself; a press by key or by a screen reader is none.
  const isTouch = (event as PointerEvent).pointerType === 'touch';
  const follows = isTouch
    ? isFollowing({ time: event.timeStamp, x: event.clientX, y: event.clientY })
    : event.detail > 1;
  if (!isTapTail(follows)) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}

export function TapGuard({ children }: { children: ReactNode }) {
  useEffect(() => {
    window.addEventListener('click', guard, true);
    return () => window.removeEventListener('click', guard, true);
  }, []);
  return children;
}
