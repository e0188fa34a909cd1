const linkIn = (query: string) => new URLSearchParams(query).get('link');

/** In a browser, `/?link=…` starts the app from a link and `#link=…` gives one to the running app. */
export const getStartLink = async (): Promise<string | null> => linkIn(window.location.search);

export const isLinkHash = () => linkIn(window.location.hash.slice(1)) !== null;

export function onLink(open: (link: string) => void): () => void {
  const read = () => {
    const link = linkIn(window.location.hash.slice(1));
    if (!link) return;
    window.history.replaceState(window.history.state, '', window.location.pathname);
    open(link);
  };
  window.addEventListener('hashchange', read);
  return () => window.removeEventListener('hashchange', read);
}
