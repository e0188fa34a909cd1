import type { View } from 'react-native';

export const useSpoken = (_text?: string | null) => {};

export function takeFocus(view: View) {
  view.focus();
  return () => {};
}
