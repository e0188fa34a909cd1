import { now, readDate } from '../dates';

const FIELDS = [
  'X-Amz-Algorithm',
  'X-Amz-Credential',
  'X-Amz-Date',
  'X-Amz-Expires',
  'X-Amz-SignedHeaders',
  'X-Amz-Signature',
];

export const handleCheckIsUrlPresigned = (url: unknown): boolean =>
  typeof url === 'string' && FIELDS.every(field => url.includes(field));

const queryField = (url: string, name: string) => new RegExp(`[?&]${name}=([^&]*)`).exec(url)?.[1] ?? '';

/** An address whose date or lifetime can't be read counts as good: the storage has the last word. */
export function handleCheckIsPresignedUrlExpired(url: string): boolean {
  const signed = queryField(url, 'X-Amz-Date').replace(
    /^(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)(\d\d)Z$/,
    '$1-$2-$3T$4:$5:$6Z',
  );
  const lifetime = parseInt(queryField(url, 'X-Amz-Expires'), 10);
  return now().valueOf() > readDate(signed).valueOf() + lifetime * 1000;
}

/** Whether an address was signed, and its time is over. */
export const hasRunOut = (url: string): boolean =>
  handleCheckIsUrlPresigned(url) && handleCheckIsPresignedUrlExpired(url);

/**
 * What stays the same of an address that is signed anew with every answer, also where another address carries it
 * along: the name by which a picture is kept.
 */
export const withoutSignature = (url: string): string => url.replace(/(\?|&|%3F|%26)X-Amz-.*$/i, '');

/** A picture that isn't fetched again when its address is signed anew. */
export const pictureSource = (url: string) => ({ uri: url, cacheKey: withoutSignature(url) });
