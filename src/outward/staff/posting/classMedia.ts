import { KitConstants } from '../../../core/constants/kit';
import { KIT_MEDIA } from '../../constants';
import { optimizeMediaUrl } from '../../../core/media/storedMedia';

export interface MediaListItem {
  type?: string | null;
  /** The type as a picker names it. */
  mime?: string | null;
  /** It lies in the backend's storage; else on the phone, at `path`. */
  isS3?: boolean | null;
  /** In bytes. */
  size?: number | null;
  path?: string | null;
  url?: string | null;
  thumbnail?: string | null;
}

export interface MediaConfigs {
  imageServiceUrl?: string;
  apiEndpoint?: string;
  isImageServiceEnabled?: boolean;
}

export type MediaStatus = 'success' | 'failed';

const MOST_BYTES = 100 * 1024 * 1024;
const MOST_VIDEOS = 10;

export const isVideo = ({ type, mime }: MediaListItem) =>
  [type, mime].some(name => name?.split('/')[0] === 'video');

export const kindOf = (item: MediaListItem) => (isVideo(item) ? KitConstants.VIDEO : KitConstants.PHOTO);

const isOversize = ({ size }: MediaListItem) => (size ?? 0) > MOST_BYTES;

/** Only videos of this one type count, and none that failed. */
export const videoPlaces = (mediaList: readonly MediaListItem[]) =>
  Math.max(0, MOST_VIDEOS - mediaList.filter(({ type, mime }) => [type, mime].includes('video/mp4')).length);

interface TileLook {
  /** Over the picture. */
  overlay?: 'play' | 'reupload';
  caption?: 'failed' | 'fileSizeExceeded';
  /** A tap uploads it again in place of opening it. */
  isRepeatable?: boolean;
  isDimmed?: boolean;
}

export function tileOf(item: MediaListItem, status: MediaStatus): TileLook {
  const isTooBig = isOversize(item);
  if (status === 'success') return { overlay: isVideo(item) ? 'play' : undefined };
  if (item.isS3) return { overlay: 'reupload', caption: 'failed', isRepeatable: true };
  if (!isVideo(item)) return { overlay: isTooBig ? 'reupload' : undefined };
  if (!isTooBig) return { overlay: 'play' };
  return { overlay: 'reupload', caption: 'fileSizeExceeded', isRepeatable: true, isDimmed: true };
}

/** The address of a tile's picture. */
export function backgroundMediaUrl(item: MediaListItem, configs?: MediaConfigs | null): string {
  if (!item.isS3) return item.path || item.url || '';
  const { isImageServiceEnabled, imageServiceUrl, apiEndpoint } = configs ?? {};
  const isClip = isVideo(item);
  const key = item.thumbnail || (isClip ? KIT_MEDIA.BROKEN_IMAGE : item.url) || '';
  return optimizeMediaUrl(
    { isImageServiceEnabled, resizer: imageServiceUrl || apiEndpoint || undefined },
    KIT_MEDIA.RESIZE,
    KIT_MEDIA.RES_540x0,
    key,
    isClip,
  );
}
