/*
 * Signs and checks the RS256 id tokens of the local sign-on service. The provider calls
 * `signIdToken` and publishes `publicKeys`, while the GraphQL side calls `readIdToken`; both rest
 * on one key pair held in this module. `issuerAt` is shared too, so that the issuer written into a
 * token equals the one expected later.
 */
import { createSign, createVerify, generateKeyPairSync, type KeyObject } from 'node:crypto';
import config from '../../../app.config';
import { refusal } from '../../core/auth';
import { present } from '../../core/time';

export interface Claims {
  iss: string;
  aud: string;
  sub: string;
  /**
   * `iat` and `exp` count seconds, not milliseconds.
   */
  iat: number;
  exp: number;
  email: string;
  country_code: string;
  phone_number: string;
  nonce?: string;
}

export const clients: string[] = [config.extra?.AUTH0_CLIENT_ID_ANDROID, config.extra?.AUTH0_CLIENT_ID_IOS];

const KEY_ID = 'local';
/**
 * Made on first use and kept in memory, so a token signed before a restart no longer verifies
 * after it.
 */
let keys: { privateKey: KeyObject; publicKey: KeyObject } | undefined;
const keyPair = () => (keys ??= generateKeyPairSync('rsa', { modulusLength: 2048 }));

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const decode = (text = '') => JSON.parse(Buffer.from(text, 'base64url').toString());

export const publicKeys = () => ({
  keys: [
    {
      ...keyPair().publicKey.export({ format: 'jwk' }),
      kid: KEY_ID,
      use: 'sig',
      alg: 'RS256',
    },
  ],
});

/**
 * The trailing slash is part of the issuer: the provider appends its endpoint paths straight to
 * it, and `readIdToken` compares the whole string.
 */
export const issuerAt = (origin: string) => `${origin}/sign-on/`;

export function signIdToken(claims: Claims): string {
  const content = `${encode({ alg: 'RS256', typ: 'JWT', kid: KEY_ID })}.${encode(claims)}`;
  const signature = createSign('RSA-SHA256').update(content).sign(keyPair().privateKey, 'base64url');
  return `${content}.${signature}`;
}

/** What a token of our own sign-on service, made for this app and still good, says. */
export function readIdToken(token: string, origin: string): Claims {
  // Without a default, a token lacking its third part would hand `verify` no signature at all.
  const [header, body, signature = ''] = token.split('.');
  // The algorithm is fixed here; the `alg` in the token's header is not consulted.
  const signed = createVerify('RSA-SHA256')
    .update(`${header}.${body}`)
    .verify(keyPair().publicKey, signature, 'base64url');
  if (!signed) throw refusal('invalid id token', 'ERR_INVALID_ID_TOKEN');
  // The body is parsed after the signature check, so JSON from elsewhere is refused before it is
  // read.
  const claims: Claims = decode(body);
  const good =
    claims.iss === issuerAt(origin) &&
    clients.includes(claims.aud) &&
    claims.exp * 1000 > present().getTime();
  if (!good) throw refusal('invalid id token', 'ERR_INVALID_ID_TOKEN');
  return claims;
}
