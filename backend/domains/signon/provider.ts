/*
 * Plays the sign-on server: it describes itself, shows the form, hands out a code and trades that
 * code for an id token. The authorize POST stores what the code is bound to in `signOnCodes`, and
 * the token route takes it out again and compares. A session cookie set at sign-in lets the
 * settings page find the account later. `seed` in the domain must have created the accounts, codes
 * and sessions first.
 */
import { createHash, randomUUID } from 'node:crypto';
import { getCookie, setCookie } from 'hono/cookie';
import type { App, Data } from '../../core/types';
import { clients, issuerAt, publicKeys, signIdToken } from './idToken';
import { messagePage, settingsPage, signInPage } from './pages';
import { present } from '../../core/time';

const accountBy = (data: Data, member: 'UID' | 'email', value: unknown) =>
  Object.values<any>(data.signOnAccounts).find(account => account[member] === value);

/** Answers go back to this machine only. */
function isOurs(redirect: string | undefined): redirect is string {
  // `new URL` throws on text it cannot parse, so `canParse` has to come first.
  if (!redirect || !URL.canParse(redirect)) return false;
  const { protocol, hostname } = new URL(redirect);
  return /^https?:$/.test(protocol) && /^(localhost|127\.0\.0\.1|\[::1\])$/.test(hostname);
}

/**
 * An OpenID provider as small as it gets: code flow with a challenge. With `response_mode=web_message` the code
 * comes as a message to the window that opened the page, else at `redirect_uri`.
 */
export function signOnPages(app: App) {
  app.get('/sign-on/.well-known/openid-configuration', c => {
    const issuer = issuerAt(c.get('caller').origin);
    return c.json({
      issuer,
      authorization_endpoint: `${issuer}authorize`,
      token_endpoint: `${issuer}oauth/token`,
      jwks_uri: `${issuer}.well-known/jwks.json`,
      response_types_supported: ['code'],
      response_modes_supported: ['query', 'web_message'],
      id_token_signing_alg_values_supported: ['RS256'],
      code_challenge_methods_supported: ['S256'],
    });
  });
  app.get('/sign-on/.well-known/jwks.json', c => c.json(publicKeys()));

  // Registered before the GET and POST handlers, so both run behind these checks. The POST handler
  // relies on that when it parses `redirect_uri` without testing it again.
  app.use('/sign-on/authorize', async (c, next) => {
    const { client_id, redirect_uri, response_type, code_challenge, code_challenge_method } = c.req.query();
    if (!clients.includes(client_id) || !isOurs(redirect_uri))
      return c.text('Unknown client or address', 400);
    if (response_type !== 'code' || !code_challenge || code_challenge_method !== 'S256')
      return c.text('Only the code flow with an S256 challenge', 400);
    await next();
  });
  app.get('/sign-on/authorize', c => c.html(signInPage()));
  app.post('/sign-on/authorize', async c => {
    const { data } = c.get('caller');
    const { email, password } = await c.req.parseBody<Record<string, string>>();
    // The typed email is trimmed and put in lower case, so accounts must be seeded with lower-case
    // emails to be found.
    const account = accountBy(data, 'email', email?.trim().toLowerCase());
    if (!account || account.password !== password)
      return c.html(signInPage(email, 'Wrong email or password.'), 401);

    const { client_id, redirect_uri, state, nonce, code_challenge, response_mode } = c.req.query();
    const code = randomUUID();
    const expires = present().getTime() + 60_000;
    // The code stands for this one request: the token route compares client, address and challenge
    // with these values. It lasts 60,000 ms, one minute.
    data.signOnCodes[code] = { UID: account.UID, client_id, redirect_uri, nonce, code_challenge, expires };
    const session = randomUUID();
    data.signOnSessions[session] = account.UID;
    // The path covers `/sign-on/settings`, where the cookie is read, and keeps it off the rest of
    // the backend.
    setCookie(c, 'sign_on', session, { httpOnly: true, sameSite: 'Lax', path: '/sign-on' });

    const target = new URL(redirect_uri);
    // `postMessage` takes an origin as its target, so the path of `redirect_uri` is dropped here.
    if (response_mode === 'web_message') return c.html(messagePage({ code, state }, target.origin));
    // `set` keeps other parameters that the address already has: `/?a=1` becomes `/?a=1&code=…`.
    target.searchParams.set('code', code);
    if (state) target.searchParams.set('state', state);
    return c.redirect(target.href);
  });

  app.post('/sign-on/oauth/token', async c => {
    const { data, origin } = c.get('caller');
    // Clients may send the exchange as JSON or as a form.
    const isJson = c.req.header('content-type')?.includes('json');
    const asked: Record<string, string> = isJson ? await c.req.json() : await c.req.parseBody();
    // `hasOwn` keeps inherited names such as `constructor` from counting as codes.
    const grant = Object.hasOwn(data.signOnCodes, asked.code) ? data.signOnCodes[asked.code] : undefined;
    // Dropped before the checks, so a code works once and a failed exchange uses it up too.
    delete data.signOnCodes[asked.code];
    // S256 is the SHA-256 of the verifier in base64url, so whoever started the sign-in proves it
    // by knowing the verifier.
    const challenge = createHash('sha256')
      .update(asked.code_verifier ?? '')
      .digest('base64url');
    const good =
      grant?.client_id === asked.client_id &&
      grant.redirect_uri === asked.redirect_uri &&
      grant.code_challenge === challenge &&
      grant.expires > present().getTime();
    const account = good && accountBy(data, 'UID', grant.UID);
    if (!account) return c.json({ error: 'invalid_grant' }, 403);
    // Whole seconds, as token times are counted; `exp` then lies one hour later, in step with
    // `expires_in`.
    const iat = Math.floor(present().getTime() / 1000);
    const id_token = signIdToken({
      iss: issuerAt(origin),
      aud: grant.client_id,
      sub: account.UID,
      iat,
      exp: iat + 3600,
      email: account.email,
      country_code: account.countryCode,
      phone_number: account.phoneNumber,
      nonce: grant.nonce,
    });
    // The answer of a code flow includes an access token, so a random one is sent; it is not
    // stored.
    return c.json({ id_token, access_token: randomUUID(), token_type: 'Bearer', expires_in: 3600 });
  });

  // An unknown session leads to no account, and the page then says so.
  app.get('/sign-on/settings', c => {
    const { data } = c.get('caller');
    return c.html(settingsPage(accountBy(data, 'UID', data.signOnSessions[getCookie(c, 'sign_on') ?? ''])));
  });
}
