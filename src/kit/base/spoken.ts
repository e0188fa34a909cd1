import { useEffect } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

/** Has the screen reader say what no part of the page tells when it happens. */
export const say = (text: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

/** Has a phone's screen reader say what the app tells by itself. In a browser `role="alert"` does, on a phone no role. */
export function useSpoken(text?: string | null) {
  useEffect(() => {
    if (text) say(text);
  }, [text]);
}

/** A phone takes the focus only once the view stands. */
export function takeFocus(view: View) {
  const timer = setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(view, 'focus'), 100);
  return () => clearTimeout(timer);
}
