import { createHmac, randomBytes, randomUUID } from 'node:crypto';
import { present } from './time';

type Method = 'GET' | 'PUT';

const secret = randomBytes(32);
const LIFETIME = 3_600;

/** How long new addresses hold where a world says so, by the backend's own address: all that a signer knows of it. */
const seconds = new Map<string, number>();

export const signFor = (origin: string, lifetimeInSeconds?: number) =>
  lifetimeInSeconds ? seconds.set(origin, lifetimeInSeconds) : seconds.delete(origin);

const sign = (method: string, key: string, date: string, expires: string) =>
  createHmac('sha256', secret).update(`${method} ${date} ${expires} ${key}`).digest('hex').slice(0, 32);

/** "20240105T080000Z" */
const signingDate = (time: number) => new Date(time).toISOString().replace(/[-:]/g, '').replace(/\.\d+/, '');
const timeOf = (date: string) =>
  Date.parse(date.replace(/^(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)(\d\d)Z$/, '$1-$2-$3T$4:$5:$6Z'));

/**
 * A full address at which a stored file can be read, or written, for an hour. Each answer signs anew, as the real
 * storage does. The app takes an address for a complete one only where "https" stands in it, and locally there is none.
 */
export function presignedURL(origin: string, key: string | null | undefined, method: Method = 'GET'): string {
  if (!key) return '';
  const date = signingDate(present().getTime());
  const expires = String(seconds.get(origin) ?? LIFETIME);
  const path = key.split('/').map(encodeURIComponent).join('/');
  const query = {
    'X-Amz-Algorithm': 'HMAC-SHA256',
    'X-Amz-Credential': 'local',
    'X-Amz-Date': date,
    'X-Amz-Expires': expires,
    'X-Amz-SignedHeaders': 'host',
    'X-Amz-Signature': sign(method, key, date, expires),
    for: 'https',
  };
  return `${origin}/bucket/${path}?${new URLSearchParams(query)}`;
}

/** What every request for a place to upload to is answered: the app then puts the file at `Url` and keeps the `Key`. */
export function uploadInfo(origin: string, folder: string, filename: string) {
  const Key = `${folder}/${randomUUID()}-${filename.split('/').at(-1)}`;
  return { Url: presignedURL(origin, Key, 'PUT'), Key, Filename: filename };
}

export const isSigned = (method: string, key: string, query: Record<string, string>) => {
  const date = query['X-Amz-Date'] ?? '';
  const expires = query['X-Amz-Expires'] ?? '';
  const holdsUntil = timeOf(date) + Number(expires) * 1000;
  return holdsUntil > present().getTime() && query['X-Amz-Signature'] === sign(method, key, date, expires);
};
