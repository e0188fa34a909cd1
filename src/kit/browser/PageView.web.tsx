import { useEffect, useImperativeHandle, useRef } from 'react';
import { PdfView } from '../documents/PdfView';
import type { PageViewProps } from './PageView';

/** A browser shows no document in a frame that is kept from the app. */
export default function PageView(props: PageViewProps) {
  return /\.pdf($|[?#])/i.test(props.url) ? <Document {...props} /> : <Frame {...props} />;
}

const Document = ({ url, onLoaded }: PageViewProps) => {
  const tell = () => onLoaded({ url, canGoBack: false, canGoForward: false });
  return <PdfView uri={url} onLoaded={tell} />;
};

/**
 * A frame. It may not take the app's own place. Its steps are kept here: the browser's history is the app's as well,
 * and of another site's pages it only tells that one was loaded.
 */
function Frame({ url, ref, onLoadStart, onNavigate, onLoaded }: PageViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const address = useRef('');
  const steps = useRef({ pages: [] as string[], at: -1, isMoving: false });

  // The owner gives back what the page has reached by itself: that is no reason to load it again.
  useEffect(() => {
    if (!frame.current || url === address.current) return;
    address.current = url;
    frame.current.src = url;
  }, [url]);

  const move = (step: -1 | 1) => {
    const { pages, at } = steps.current;
    const next = pages[at + step];
    if (!next) return;
    steps.current = { pages, at: at + step, isMoving: true };
    address.current = next;
    onLoadStart?.();
    frame.current?.contentWindow?.location.replace(next);
  };
  useImperativeHandle(ref, () => ({ goBack: () => move(-1), goForward: () => move(1) }));

  const handleLoad = () => {
    if (!address.current) return;
    try {
      address.current = frame.current!.contentWindow!.location.href;
    } catch {
      // Another site's page keeps its address to itself.
    }
    const { pages, at, isMoving } = steps.current;
    steps.current = isMoving
      ? { pages, at, isMoving: false }
      : { pages: [...pages.slice(0, at + 1), address.current], at: at + 1, isMoving: false };
    const now = steps.current;
    const page = { url: address.current, canGoBack: now.at > 0, canGoForward: now.at < now.pages.length - 1 };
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
