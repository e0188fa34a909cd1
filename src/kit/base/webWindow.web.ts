import type { MouseEvent } from 'react';

/** React tells a press to whatever drew the window, too, such as the card whose photo was opened. */
export const ownPresses = { onClick: (event: MouseEvent) => event.stopPropagation() };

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
