import type { KeyboardEvent } from 'react';

const steps: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/** What the keys do to a browser's own controls. Of ours Space presses only buttons by itself. */
export const asInBrowsers = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const control = event.currentTarget;
    const role = control.getAttribute('role');
    if (event.target !== control || !role || role === 'button' || role === 'link') return;
    if (event.key === ' ') {
      // Else the page scrolls.
      event.preventDefault();
      if (!event.repeat) control.click();
    }
    const step = steps[event.key];
    const group = control.closest('[role=radiogroup], [role=tablist], [role=menu], [role=listbox]');
    if (!step || !group) return;
    event.preventDefault();
    const controls = [...group.querySelectorAll<HTMLElement>(`[role=${role}]:not([aria-disabled=true])`)];
    const next = controls.at((controls.indexOf(control) + step) % controls.length);
    next?.focus();
    if (role === 'radio') next?.click();
  },
};
