import { useEffect, useImperativeHandle, useRef } from 'react';
import type { PageViewProps } from './PageView';

/**
 * A frame. It may not take the app's own place, and tells nothing of other sites' pages: how far it can go back is
 * counted from its loads.
 */
export default function PageView({ url, ref, onNavigate, onLoaded }: PageViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const address = useRef('');
  const visits = useRef({ at: -1, last: -1, isMoving: false });

  // The owner gives back what the page has reached by itself: that is no reason to load it again.
  useEffect(() => {
    if (!frame.current || url === address.current) return;
    address.current = url;
    frame.current.src = url;
  }, [url]);

  const move = (step: -1 | 1) => {
    const { at, last } = visits.current;
    if (at + step < 0 || at + step > last) return;
    visits.current = { at: at + step, last, isMoving: true };
    window.history.go(step);
  };
  useImperativeHandle(ref, () => ({ goBack: () => move(-1), goForward: () => move(1) }));

  const handleLoad = () => {
    if (!address.current) return;
    try {
      address.current = frame.current!.contentWindow!.location.href;
    } catch {
      // Another site's page keeps its address to itself.
    }
    const { at, last, isMoving } = visits.current;
    const now = isMoving ? { at, last } : { at: at + 1, last: at + 1 };
    visits.current = { ...now, isMoving: false };
    const page = { url: address.current, canGoBack: now.at > 0, canGoForward: now.at < now.last };
    onNavigate(page);
    onLoaded(page);
  };

  return (
    <iframe
      ref={frame}
      title="Page"
      allow="geolocation"
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups allow-downloads"
      onLoad={handleLoad}
      style={{ border: 0, width: '100%', height: '100%' }}
    />
  );
}
