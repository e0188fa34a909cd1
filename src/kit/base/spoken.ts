import { useEffect } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

/** Has a screen reader say what the app tells by itself: no role does that on a phone. */
export function useSpoken(text?: string | null) {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
  return {};
}

/** A phone takes the focus only once the view stands. */
export function takeFocus(view: View) {
  const timer = setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(view, 'focus'), 100);
  return () => clearTimeout(timer);
}
