/** Run in a page, this posts its title and host. */
export const POST_TITLE =
  "window.ReactNativeWebView.postMessage(document.title + '|' + location.host); true;";

/** A title may hold a "|" itself; a host never does. */
export function readPageMessage(message: string): { title: string; host: string } {
  const at = message.lastIndexOf('|');
  return at < 0 ? { title: message, host: '' } : { title: message.slice(0, at), host: message.slice(at + 1) };
}
