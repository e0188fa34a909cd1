import type { View } from 'react-native';

/** A browser says what appears in such a place by itself. */
export const useSpoken = (_text?: string | null) => ({ 'aria-live': 'polite' as const });

export function takeFocus(view: View) {
  view.focus();
  return () => {};
}
