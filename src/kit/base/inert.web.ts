import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/** What the browser took the focus from, though the parent didn't leave it. */
let lost: HTMLElement | undefined;

/** It comes back as soon as it can, unless something else has it by then. */
function giveFocusBack() {
  const isFree = !document.activeElement || document.activeElement === document.body;
  if (isFree) lost?.focus();
  if (!isFree || document.activeElement === lost) lost = undefined;
}

/** Most buttons are disabled while they work. React tells nothing of what happens while it changes the page. */
document.addEventListener('focusout', ({ target }) => {
  if (!(target instanceof HTMLButtonElement && target.disabled)) return;
  lost = target;
  const observer = new MutationObserver(() => {
    observer.disconnect();
    giveFocusBack();
  });
  observer.observe(target, { attributeFilter: ['disabled'] });
});

export function useInert(isInert: boolean) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    if (!isInert) return;
    const element = ref.current as unknown as HTMLElement;
    if (element.contains(document.activeElement)) lost = document.activeElement as HTMLElement;
    element.inert = true;
    return () => {
      element.inert = false;
      giveFocusBack();
    };
  }, [isInert]);
  return { ref };
}
