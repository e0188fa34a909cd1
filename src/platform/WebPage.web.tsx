import { useEffect, useEffectEvent, useRef } from 'react';
import { laySpare } from './backPress.web';
import { originOf, type WebPageProps } from './webPageProps';

/** A browser lets no page write another site's cookies: this one reaches the page only where both share a host. */
const setCookie = (url: string, { name, value }: { name: string; value: string }) => {
  if (new URL(url).hostname === location.hostname) document.cookie = `${name}=${value}; path=/`;
};

export function WebPage({ url, title, cookie, onMessage, onNavigate, onLoadStart, onLoadEnd }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  if (cookie) setCookie(url, cookie);

  const receive = useEffectEvent((event: MessageEvent) => {
    const isOurs = event.source === frame.current?.contentWindow && event.origin === originOf(url);
    if (!isOurs || typeof event.data !== 'string') return;
    if (onNavigate && originOf(event.data)) onNavigate(event.data);
    else onMessage?.(event.data);
  });
  useEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  useEffect(() => laySpare, []);

  const start = useEffectEvent(() => onLoadStart?.());
  useEffect(() => start(), [url]);

  return (
    <iframe
      // A new address in the same frame would be one more step for the back button.
      key={url}
      ref={frame}
      src={url}
      title={title}
      onLoad={onLoadEnd}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
