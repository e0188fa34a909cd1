import { useEffect } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

/** Has a phone's screen reader say what the app tells by itself. In a browser `role="alert"` does, on a phone no role. */
export function useSpoken(text?: string | null) {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
}

/** A phone takes the focus only once the view stands. */
export function takeFocus(view: View) {
  const timer = setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(view, 'focus'), 100);
  return () => clearTimeout(timer);
}
