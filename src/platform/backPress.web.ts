import { isLinkHash } from './links.web';

let handlers: (() => boolean)[] = [];

// The browser's back button stands in for the phone's back key: it takes a spare entry off the page's history, which
// is put back for the next press. Browsers skip entries that appear without a click, so that is when the first is laid.
// The pages of a frame add entries too, and the spare one has to lie above them: the history's length tells.
export const laySpare = () => {
  const { history } = window;
  if (history.state?.spare === history.length) return;
  history.pushState({}, '');
  history.replaceState({ spare: history.length }, '');
};

if (typeof window !== 'undefined') {
  window.addEventListener('click', laySpare, true);
  window.addEventListener('popstate', () => {
    if (isLinkHash()) return;
    if ([...handlers].reverse().some(handle => handle())) laySpare();
  });
}

export function onBackPress(handle: () => boolean): () => void {
  handlers.push(handle);
  return () => void (handlers = handlers.filter(other => other !== handle));
}
