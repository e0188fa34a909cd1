import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { getSchoolIdByConfig } from '../../../core/config';
import {
  ACTIVITY_LAST_UPDATED_TIME_FORMAT,
  CLASS_ACTIVITY,
  FEATURE_FLAGS,
} from '../../../core/constants/app';
import { atSchool } from '../../../core/dates';
import { useFeatureFlag } from '../../../core/flags';
import { getValueByKey } from '../../../core/schoolConfig';
import { getSchoolId } from '../../../core/storage';
import { checkIfJson, getFullName } from '../../../core/text';
import type { ChildRelation } from '../../../core/types';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { getHomeFeedMigratedV2, getHomeFeedV2 } from '../actions/feed';
import { getNewMeidaPresignedURLS } from '../actions/images';
import { likeOrUnlikeClassActivity } from '../actions/likes';
import {
  asksForMigrated,
  defaultFilter,
  feedRequestFor,
  isOwnedBy,
  type HomeFeedFilter,
} from '../feedRequest';
import type { MediaService } from '../mediaUrls';
import { mergeHomeFeedData } from '../mergeHomeFeedData';
import type { HomeFeedList } from '../types';

const NOTHING: HomeFeedList = {};

/** What is being loaded, by where its spinner turns: in place of the list, above it or at its foot. */
type Loading = 'list' | 'pull' | 'page' | undefined;

export function useHomeFeed() {
  const dispatch = useAppDispatch();
  const childId = useAppSelector(state => state.activeChildId.childId?.data);
  const childList: ChildRelation[] = useAppSelector(state => state.childList);
  const userId: number | undefined = useAppSelector(state => state.userDetails.data?.me?.ID);
  const held = useAppSelector(state => state.classActivity);
  const [filterData, setFilterData] = useState(defaultFilter);
  const [isFilterVisible, setIsFilterVisible] = useState(false);
  const [showWebView, setShowWebView] = useState<string>();
  const media = useMediaService();

  const relation = childList.find(({ child }) => String(child.ID) === String(childId));
  const question = feedRequestFor(relation, filterData);
  const isAnswered = isOwnedBy(held.homeFeedsV2.owner, question);
  const [loading, setLoading] = useState<Loading>(question && !isAnswered ? 'page' : undefined);
  /** What is under way; whatever began before it counts no more. */
  const running = useRef<object>(undefined);

  const { data, lastUpdated } = useMemo(
    () => (isAnswered ? mergeHomeFeedData(held) : NOTHING),
    [isAnswered, held],
  );
  const posts = useMemo(
    () => data?.filter(({ ID, status }) => ID && status === CLASS_ACTIVITY.PUBLISHED) ?? [],
    [data],
  );

  async function load(filter: HomeFeedFilter, spinner: Loading, isNextPage = false) {
    const asked = feedRequestFor(relation, filter);
    const mark = (running.current = asked && {});
    const schoolId = (await getSchoolId()) || getSchoolIdByConfig();
    if (mark !== running.current) return;
    setLoading(asked && spinner);
    if (!asked) return;
    const request = { ...asked, schoolId };
    const stamp = atSchool().format(ACTIVITY_LAST_UPDATED_TIME_FORMAT);
    // Counted from what is there, so that a page that failed is the next one still.
    const pageAfter = ({ data: posts = [] }: HomeFeedList) =>
      isNextPage ? Math.floor(posts.length / asked.perPage!) + 1 : 1;
    await Promise.all([
      dispatch(getHomeFeedV2({ ...request, page: pageAfter(held.homeFeedsV2) }, false, stamp)),
      asksForMigrated(request) &&
        dispatch(
          getHomeFeedMigratedV2({ ...request, page: pageAfter(held.migratedHomeFeedsV2) }, false, stamp),
        ),
    ]);
    if (mark !== running.current) return;
    running.current = undefined;
    setLoading(undefined);
  }

  const showChild = useEffectEvent(() => {
    if (!isAnswered) void load(filterData, 'page');
  });
  const classId = question?.classIdList[0];
  useEffect(() => showChild(), [childId, classId]);

  // A feed that couldn't be had is asked for again when the parent comes back to it.
  const showAgain = useEffectEvent(() => {
    if (!running.current) showChild();
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) showAgain();
  }, [isFocused]);

  return {
    posts,
    lastUpdated: lastUpdated ?? '',
    media,
    userId,
    loading,
    firstName: getFullName(relation?.child.firstname, relation?.child.lastname).split(' ')[0],
    filterData,
    isFilterVisible,
    setIsFilterVisible,
    showWebView,
    setShowWebView,

    loadNextPage: () => !running.current && load(filterData, 'page', isAnswered),
    reload: (spinner: Loading) => load(filterData, spinner),
    onSubmitFilter(filter: HomeFeedFilter) {
      setFilterData(filter);
      void load(filter, 'page');
    },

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
  const isServiceMedia = classOps.treatment !== 'on' && imageService.treatment !== 'on';
  return useMemo(() => ({ isImageServiceEnabled, isServiceMedia }), [isImageServiceEnabled, isServiceMedia]);
}
