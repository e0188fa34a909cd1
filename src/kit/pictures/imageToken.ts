import { Config } from '../../core/config';

const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** The headers of a picture request: the bearer token goes to our own image service and nowhere else. */
export function imageHeaders(address: string, authToken?: string | null) {
  const origin = originOf(address);
  const ours = [Config.API_ENDPOINT, Config.IMAGE_SERVICE_MS_URL].map(originOf);
  if (!authToken || !origin || !ours.includes(origin) || !address.includes('display/resize'))
    return undefined;
  return { Authorization: `Bearer ${authToken}` };
}
