/** A page whose code has yet to come has no heading before. */
const PATIENCE = 5000;

const appName = document.title;
let latest = 0;

const isInReach = (element: Element) => element.checkVisibility() && !element.closest('[inert]');

/** What the parent is typing in, and a window above the page, keep the focus. */
const isFocusTaken = () => {
  const active = document.activeElement;
  return (
    !!active && isInReach(active) && !!active.closest('input, textarea, [role=dialog], [role=alertdialog]')
  );
};

/** Has a new page spoken and the keyboard begin there: its heading names the window and takes the focus. */
export function presentPage(): void {
  const turn = ++latest;
  const end = performance.now() + PATIENCE;
  const look = () => {
    if (turn !== latest) return;
    const headings = [...document.querySelectorAll<HTMLElement>('h1, h2, [role=heading]')];
    const heading = headings.find(each => each.textContent?.trim() && isInReach(each));
    if (!heading) {
      if (performance.now() < end) requestAnimationFrame(look);
      return;
    }
    const unread = /^\(\d+\) /.exec(document.title)?.[0] ?? '';
    document.title = `${unread}${heading.textContent} – ${appName}`;
    if (isFocusTaken()) return;
    heading.tabIndex = -1;
    heading.style.outline = 'none';
    heading.focus({ preventScroll: true });
  };
  requestAnimationFrame(look);
}
