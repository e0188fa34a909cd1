const isFree = () => !document.activeElement || document.activeElement === document.body;

const topOf = (control: Element) => control.getBoundingClientRect().top;

const controlsIn = (place: Element) =>
  [...place.querySelectorAll<HTMLElement>('button:enabled, a[href], [role][tabindex="0"]')].filter(control =>
    control.checkVisibility(),
  );

/**
 * Browsers drop the focus with the button that had it. One that was disabled while it worked has it back afterwards, one
 * that went away hands it on to what is nearest to its place. (React hears of nothing that happens while it changes the
 * page.)
 */
document.addEventListener('focusout', ({ target, relatedTarget }) => {
  if (relatedTarget || !(target instanceof HTMLElement)) return;
  const isDisabled = target.matches(':disabled');
  const top = topOf(target);
  const places: HTMLElement[] = [];
  for (let place: HTMLElement | null = target; place; place = place.parentElement) places.push(place);

  const observer = new MutationObserver(settle);
  function settle() {
    const left = places.filter(each => each.isConnected);
    // An alert above has its turn.
    if (!left.length || left[0].closest('[inert]')) return;
    if (isFree()) {
      const distance = (control: Element) => Math.abs(topOf(control) - top);
      // What stood around it may have held nothing else.
      const place = left.find(each => each === target || controlsIn(each).length) ?? document.body;
      const controls = place === target ? [place] : controlsIn(place);
      controls.sort((a, b) => distance(a) - distance(b))[0]?.focus({ preventScroll: true });
    }
    if (!isFree()) observer.disconnect();
  }
  // By then a button that goes away has gone.
  setTimeout(() => {
    if (!isDisabled && target.isConnected) return;
    observer.observe(document, { subtree: true, childList: true, attributeFilter: ['disabled', 'inert'] });
    settle();
  });
});

export {};
