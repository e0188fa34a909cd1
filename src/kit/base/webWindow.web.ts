import type { MouseEvent } from 'react';

/** React tells a press to whatever drew the window, too, such as the card whose photo was opened. */
export const ownPresses = { onClick: (event: MouseEvent) => event.stopPropagation() };

// A window gives the focus to the first that takes it: of a long list that would be what scrolls, not an entry.
window.addEventListener(
  'focus',
  ({ target }) => {
    const isScroller =
      target instanceof HTMLElement && target.matches(':is([role=listbox], [role=menu]) > div:not([role])');
    if (isScroller) target.blur();
  },
  true,
);

// The window below holds on to the focus until the one that opens is ready, and would take it from a field that wants
// it at once. It listens at the document; this hears of it before.
window.addEventListener(
  'focus',
  event => {
    const target = event.target instanceof Element ? event.target : undefined;
    if (target?.closest('[aria-modal]:not([role])')) event.stopPropagation();
  },
  true,
);
