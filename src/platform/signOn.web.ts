/*
 * Signs on in a window of its own and trades the code that its page posts back for an identity
 * token. The window opens first and blank, then gets its address, and the code is awaited together
 * with the window's closing. What comes first settles the sign-on.
 */
import { CANCELLED, SignOnFailure, type SignOnSettings } from './signOnTypes';

/**
 * Base64 in the alphabet that addresses take, without padding: 32 bytes give 44 characters with
 * one "=", so 43 remain.
 */
const base64url = (bytes: ArrayBuffer) =>
  btoa(String.fromCharCode(...new Uint8Array(bytes)))
    .replace(/\+/g, '-')
    .replace(/\//g, '_')
    .replace(/=/g, '');

const randomText = () => base64url(crypto.getRandomValues(new Uint8Array(32)).buffer);

/** Must run before the first wait after a tap, or the browser takes the window for an advertisement. */
function openWindow(url = ''): Window {
  const opened = window.open(url, '_blank', 'popup,width=420,height=640');
  if (!opened) throw new SignOnFailure('blocked', 'Please allow this page to open windows, then try again.');
  return opened;
}

/** A closed window tells nobody. */
function whenClosed(opened: Window, then: () => void) {
  const timer = setInterval(() => {
    if (!opened.closed) return;
    clearInterval(timer);
    // Its last message may still be on the way.
    setTimeout(then, 200);
  }, 200);
  // Stops the polling but not a 200 ms wait that has begun; a late `then` finds the promise
  // settled and changes nothing.
  return () => clearInterval(timer);
}

/** The code that the page in the window answers; only that page's own message counts, and only for this request. */
function codeFrom(opened: Window, origin: string, state: string): Promise<string> {
  return new Promise((resolve, reject) => {
    const finish = (settle: () => void) => {
      window.removeEventListener('message', read);
      stopWatching();
      settle();
    };
    const read = ({ source, origin: from, data }: MessageEvent) => {
      // Other messages are passed over without ending the wait, since any window may post here.
      if (source !== opened || from !== origin || data?.type !== 'authorization_response') return;
      const { code, state: answered, error, error_description: message } = data.response ?? {};
      // A code with another `state` belongs to another request and is refused; an answer without a
      // `response` ends here too, as "invalid_state".
      if (code && answered === state) finish(() => resolve(code));
      else finish(() => reject(new SignOnFailure(error ?? 'invalid_state', message)));
    };
    const stopWatching = whenClosed(opened, () => finish(() => reject(new SignOnFailure(CANCELLED))));
    window.addEventListener('message', read);
  });
}

export async function signOn({ clientId, backend }: SignOnSettings): Promise<{ idToken: string }> {
  const opened = openWindow();
  const service = `${backend}/sign-on`;
  const redirect_uri = `${window.location.origin}/`;
  const state = randomText();
  const code_verifier = randomText();
  // The address carries just the hash. The verifier itself goes along with the code later, so a
  // code alone is not enough to get the token.
  const challenge = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(code_verifier));
  const request = {
    client_id: clientId,
    redirect_uri,
    state,
    scope: 'openid profile email',
    prompt: 'login',
    response_type: 'code',
    response_mode: 'web_message',
    code_challenge: base64url(challenge),
    code_challenge_method: 'S256',
  };
  opened.location.href = `${service}/authorize?${new URLSearchParams(request)}`;
  // Nothing is awaited between setting the address and listening, so the page's message cannot
  // come too early.
  const code = await codeFrom(opened, new URL(backend).origin, state);

  const reply = await fetch(`${service}/oauth/token`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({
      grant_type: 'authorization_code',
      client_id: clientId,
      redirect_uri,
      code,
      code_verifier,
    }),
  });
  const { id_token, error } = await reply.json();
  // The service's own error code goes to the caller, whatever the status of the reply.
  if (!id_token) throw new SignOnFailure(error);
  return { idToken: id_token };
}

/** A page that has gone takes its sign-on along. */
export const resumeSignOn = async () => null;

export async function openSignOnPage(url: string): Promise<void> {
  const opened = openWindow(url);
  await new Promise<void>(resolve => void whenClosed(opened, resolve));
}
