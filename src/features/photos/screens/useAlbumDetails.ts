/*
 * Loads one album of the active child page by page and prepares its photos for display and
 * download. The route decides whether the album belongs to an event or an activity, and the
 * resulting owner drives both the paged loading and the fetch of the whole album for a download.
 * Without an owner nothing is requested.
 */
import { useMemo } from 'react';
import { FeatureFlagSdk } from '../../../core/flags';
import { readId } from '../../../core/text';
import { useGuard } from '../../../frame/useGuard';
import { useParams } from '../../../frame/useParams';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { useMediaService } from '../../home/useMediaService';
import { askWholeAlbum, fetchAlbum, type AlbumOwner } from '../actions/albums';
import { albumImages, type AlbumImage } from '../albums';
import { useDownload } from './useDownload';

/** The photos of one album of the active child. */
export function useAlbumDetails() {
  const { album, showEventAlbums, eventID } = useParams<'AlbumDetails'>();
  const dispatch = useAppDispatch();
  const mayView = useGuard('AlbumDetails:view');
  const child = useAppSelector(activeChild);
  const held = useAppSelector(state => state.classActivity.photoAlbumLists);
  const media = useMediaService();
  // Opened with only an eventID, the album is an event's.
  const isEvent = album ? !!showEventAlbums : true;
  const id = readId(album?.ID ?? eventID);

  // Needs the permission, a child and a readable id. The id goes under event or activity, never
  // both.
  const owner: AlbumOwner | undefined =
    mayView && child && id ? { child, ...(isEvent ? { event: id } : { activity: id }) } : undefined;
  const photos = useLoaded({
    owner,
    held,
    load: async page => owner && dispatch(fetchAlbum(owner, page)),
  });
  // The store's slot may hold another album, so its title and count are used only once useLoaded
  // gives data for this owner.
  const cover = photos.data ? held : undefined;

  // Taken out as plain values so that the memo below depends on them and not on the identity of
  // media.
  const { isImageServiceEnabled } = media;
  const isServiceMedia = media.isServiceMedia && FeatureFlagSdk.isReady;
  const service = useMemo(
    () => ({ isImageServiceEnabled, isServiceMedia }),
    [isImageServiceEnabled, isServiceMedia],
  );
  const images = useMemo(
    () => albumImages(photos.data ?? [], service, isEvent),
    [photos.data, service, isEvent],
  );

  // A choice belongs to this key: another child or album changes it, and the selection is dropped.
  const download = useDownload<AlbumImage>({
    key: JSON.stringify(owner ?? null),
    // Fetches the whole album, since the loaded pages may hold only part of it. An undefined
    // result makes useDownload show an error and return to its options.
    async load() {
      const whole = owner && (await dispatch(askWholeAlbum(owner)));
      return whole && albumImages(whole, service, isEvent);
    },
    filesOf: image => [image.source],
  });

  // With a count of 24 and 20 images, paging goes on; at 24 the spread overrides nextPage and
  // loadMore from photos. Before the cover is known the count is 0, so there is no further page
  // either.
  const count = cover?.totalCount ?? 0;
  return {
    ...photos,
    isEvent,
    images,
    cover: { title: cover?.title, createdAt: cover?.createdAt, albumCount: count },
    /** An album whose photos are all there has no further page. */
    ...(images.length >= count && { nextPage: 'none' as const, loadMore: () => {} }),
    download,
  };
}
