import { createHmac, randomBytes } from 'node:crypto';

const secret = randomBytes(32);
const hour = 3600;

const sign = (key: string, expires: string) =>
  createHmac('sha256', secret).update(`${expires} ${key}`).digest('hex').slice(0, 32);

const encoded = (key: string) => key.split('/').map(encodeURIComponent).join('/');

/**
 * A full address of a stored file, good for an hour or two; rounded, so that pictures stay in the app's cache.
 * The app takes an address for a complete one only where "https" stands in it, and locally there is none.
 */
export function presignedURL(origin: string, key: string | null | undefined): string {
  if (!key) return '';
  const expires = String((Math.floor(Date.now() / 1000 / hour) + 2) * hour);
  return `${origin}/bucket/${encoded(key)}?Expires=${expires}&Signature=${sign(key, expires)}&for=https`;
}

export const isSigned = (key: string, expires = '', signature = '') =>
  Number(expires) * 1000 > Date.now() && signature === sign(key, expires);
