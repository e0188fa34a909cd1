import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';
import type { CountedTextProps } from './CountedText';
import { StyledText } from './StyledText';

/** Browsers don't tell the lines of a text: its full height does, also where it is cut. */
export function CountedText({ lineHeight, onLines, style, ...props }: CountedTextProps) {
  const text = useRef<Text>(null);
  const count = () => {
    const element = text.current as unknown as HTMLElement | null;
    if (element) onLines(Math.round(element.scrollHeight / lineHeight));
  };
  // Before the browser paints, so that a long text is never seen whole. Once only: it makes the browser lay out the page.
  const countFirst = useEffectEvent(count);
  useLayoutEffect(() => countFirst(), []);
  return <StyledText {...props} ref={text} style={[style, { lineHeight }]} onLayout={count} />;
}
