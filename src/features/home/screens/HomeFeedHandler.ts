/*
 * Supplies the home screen with the published posts of the active child and with the actions on
 * them: filtering, reloading, paging, liking and renewing picture addresses. The child's relation
 * and the filter become a request, and `useLoaded` decides from its owner and the stored posts
 * when to call `load`. Loaded pages reach the hook again through the store's `classActivity`,
 * which is merged and then narrowed to what may be shown. Filter, sheet and web view flags are
 * local state, so a new mount starts from the defaults.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { CLASS_ACTIVITY, FEATURE_FLAGS } from '../../../core/constants/app';
import { useFeatureFlag } from '../../../core/flags';
import { getValueByKey } from '../../../core/schoolConfig';
import { checkIfJson, getFullName } from '../../../core/text';
import type { ChildRelation } from '../../../core/types';
import { retryPictures } from '../../../kit/pictures/retryPictures';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { loadHomeFeed } from '../actions/feed';
import { getNewMeidaPresignedURLS } from '../actions/images';
import { likeOrUnlikeClassActivity } from '../actions/likes';
import { defaultFilter, feedRequestFor, ownerOf } from '../feedRequest';
import { hasExpired, type MediaService } from '../mediaUrls';
import { mergeHomeFeedData } from '../mergeHomeFeedData';
import type { HomeFeedList } from '../types';

const NOTHING: HomeFeedList = {};

export function useHomeFeed() {
  const dispatch = useAppDispatch();
  const childId = useAppSelector(state => state.activeChildId.childId?.data);
  const childList: ChildRelation[] = useAppSelector(state => state.childList);
  const userId: number | undefined = useAppSelector(state => state.userDetails.data?.me?.ID);
  const held = useAppSelector(state => state.classActivity);
  const [filterData, onSubmitFilter] = useState(defaultFilter);
  const [isFilterVisible, setIsFilterVisible] = useState(false);
  const [showWebView, setShowWebView] = useState<string>();
  /** Where the spinner of a reload turns: above the list or in its place. */
  const [spinner, setSpinner] = useState<'pull' | 'list'>('pull');
  const media = useMediaService();

  // Both ids are turned into text first, so a numeric 7 and a stored "7" match. Without a match
  // `relation` is undefined, and the request is built from that.
  const relation = childList.find(({ child }) => String(child.ID) === String(childId));
  const question = feedRequestFor(relation, filterData);
  const feed = useLoaded({
    owner: question && ownerOf(question),
    held: held.homeFeedsV2,
    load: async page => question && dispatch(loadHomeFeed(question, page)),
    // The addresses of its pictures run out some time after they came.
    isFresh: posts => posts.length > 0 && !posts.some(hasExpired),
    perPage: question?.perPage,
  });

  const isKnown = !!feed.data;
  // The merge takes the whole slice, not just `homeFeedsV2`, so a change in another of its lists
  // also runs it again. Until the feed has data the constant stands in, which gives no posts and
  // an empty `lastUpdated`.
  const { data, lastUpdated = '' } = useMemo(
    () => (isKnown ? mergeHomeFeedData(held) : NOTHING),
    [isKnown, held],
  );
  // A post without an ID, or with ID 0, is dropped along with the unpublished ones. The memo keeps
  // the same array between renders while `data` is unchanged.
  const posts = useMemo(
    () => data?.filter(({ ID, status }) => ID && status === CLASS_ACTIVITY.PUBLISHED) ?? [],
    [data],
  );

  return {
    posts,
    lastUpdated,
    media,
    userId,
    /** A child who is in no class has no feed. */
    state: question ? feed.state : ('known' as const),
    reloading: feed.isReloading ? spinner : undefined,
    isLoadingMore: feed.isLoadingMore,
    loadMore: feed.loadMore,
    // The place of the spinner is set before the reload begins, since `reloading` reads it as soon
    // as the feed reports one. Pictures are retried after the wait, when the reload has finished.
    async reload(where: 'pull' | 'list') {
      setSpinner(where);
      await feed.reload();
      retryPictures();
    },
    firstName: getFullName(relation?.child.firstname, relation?.child.lastname).split(' ')[0],
    filterData,
    onSubmitFilter,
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

/** A change of the school's setting takes effect the next time that the screen is opened. */
function useMediaService(): MediaService {
  const [isImageServiceEnabled, setEnabled] = useState(false);
  useFocusEffect(
    useCallback(() => {
      void getValueByKey(FEATURE_FLAGS.IMAGE_SERVICE_ENABLED).then(value => setEnabled(!!checkIfJson(value)));
    }, []),
  );
  const classOps = useFeatureFlag(FEATURE_FLAGS.MS_PHASE_2B_CLASS_ACTIVITY_DISABLED);
  const imageService = useFeatureFlag(FEATURE_FLAGS.MS_IMAGE_SERVICE_DISABLED);
  // Both flags switch something off, so a single 'on' is enough to make this false: 'off' and 'on'
  // give false, 'off' and 'off' give true.
  const isServiceMedia = classOps.treatment !== 'on' && imageService.treatment !== 'on';
  // The object keeps its identity while both booleans stay the same, so consumers that compare by
  // reference see no change.
  return useMemo(() => ({ isImageServiceEnabled, isServiceMedia }), [isImageServiceEnabled, isServiceMedia]);
}
