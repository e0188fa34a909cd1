import type { View } from 'react-native';

export const useSpoken = (_text?: string | null) => {};

/** Only once what lies behind is closed off, which remembers where the focus was. */
export function takeFocus(view: View) {
  const timer = setTimeout(() => view.focus());
  return () => clearTimeout(timer);
}
