import { eachOf } from '../../../core/async';
import { AppConstants, CLASS_ACTIVITY, MEDIA } from '../../../core/constants/app';
import type { Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { askEventsWithPhotos, fetchAllEventsHavePhoto } from '../../events/actions/eventsWithPhotos';
import type { EventRecord } from '../../events/types';
import { albumPhotosOf, askClassActivityImages, fetchClassActivityImages } from '../../home/actions/images';
import { photoAlbumLoaded } from '../../home/slices';
import type { AlbumPhoto, ClassActivity, OpenAlbum } from '../../home/types';

const MEDIA_TYPES = ['image/jpeg', 'image/png'];

const { PERPAGE_DEFAULT, PERPAGE_DEFAULT_ALBUM } = AppConstants;

const ofPosts = (child: number) => ({
  mediaTypes: MEDIA_TYPES,
  types: [CLASS_ACTIVITY.ALBUM, CLASS_ACTIVITY.POST],
  idChildren: [child],
});
const pageOf = (page: number) => ({ page, perPage: PERPAGE_DEFAULT });

/** One page of the posts that may be albums. */
export const fetchActivityAlbums = (child: number, page: number) =>
  fetchClassActivityImages({ ...ofPosts(child), pageParams: pageOf(page) }, false);

/** One page of the events that have photos, with the first photos of each. */
export const fetchEventAlbums = (child: number, page: number) =>
  fetchAllEventsHavePhoto({
    childId: child,
    pageParams: pageOf(page),
    imageFilter: { page: 1, perPage: PERPAGE_DEFAULT_ALBUM },
  });

type Ask<Entry> = (
  child: number,
  page: number,
  imageFilter: { page: number; perPage: number },
) => Thunk<Promise<Listed<Entry> | undefined>>;

const askPosts: Ask<ClassActivity> = (child, page, imageFilter) =>
  askClassActivityImages({ ...ofPosts(child), pageParams: pageOf(page), imageFilter }, false, true);
const askEvents: Ask<EventRecord> = (childId, page, imageFilter) =>
  askEventsWithPhotos({ childId, pageParams: pageOf(page), imageFilter, hasAllPhotos: true });

/**
 * The first so many posts or events with all their photos, for a parent who is about to save them; the lists on the
 * screen stay as they are. Resolves to nothing when a part of it couldn't be had.
 */
const askWhole =
  <Entry>(ask: Ask<Entry>) =>
  (child: number, count: number, mostPhotos: number): Thunk<Promise<Entry[] | undefined>> =>
  async dispatch => {
    const imageFilter = { page: 1, perPage: Math.max(mostPhotos, MEDIA.MEDIA_COUNT) };
    const numbers = Array.from({ length: Math.ceil(count / PERPAGE_DEFAULT) }, (_, index) => index + 1);
    const askPage = (page: number) => dispatch(ask(child, page, imageFilter));
    // The service is asked a dozen things for each page. One of hundreds may well fail.
    const pages = await eachOf(numbers, 2, async page => (await askPage(page)) ?? askPage(page));
    return pages.every(page => page) ? pages.flatMap(page => page?.data ?? []) : undefined;
  };

export const askWholePosts = askWhole(askPosts);
export const askWholeEvents = askWhole(askEvents);

/** Whose album: that of a post or of an event, whose ids may be alike. */
export type AlbumOwner = { child: number } & ({ activity: number } | { event: number });

const askAlbumPage =
  (owner: AlbumOwner, page: number, perPage: number): Thunk<Promise<OpenAlbum | undefined>> =>
  async dispatch => {
    const imageFilter = { page, perPage };
    if ('event' in owner) {
      const request = { childId: owner.child, eventID: owner.event, imageFilter };
      const events = await dispatch(askEventsWithPhotos(request));
      if (!events) return undefined;
      const { title, from, eventPhotos } = events.data?.[0] ?? {};
      const photos = eventPhotos?.data ?? [];
      const data = photos.map((photo): AlbumPhoto => ({ ...photo, imagePath: photo.fileKey }));
      return { title, createdAt: from, totalCount: eventPhotos?.totalCount, data };
    }
    const request = { ...ofPosts(owner.child), classActivityId: owner.activity, imageFilter };
    const posts = await dispatch(askClassActivityImages(request));
    if (!posts) return undefined;
    const { title, createdAt, classActivityImages } = posts.data?.[0] ?? {};
    return {
      title,
      createdAt,
      totalCount: classActivityImages?.totalCount,
      data: albumPhotosOf(posts.data?.[0]),
    };
  };

/** One page of an album's photos, into the store. */
export const fetchAlbum =
  (owner: AlbumOwner, page: number): Thunk<Promise<AlbumPhoto[] | undefined>> =>
  async dispatch => {
    const request = startRequest('photoAlbumLists', owner, page);
    const album = await dispatch(askAlbumPage(owner, page, PERPAGE_DEFAULT_ALBUM));
    if (!album) return undefined;
    const { data: value = [], ...cover } = album;
    dispatch(photoAlbumLoaded({ value, page, cover, request }));
    return value;
  };

/** All photos of an album, past the store; nothing when a part couldn't be had. */
export const askWholeAlbum =
  (owner: AlbumOwner): Thunk<Promise<AlbumPhoto[] | undefined>> =>
  async dispatch => {
    const photos = new Map<number, AlbumPhoto>();
    for (let page = 1; ; page++) {
      const album = await dispatch(askAlbumPage(owner, page, MEDIA.MEDIA_COUNT));
      if (!album) return undefined;
      const { data = [], totalCount = 0 } = album;
      const known = photos.size;
      for (const photo of data) photos.set(photo.ID, photo);
      if (photos.size === known || photos.size >= totalCount) return [...photos.values()];
    }
  };
