/*
 * Gathers the active child's photo albums for a screen with two tabs, one for class posts and one
 * for events. Each list goes through useLoaded, which gets what the store holds and a loader that
 * dispatches the fetch for a page; memos then turn the records into albums. The chosen tab decides
 * which result is handed out as albums and list, while the recent ones come from the posts on
 * either tab. A download dispatches its own request for the whole instead of taking the albums on
 * show.
 */
import { useMemo, useState } from 'react';
import { AppConstants } from '../../../core/constants/app';
import { useGuard } from '../../../frame/useGuard';
import { useFilledWindow } from '../../../kit/lists/useFilledWindow';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { useMediaService } from '../../home/useMediaService';
import { askWholeEvents, askWholePosts, fetchActivityAlbums, fetchEventAlbums } from '../actions/albums';
import { activityAlbums, eventAlbums, type PhotoAlbum } from '../albums';
import { useDownload } from './useDownload';

const { ALL_ACTIVITY_ALBUM, ALL_EVENT_ALBUM } = AppConstants;

/**
 * The leading 0 covers an empty list, for which Math.max alone would give -Infinity. Counts of 3,
 * 12 and 7 give 12.
 */
const mostPhotos = (albums: PhotoAlbum[]) => Math.max(0, ...albums.map(({ albumCount }) => albumCount));

/** The active child's albums, of the class's posts and of events. */
export function usePhotos() {
  const dispatch = useAppDispatch();
  const mayView = useGuard('Photos:view');
  const child = useAppSelector(activeChild);
  const posts = useAppSelector(state => state.classActivity.activityImages);
  const events = useAppSelector(state => state.fetchAllEventsHavePhotoList);
  const service = useMediaService();
  const [currentTab, setCurrentTab] = useState<string>(ALL_ACTIVITY_ALBUM);
  const isEvent = currentTab === ALL_EVENT_ALBUM;

  // Undefined unless the parent may view photos and a child is active; both lists below take their
  // owner from it.
  const owner = mayView && child ? { child } : undefined;
  const activities = useLoaded({
    owner,
    held: posts,
    async load(page) {
      const found = child && (await dispatch(fetchActivityAlbums(child, page)));
      // Undefined says that the fetch brought nothing, an empty array that the reply held no
      // posts.
      return found ? (found.data.findClassActivities?.data ?? []) : undefined;
    },
  });
  // Events have an owner only while their tab shows; on the other tab it is undefined.
  const celebrations = useLoaded({
    owner: isEvent ? owner : undefined,
    held: { owner: events.owner, data: events.data?.data?.getAllEventsHavePhoto?.data },
    async load(page) {
      const list = child && (await dispatch(fetchEventAlbums(child, page)));
      return list ? (list.data ?? []) : undefined;
    },
  });

  const activityData = useMemo(
    () => activityAlbums(activities.data ?? [], service),
    [activities.data, service],
  );
  const eventsData = useMemo(
    () => eventAlbums(celebrations.data ?? [], service),
    [celebrations.data, service],
  );
  // The latest albums stand above the events, too, and may lie behind pages of other posts.
  useFilledWindow(activities, !activityData.length);
  const albums = isEvent ? eventsData : activityData;

  const download = useDownload<PhotoAlbum>({
    key: `${currentTab} ${child}`,
    async load() {
      if (!child) return undefined;
      if (isEvent) {
        const whole = await dispatch(
          askWholeEvents(child, celebrations.data?.length ?? 0, mostPhotos(albums)),
        );
        return whole && eventAlbums(whole, service);
      }
      const whole = await dispatch(askWholePosts(child, activities.data?.length ?? 0, mostPhotos(albums)));
      return whole && activityAlbums(whole, service);
    },
    filesOf: ({ imageList }) => imageList,
    startsAnewAfterAll: isEvent,
  });

  return {
    currentTab,
    onChangeTab: setCurrentTab,
    isEvent,
    albums,
    /** Of the tab that shows: its progress, and what asks for more of it. */
    list: isEvent ? celebrations : activities,
    recent: activityData.slice(0, 5),
    recentList: activities,
    download,
  };
}
