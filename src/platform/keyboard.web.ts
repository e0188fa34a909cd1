const LEAST_KEYBOARD_HEIGHT = 150;

/** Browsers don't report the keyboard, but what can be seen of the page gets smaller while the window doesn't. */
export function onKeyboard(change: (shown: boolean) => void): () => void {
  const view = window.visualViewport;
  const measure = () => change(window.innerHeight - view!.height * view!.scale > LEAST_KEYBOARD_HEIGHT);
  view?.addEventListener('resize', measure);
  return () => view?.removeEventListener('resize', measure);
}

/** A browser moves what has the focus into view by itself. */
export const useKeyboardTop = (): number | undefined => undefined;
