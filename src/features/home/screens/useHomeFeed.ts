/*
 * Supplies the home screen with the active child's published posts, fed by two lists in the store,
 * and with the actions on them. Child and filter make up a request, `useLoaded` calls `load` for
 * its pages, and the results come back through the store to be merged and filtered. When only one
 * list answers for the first page, the request is remembered as partial, and loading more then
 * repeats the first page instead of going on. Submitting a filter either changes the request or,
 * if it is the same, starts the feed anew.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { CLASS_ACTIVITY } from '../../../core/constants/app';
import { getFullName } from '../../../core/text';
import type { ChildRelation } from '../../../core/types';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { getCurrentSystemAnnouncement } from '../../messages/actions/announcement';
import { loadHomeFeed } from '../actions/feed';
import { getNewMeidaPresignedURLS } from '../actions/images';
import { likeOrUnlikeClassActivity } from '../actions/likes';
import { defaultFilter, feedRequestFor, ownerOf, type HomeFeedFilter } from '../feedRequest';
import { hasExpired } from '../mediaUrls';
import { mergeHomeFeedData } from '../mergeHomeFeedData';
import type { HomeFeedList } from '../types';
import { useMediaService } from '../useMediaService';

const NOTHING: HomeFeedList = {};

export function useHomeFeed() {
  const dispatch = useAppDispatch();
  const childId = useAppSelector(activeChild);
  const childList: ChildRelation[] = useAppSelector(state => state.childList);
  const userId: number | undefined = useAppSelector(state => state.userDetails.data?.me?.ID);
  const held = useAppSelector(state => state.classActivity);
  const [filterData, setFilterData] = useState(defaultFilter);
  const [isFilterVisible, setIsFilterVisible] = useState(false);
  const [showWebView, setShowWebView] = useState<string>();
  // Tells a reload from `startAnew`, which hides the posts, from other reloads, which leave them
  // on screen.
  const [isAnew, setAnew] = useState(false);
  /** The feed of whose two lists only one has begun anew: no later page fits both. */
  const [partial, setPartial] = useState<string>();
  const media = useMediaService();
  // `void` keeps the promise from being returned, as React would take a returned value for the
  // effect's cleanup.
  useEffect(() => void dispatch(getCurrentSystemAnnouncement()), [dispatch]);

  const relation = childList.find(({ child }) => String(child.ID) === String(childId));
  const question = feedRequestFor(relation, filterData);
  const feed = useLoaded({
    owner: question && ownerOf(question),
    held: held.homeFeedsV2,
    async load(page) {
      const came = question && (await dispatch(loadHomeFeed(question, page)));
      // Only the first page decides this. A truthy answer clears the mark, a null one sets it to
      // the request that was asked, and undefined leaves it as it was.
      if (page === 1 && came !== undefined) setPartial(came ? undefined : JSON.stringify(question));
      // Null turns into undefined here, so `useLoaded` gets the same answer for a partial page as
      // for none at all.
      return came ?? undefined;
    },
    // The addresses of its pictures run out some time after they came.
    isFresh: posts => posts.length > 0 && !posts.some(hasExpired),
    perPage: question?.perPage,
  });

  const isKnown = !!feed.data;
  const { data, lastUpdated = '' } = useMemo(
    () => (isKnown ? mergeHomeFeedData(held) : NOTHING),
    [isKnown, held],
  );
  const posts = useMemo(
    () => data?.filter(({ ID, status }) => ID && status === CLASS_ACTIVITY.PUBLISHED) ?? [],
    [data],
  );

  /** Asks for the first page, with the spinner in the place of the posts. */
  async function startAnew() {
    // A reload already under way isn't joined by a second one, and its posts stay visible, since
    // `isAnew` isn't set.
    if (feed.isReloading) return;
    setAnew(true);
    await feed.reload();
    setAnew(false);
  }

  // Compared by content with the current request, so a mark left by another child or filter has no
  // effect here.
  const isPartial = !!partial && partial === JSON.stringify(question);
  const isHidden = isAnew && feed.isReloading;
  // The order matters: `feed` comes first, the partial case then replaces its `nextPage` and
  // `loadMore`, and the fields below replace its `state`. While a page is loading, the partial
  // case stays out, so that `nextPage` still says so.
  return {
    ...feed,
    ...(isPartial && feed.nextPage !== 'loading' && { nextPage: 'failed' as const, loadMore: feed.reload }),
    posts: isHidden ? [] : posts,
    lastUpdated,
    media,
    userId,
    /** A child who is in no class has no feed. */
    state: isHidden ? ('loading' as const) : question ? feed.state : ('known' as const),
    startAnew,
    firstName: getFullName(relation?.child.firstname, relation?.child.lastname).split(' ')[0],
    filterData,
    /** The same filter once more asks for what is new. */
    onSubmitFilter(filter: HomeFeedFilter) {
      // Setting an equal filter would leave the request as it is and so fetch nothing, hence the
      // explicit start. The comparison is of text, so the same types picked in another order count
      // as a new filter.
      if (JSON.stringify(filter) === JSON.stringify(filterData)) void startAnew();
      else setFilterData(filter);
    },
    isFilterVisible,
    setIsFilterVisible,
    showWebView,
    setShowWebView,

    onClickLike: useCallback((id: number) => void dispatch(likeOrUnlikeClassActivity(id)), [dispatch]),
    refetchPresignedUrlFromMediaKey: useCallback(
      async (mediaKey: string) => (await dispatch(getNewMeidaPresignedURLS(mediaKey)))[0],
      [dispatch],
    ),
  };
}
