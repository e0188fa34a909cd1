import { Config } from '../../core/config';

const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** Whether only a signed-in parent gets a picture: that is so for those of our own image service. */
export function isProtected(address: string) {
  const origin = originOf(address);
  const ours = [Config.API_ENDPOINT, Config.IMAGE_SERVICE_MS_URL].map(originOf);
  return !!origin && ours.includes(origin) && address.includes('display/resize');
}

/** The headers of a picture request: the bearer token goes to our own image service and nowhere else. */
export const imageHeaders = (address: string, authToken?: string | null) =>
  authToken && isProtected(address) ? { Authorization: `Bearer ${authToken}` } : undefined;
