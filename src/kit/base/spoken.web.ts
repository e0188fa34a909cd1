import type { View } from 'react-native';

let place: HTMLElement | undefined;

/** Browsers speak what is added to a place that they know already. */
export function say(text: string) {
  if (!place) {
    place = document.createElement('div');
    place.setAttribute('role', 'status');
    place.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
    document.body.append(place);
  }
  const line = document.createElement('p');
  line.textContent = text;
  setTimeout(() => place?.append(line), 100);
  setTimeout(() => line.remove(), 5000);
}

export const useSpoken = (_text?: string | null) => {};

/** Only once what lies behind is closed off, which remembers where the focus was. */
export function takeFocus(view: View) {
  const timer = setTimeout(() => view.focus());
  return () => clearTimeout(timer);
}
