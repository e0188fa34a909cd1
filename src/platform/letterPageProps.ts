export interface LetterPageProps {
  /** A whole page. Its scripts run, and reach nothing of the app. */
  html: string;
  /** What a screen reader calls it. */
  title: string;
  /** Gets the full address of each link that is pressed; the page itself leads nowhere. */
  onLinkClick: (address: string) => void;
  /** Whether the letter stands at its beginning; browsers don't tell. */
  onScrolled?: (isAtTop: boolean) => void;
}

export const tellLinks = `
  document.addEventListener('click', event => {
    const link = event.target.closest && event.target.closest('a[href]');
    if (!link) return;
    event.preventDefault();
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(link.href);
    else parent.postMessage(link.href, '*');
  }, true);
  true;`;
