/** In a browser, `/?link=…` starts the app from a link and `#link=…` gives one to the running app. */
export const getStartLink = async (): Promise<string | null> =>
  new URLSearchParams(window.location.search).get('link');

export function onLink(open: (link: string) => void): () => void {
  const read = () => {
    const link = new URLSearchParams(window.location.hash.slice(1)).get('link');
    if (!link) return;
    window.history.replaceState(window.history.state, '', window.location.pathname);
    open(link);
  };
  window.addEventListener('hashchange', read);
  return () => window.removeEventListener('hashchange', read);
}
