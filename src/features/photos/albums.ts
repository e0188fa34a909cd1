import { CLASS_ACTIVITY } from '../../core/constants/app';
import { firstOfEach } from '../../state/slice';
import type { EventRecord } from '../events/types';
import type { SignedFile } from '../home/actions/images';
import { getAlbumPhotoUrl, type MediaService } from '../home/mediaUrls';
import type { AlbumPhoto, ClassActivity } from '../home/types';

/** One album of the list. */
export interface PhotoAlbum {
  ID: number;
  title?: string;
  createdAt?: string;
  /** Of all its photos, 0 when nobody knows; `imageList` holds those that have been fetched, in full size. */
  albumCount: number;
  coverImage: string;
  imageList: SignedFile[];
}

/** One photo of the open album. */
export interface AlbumImage {
  ID: number;
  /** To be shown. */
  url: string;
  /** In full size, to be saved. */
  source: SignedFile;
}

// A page that is fetched while the school adds an album brings the last one of the page before again.
const eachOnce = <Entry extends { ID: number }>(entries: Entry[]) => firstOfEach(entries, ({ ID }) => ID);

/** Albums of the published posts that have photos. */
export const activityAlbums = (posts: ClassActivity[], service: MediaService): PhotoAlbum[] =>
  eachOnce(posts)
    .filter(post => post.status === CLASS_ACTIVITY.PUBLISHED && !!post.classActivityImages?.totalCount)
    .map(({ ID, title, createdAt, classActivityImages }) => {
      const images = classActivityImages?.data ?? [];
      const cover = service.isImageServiceEnabled ? images[0]?.uRL : images[0]?.urlPresigned;
      return {
        ID,
        title,
        createdAt,
        albumCount: classActivityImages?.totalCount ?? 0,
        coverImage: getAlbumPhotoUrl(service, { key: cover, image: images[0] ?? {} }),
        imageList: images.map(image => ({
          address: getAlbumPhotoUrl(service, { key: image.urlPresigned, image, isSource: true }),
          key: image.uRL,
        })),
      };
    });

/** Albums of the events that have photos, by the day of the event. */
export const eventAlbums = (events: EventRecord[], service: MediaService): PhotoAlbum[] =>
  eachOnce(events)
    .filter(({ eventPhotos }) => !!eventPhotos?.totalCount)
    .map(({ ID, title, from, eventPhotos, hasMorePhotos }) => {
      const photos = eventPhotos?.data ?? [];
      return {
        ID,
        title,
        createdAt: from,
        albumCount: (!hasMorePhotos && eventPhotos?.totalCount) || 0,
        coverImage: getAlbumPhotoUrl(service, { key: photos[0]?.eventPhotoPreSignedURL }),
        imageList: photos.map(photo => ({
          address: getAlbumPhotoUrl(service, { key: photo.eventPhotoPreSignedURL, isSource: true }),
          key: photo.fileKey,
        })),
      };
    });

/** The photos of one album, be it a post's or an event's. */
export const albumImages = (photos: AlbumPhoto[], service: MediaService, isEvent: boolean): AlbumImage[] =>
  photos.map(photo => {
    const wish = {
      key: photo.eventPhotoPreSignedURL || photo.urlPresigned,
      image: isEvent ? undefined : photo,
      orByKey: true,
    };
    return {
      ID: photo.ID,
      url: getAlbumPhotoUrl(service, wish),
      source: { address: getAlbumPhotoUrl(service, { ...wish, isSource: true }), key: photo.imagePath },
    };
  });
