/*
 * Loads pages of the home feed into the store from two sources, the current posts and the migrated
 * observations. loadPage builds a thunk for each from a Feed description: it registers the
 * request, asks the backend in one of two forms, and dispatches the answer if there is one.
 * loadHomeFeed runs both thunks side by side with the same request and time, then joins their
 * posts for the caller.
 */
import { askEitherForm } from '../../../core/ask';
import { getSchoolIdByConfig } from '../../../core/config';
import { ACTIVITY_LAST_UPDATED_TIME_FORMAT } from '../../../core/constants/app';
import { atSchool } from '../../../core/dates';
import { getSchoolId } from '../../../core/storage';
import type { Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlGetHomeFeedV2, qqlGetHomeFeedMigratedV2 } from '../documents';
import { ofClassActivity } from '../endpoints';
import { asksForMigrated, ownerOf, type FeedQuestion } from '../feedRequest';
import { homeFeedLoaded, migratedHomeFeedLoaded } from '../slices';
import type { ClassActivity, FeedPosts, HomeFeedList, HomeFeedRequest } from '../types';
import { msGetHomeFeedMigratedV2, msGetHomeFeedV2 } from './classOps';

/**
 * Centre and dates are left out when empty, and page and size fall back to 1 and 20 only when null
 * or undefined. classIdList is not passed on from here, since only one of the two queries declares
 * it.
 */
const variablesOf = ({ centreId, startDate, endDate, ...request }: HomeFeedRequest) => ({
  schoolId: request.schoolId,
  dataTypeList: request.dataTypeList,
  childIdList: request.childIdList,
  ...(centreId && { centreId }),
  ...(startDate && { startDate }),
  ...(endDate && { endDate }),
  page: request.page ?? 1,
  perPage: request.perPage ?? 20,
});

interface Feed {
  name: string;
  /**
   * Names both the list in the classActivity state and the one the request is registered under, so
   * the two stay in step.
   */
  list: 'homeFeedsV2' | 'migratedHomeFeedsV2';
  loaded: typeof homeFeedLoaded;
  query: string;
  variables: (request: HomeFeedRequest) => object;
  ms: (request: HomeFeedRequest, held: HomeFeedList) => Promise<{ data: FeedPosts }>;
}

/**
 * Loads one page into the store and resolves to the answer. Without a sound answer it resolves to nothing and leaves
 * the held posts and their time as they are.
 */
const loadPage =
  ({ name, list, loaded, query, variables, ms }: Feed) =>
  (
    reqParam: HomeFeedRequest,
    showLoader = true,
    lastUpdated?: string,
  ): Thunk<Promise<{ data: FeedPosts } | undefined>> =>
  async (dispatch, getState) => {
    // Registered before the wait, and handed to the reducer together with the answer it led to.
    const request = startRequest(list, ownerOf(reqParam), reqParam.page);
    const value = await askEitherForm<{ data: FeedPosts }>(dispatch, {
      ...ofClassActivity,
      name,
      mono: {
        query,
        variables: variables(reqParam),
        shouldShowLoader: showLoader,
        // Wraps the GraphQL data so that both forms resolve to the same { data } shape.
        read: (data: FeedPosts) => ({ data }),
      },
      // The held list is read when this form runs, not when the thunk is created.
      ms: () => ms(reqParam, getState().classActivity[list]),
    });
    if (value) dispatch(loaded({ value, reqParam, date: lastUpdated, request }));
    return value;
  };

export const getHomeFeedV2 = loadPage({
  name: 'GetHomeFeedV2',
  list: 'homeFeedsV2',
  loaded: homeFeedLoaded,
  query: gqlGetHomeFeedV2,
  variables: request => ({ ...variablesOf(request), classIdList: request.classIdList }),
  ms: msGetHomeFeedV2,
});

/** The observations from the school's former system. */
export const getHomeFeedMigratedV2 = loadPage({
  name: 'GetHomeFeedMigratedV2',
  list: 'migratedHomeFeedsV2',
  loaded: migratedHomeFeedLoaded,
  query: qqlGetHomeFeedMigratedV2,
  // The later key wins over the one from variablesOf: a request for ['post'] still asks for
  // ['varnelle'] here.
  variables: request => ({ ...variablesOf(request), dataTypeList: ['varnelle'] }),
  ms: msGetHomeFeedMigratedV2,
});

/** Loads a page of all that the feed shows, and resolves to its posts; to null where only one of two lists came. */
export const loadHomeFeed =
  (question: FeedQuestion, page: number): Thunk<Promise<ClassActivity[] | null | undefined>> =>
  async dispatch => {
    const schoolId = (await getSchoolId()) || getSchoolIdByConfig();
    const request = { ...question, schoolId, page };
    // Taken once, before either request, so that both lists carry the same time.
    const stamp = atSchool().format(ACTIVITY_LAST_UPDATED_TIME_FORMAT);
    const [posts, migrated] = await Promise.all([
      dispatch(getHomeFeedV2(request, false, stamp)),
      asksForMigrated(request)
        ? dispatch(getHomeFeedMigratedV2(request, false, stamp))
        : { data: {} as FeedPosts },
    ]);
    // When migrated posts aren't asked for, their placeholder counts as an answer, so only the
    // posts decide. If both were asked for and one came, the result is null; if neither came, or
    // the only one asked for failed, it is undefined.
    if (!posts || !migrated) return asksForMigrated(request) && (posts || migrated) ? null : undefined;
    // Current posts come first and migrated ones after them; the two are not sorted together here.
    return [
      ...(posts.data.getHomefeedV2?.data ?? []),
      ...(migrated.data.getObservationHomeFeedMigratedV2?.data ?? []),
    ];
  };
