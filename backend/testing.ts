/*
 * Gives a test file its own backend and the means to talk to it over HTTP. `signIn` keeps the
 * token that `send` then adds to later requests, and `ask` goes through `send` as well. Call
 * `testBackend` at the top of a test file, since it registers hooks.
 */
import { startBackend } from './core/server';

type Reply = { status: number; body: any };

/** A backend for one test file, started before its tests and ended after them. */
export function testBackend() {
  let url = '';
  let close = async () => {};
  let token: string | undefined;

  // Without a body `JSON.stringify` yields undefined, so a GET stays legal for `fetch`. An empty
  // reply comes back as an empty string, not parsed.
  const send = async (method: string, path: string, body?: unknown): Promise<Reply> => {
    const headers = {
      'content-type': 'application/json',
      ...(token && { authorization: `Bearer ${token}` }),
    };
    const response = await fetch(url + path, { method, headers, body: JSON.stringify(body) });
    const text = await response.text();
    return { status: response.status, body: text && JSON.parse(text) };
  };
  const ask = async (query: string, variables = {}) =>
    (await send('POST', '/api/common', { query, variables })).body;

  const login =
    'query login($email: String!, $password: String!) { login(email: $email, password: $password) }';
  const signIn = async (email = 'parent@example.com', password = 'sandpit') => {
    const reply = await ask(login, { email, password });
    // A refused sign-in leaves no token, so the requests after it go out without authorization.
    token = reply.data?.login;
    return reply;
  };

  // Port 0 lets the system pick a free one, so test files can run side by side.
  beforeAll(async () => ({ url, close } = await startBackend({ port: 0, quiet: true })));
  afterAll(() => close());
  // The token goes first, so the reset and the test after it start signed out.
  beforeEach(async () => {
    token = undefined;
    await send('POST', '/_control/reset');
  });
  // `url` is a function because the address is known only once `beforeAll` has run; a plain value
  // would stay empty.
  return { send, ask, signIn, login, url: () => url };
}
