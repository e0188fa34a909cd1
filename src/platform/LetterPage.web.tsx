/*
 * Shows a letter in a sandboxed frame and passes the strings its window posts to `onLinkClick`.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { tellLinks, type LetterPageProps } from './letterPageProps';

export function LetterPage({ html, title, onLinkClick }: LetterPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // The window hears messages from other senders too. The source is compared because a frame
  // sandboxed without its own origin reports "null" as its origin.
  const receive = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onLinkClick(data);
  });
  useEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);
  return (
    <iframe
      ref={frame}
      srcDoc={`${html}<script>${tellLinks}</script>`}
      title={title}
      sandbox="allow-scripts"
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
