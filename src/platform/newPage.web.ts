/** A page whose code has yet to come has no heading before. */
const PATIENCE = 5000;

const appName = document.title;
let latest = 0;

const isInReach = (element: Element) => element.checkVisibility() && !element.closest('[inert]');

const hasFocus = (places: string) => {
  const active = document.activeElement;
  return !!active && isInReach(active) && !!active.closest(places);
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
    // The page has its turn when the window above it has gone, be it a menu that led here.
    if (hasFocus('[role=dialog], [role=alertdialog]')) return void setTimeout(look, 100);
    // The parent is typing already.
    if (hasFocus('input, textarea')) return;
    heading.tabIndex = -1;
    heading.style.outline = 'none';
    heading.focus({ preventScroll: true });
  };
  requestAnimationFrame(look);
}
