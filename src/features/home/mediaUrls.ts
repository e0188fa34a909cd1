import { Config } from '../../core/config';
import { MEDIA } from '../../core/constants/app';
import { handleCheckIsPresignedUrlExpired } from '../../core/media/presigned';
import { isComplete, optimizeMediaUrl, under } from '../../core/media/storedMedia';
import { checkIfJson } from '../../core/text';
import type { ClassActivity, ClassActivityImage } from './types';

/** How pictures are served at the moment: by a setting of the school and by flags. */
export interface MediaService {
  /** The school has its pictures resized. */
  isImageServiceEnabled: boolean;
  /** Thumbnails come from the resizing service of their own, not from the backend. */
  isServiceMedia: boolean;
}

export const optimizeMediaUrlMs = (
  { isImageServiceEnabled }: Pick<MediaService, 'isImageServiceEnabled'>,
  { urlEncodedPresignedUrl, urlPresigned }: ClassActivityImage,
): string =>
  isImageServiceEnabled && urlEncodedPresignedUrl
    ? `${Config.IMAGE_SERVICE_MS_URL}/${MEDIA.RESIZE}?key=${MEDIA.RES_540x0}/${urlEncodedPresignedUrl}`
    : (urlPresigned ?? '');

export const getMediaSourceUrl = ({ urlPresigned = '' }: ClassActivityImage): string =>
  isComplete(urlPresigned) ? urlPresigned : under(Config.CLOUD_FRONT_URL, urlPresigned);

/** The address to show ("url") or the small picture that stands for it ("thumbnail"). */
export function getTransformedMediaUrl(
  service: MediaService,
  image: ClassActivityImage,
  kind: 'url' | 'thumbnail',
): string {
  const resized = (key?: string, cdnOnly?: boolean) =>
    optimizeMediaUrl(service, MEDIA.RESIZE, MEDIA.RES_540x0, key, cdnOnly);
  const formats = checkIfJson(image.formatWithPresignedURL) || {};
  const isVideo = /^video(\/|$)/i.test(image.type ?? '');

  if (kind === 'url') {
    const playable = isVideo && formats.data?.[0]?.url;
    return resized(playable || image.urlPresigned, isVideo);
  }
  if (isVideo) return resized(formats.thumbnail || MEDIA.BROKEN_IMAGE);
  return service.isServiceMedia ? optimizeMediaUrlMs(service, image) : resized(image.urlPresigned);
}

interface AlbumPhotoWish {
  /** The storage key or the address that the photo goes by. */
  key?: string;
  /** A post's photo has this record; the service that resizes pictures knows no others. */
  image?: ClassActivityImage;
  /** In full size, to be saved. */
  isSource?: boolean;
  /** Whether a photo for which that service has no address is looked up by its key. */
  orByKey?: boolean;
}

export function getAlbumPhotoUrl(
  service: MediaService,
  { key, image, isSource, orByKey }: AlbumPhotoWish,
): string {
  if (image && service.isServiceMedia) {
    const address = isSource ? (image.urlPresigned ?? '') : optimizeMediaUrlMs(service, image);
    if (address || !orByKey) return address;
  }
  return optimizeMediaUrl(service, MEDIA.RESIZE, MEDIA.RES_540x0, key, isSource);
}

/** Whether the address of one of a post's pictures has run out. */
export const hasExpired = (post: ClassActivity): boolean =>
  [post.classActivityImages, post.classActivityImageMigrateds].some(images =>
    images?.data?.some(({ urlPresigned = '' }) => handleCheckIsPresignedUrlExpired(urlPresigned)),
  );
