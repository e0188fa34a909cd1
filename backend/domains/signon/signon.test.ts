/*
 * Runs the sign-on flow against a test backend over HTTP and checks which id tokens the app
 * accepts. `signOn` goes from the form through the redirect to the token, and the tests feed that
 * token to the GraphQL queries. The last test skips the provider and signs claims itself with
 * `signIdToken`, which works because the backend shares this process and its key pair.
 */
import { createHash, createPublicKey, createVerify } from 'node:crypto';
import { testBackend } from '../../testing';
import { clients, issuerAt, signIdToken } from './idToken';

const { ask, send, signIn, url } = testBackend();

const verifier = 'a verifier that only this window knows';
const redirect_uri = 'http://localhost:8081/';

/** What a sign-on window does, from its form to the id token. */
async function signOn(email: string, code_verifier = verifier) {
  // Hashes the constant, not the parameter: a different `code_verifier` then fails at the
  // exchange, which is how a wrong window is tested.
  const code_challenge = createHash('sha256').update(verifier).digest('base64url');
  const client_id = clients[0];
  const request = { client_id, redirect_uri, code_challenge, response_type: 'code', state: 's1' };
  const query = new URLSearchParams({ ...request, code_challenge_method: 'S256' });
  // `manual` stops fetch from following the redirect, since the code has to be read from its
  // `location` header.
  const answer = await fetch(`${url()}/sign-on/authorize?${query}`, {
    method: 'POST',
    body: new URLSearchParams({ email, password: 'sandpit' }),
    redirect: 'manual',
  });
  const { searchParams } = new URL(answer.headers.get('location')!);
  expect(searchParams.get('state')).toBe('s1');
  const grant = { code: searchParams.get('code'), client_id, redirect_uri, code_verifier };
  // A refused exchange has no `id_token` in its body, so the result is undefined despite the cast.
  return (await send('POST', '/sign-on/oauth/token', grant)).body.id_token as string;
}

const enter = 'query ($t: String!) { loginByOmniGate(omniGateIdToken: $t) }';
const connect = `query ($email: String!, $t: String!) {
  linkUserWithOmniGateAndLogin(email: $email, password: "sandpit", omniGateIdToken: $t)
}`;
/**
 * Undefined when there are no errors, so it can stand for success in a comparison.
 */
const errorCode = ({ errors }: any) => errors?.[0].extensions.errorCode;

test('a linked sign-on account opens the app, another one only once it is linked', async () => {
  expect((await ask(enter, { t: await signOn('parent@example.com') })).data.loginByOmniGate).toBeTruthy();

  // One token serves all the calls below; unlike a code, it may be used again until it expires.
  const t = await signOn('other@example.com');
  expect(errorCode(await ask(enter, { t }))).toBe('ERR_INVALID_PARAM_USER_DOES_NOT_EXIST');
  // The password is right, but this person already has another `omnigateUID`.
  expect(errorCode(await ask(connect, { email: 'parent@example.com', t }))).toBe(
    'ERR_ACCOUNT_CONNECTED_TO_ANOTHER_OMNIGATE',
  );
  expect((await ask(connect, { email: 'unlinked@example.com', t })).errors).toBeUndefined();
  expect((await ask(enter, { t })).data.loginByOmniGate).toBeTruthy();

  // The mutation works on the signed-in person and compares the email with theirs, so this sign-in
  // has to come first.
  await signIn('partial@example.com');
  const claim = `mutation ($t: String!) { linkUserWithOmniGate(email: "partial@example.com", omniGateIdToken: $t) }`;
  expect(errorCode(await ask(claim, { t }))).toBe('ERR_USER_OMNIGATE_UID_MISMATCH');
});

test('an id token is signed by the published key, and a changed one is refused', async () => {
  const token = await signOn('parent@example.com');
  const [header, body, signature] = token.split('.');
  // Checks with the key as published, the way an outside client would, instead of the key object
  // in memory.
  const [key] = (await send('GET', '/sign-on/.well-known/jwks.json')).body.keys;
  const verify = createVerify('RSA-SHA256').update(`${header}.${body}`);
  expect(verify.verify(createPublicKey({ key, format: 'jwk' }), signature, 'base64url')).toBe(true);

  const claims = JSON.parse(Buffer.from(body, 'base64url').toString());
  // Standard clients refuse a token that lacks any of these.
  const required = { iss: issuerAt(url()), aud: clients[0], sub: 'omni-1' };
  expect(claims).toMatchObject({ ...required, iat: expect.any(Number), exp: claims.iat + 3600 });
  // Changes the `sub` but keeps the old signature, which no longer fits the new body.
  const forged = Buffer.from(JSON.stringify({ ...claims, sub: 'omni-2' })).toString('base64url');
  expect(errorCode(await ask(enter, { t: `${header}.${forged}.${signature}` }))).toBe('ERR_INVALID_ID_TOKEN');
  expect(await signOn('parent@example.com', 'somebody else')).toBeUndefined();
});

test('an id token made for another app or past its time is refused', async () => {
  const contact = { email: '', country_code: '', phone_number: '' };
  const good = {
    iss: issuerAt(url()),
    aud: clients[1],
    sub: 'omni-1',
    iat: Date.now() / 1000,
    exp: Date.now() / 1000 + 60,
    ...contact,
  };
  const codes = [];
  // The empty change shows that the base token is accepted, so each refusal after it comes from
  // its one changed claim. `exp: 1` is one second after the start of 1970.
  for (const change of [{}, { aud: 'x' }, { exp: 1 }, { iss: 'http://elsewhere/' }])
    codes.push(errorCode(await ask(enter, { t: signIdToken({ ...good, ...change }) })));
  expect(codes).toEqual([undefined, ...Array(3).fill('ERR_INVALID_ID_TOKEN')]);
});
