export interface WebPageProps {
  url: string;
  /** What a screen reader calls it. */
  title: string;
  /** Handed to the site of `url`, and to no other that the page leads to. */
  cookie?: { name: string; value: string };
  /** Nothing of it outlives the screen, where the phone can do that. */
  isPrivate?: boolean;
  /** Receives what the page posts to the app, as long as it is on the site of `url`. */
  onMessage?: (message: string) => void;
  /**
   * Receives each address that the page leads to, some of them more than once. A browser doesn't tell those of another
   * site: there the page has to post its own.
   */
  onNavigate?: (address: string) => void;
  onLoadStart?: () => void;
  /** Also after a load that failed. */
  onLoadEnd?: () => void;
  /** Only of a phone: a browser doesn't tell. */
  onError?: () => void;
}

/** "https://site.example" of a page's address; empty when it has none. */
export const originOf = (url: string): string => /^https?:\/\/[^/\\?#]+/i.exec(url)?.[0].toLowerCase() ?? '';

/** Whether a page opens an address by itself. Others are for other apps, and "http:" for the phone's browser. */
export const isForPage = (address: string): boolean => /^(https|about|data|blob):/i.test(address);

/** It runs on every page that the first one leads to, and must do nothing on another site. */
export const cookieScript = (origin: string, { name, value }: { name: string; value: string }): string =>
  `if (location.origin === ${JSON.stringify(origin)}) document.cookie = ${JSON.stringify(`${name}=${value};`)}; true;`;
