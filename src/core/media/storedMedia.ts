import { Config } from '../config';

/** Complete addresses are found by the scheme's name, wherever it stands; anything else is a storage key. */
export const isComplete = (address: string) => address.includes('https');

/** A key may start with a slash of its own. */
export const under = (base: string, key: string) => `${base}/${key}`.replace(`${base}//`, `${base}/`);

interface ResizingService {
  /** The school has its pictures resized. */
  isImageServiceEnabled?: boolean;
  /** Who resizes them; the backend, unless said. */
  resizer?: string;
}

/** The address of a stored file: as it is from the CDN, or resized by the backend, to be asked for with the token. */
export function optimizeMediaUrl(
  { isImageServiceEnabled, resizer = Config.API_ENDPOINT }: ResizingService,
  mode: string,
  resolution: string,
  key = '',
  cdnOnly = false,
): string {
  if (isComplete(key)) return key;
  if (cdnOnly || !isImageServiceEnabled) return under(Config.CLOUD_FRONT_URL, key);
  return under(`${resizer}/display/${mode}/${resolution}`, key);
}
