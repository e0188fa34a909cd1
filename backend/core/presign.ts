import { createHmac, randomBytes, randomUUID } from 'node:crypto';

type Method = 'GET' | 'PUT';

const secret = randomBytes(32);
const hour = 3600;

const sign = (method: string, key: string, expires: string) =>
  createHmac('sha256', secret).update(`${method} ${expires} ${key}`).digest('hex').slice(0, 32);

/**
 * A full address at which a stored file can be read, or written, for an hour or two; rounded, so that pictures
 * stay in the app's cache. The app takes an address for a complete one only where "https" stands in it, and
 * locally there is none.
 */
export function presignedURL(origin: string, key: string | null | undefined, method: Method = 'GET'): string {
  if (!key) return '';
  const expires = String((Math.floor(Date.now() / 1000 / hour) + 2) * hour);
  const path = key.split('/').map(encodeURIComponent).join('/');
  return `${origin}/bucket/${path}?Expires=${expires}&Signature=${sign(method, key, expires)}&for=https`;
}

/** What every request for a place to upload to is answered: the app then puts the file at `Url` and keeps the `Key`. */
export function uploadInfo(origin: string, folder: string, filename: string) {
  const Key = `${folder}/${randomUUID()}-${filename.split('/').at(-1)}`;
  return { Url: presignedURL(origin, Key, 'PUT'), Key, Filename: filename };
}

export const isSigned = (
  method: string,
  key: string,
  { Expires = '', Signature = '' }: Record<string, string>,
) => Number(Expires) * 1000 > Date.now() && Signature === sign(method, key, Expires);
