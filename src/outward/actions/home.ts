/*
 * Offers the home feed in two ways. The first pair of actions fills in missing lists and leaves
 * the rest to the feature's thunks. The functions that take `dispatch` start at once when called
 * and send their request through `ask`, which sets the module for each of them.
 */
import { askService } from '../../core/ask';
import { reply } from './replying';
import type { Dispatch } from '../../core/types';
import * as service from '../../features/home/actions/classOps';
import * as feed from '../../features/home/actions/feed';
import { ofClassActivity } from '../../features/home/endpoints';
import * as rebuild from '../../features/home/rebuild';
import type { ClassActivityImagesRequest, HomeFeedRequest } from '../../features/home/types';

type FeedRequest = Omit<HomeFeedRequest, 'childIdList' | 'dataTypeList'> & Partial<HomeFeedRequest>;

/**
 * The lists come after the spread so that an explicit undefined is replaced as well: `{
 * childIdList: undefined }` ends up with `[]`. A list that was given is kept.
 */
const withLists = (request: FeedRequest): HomeFeedRequest => ({
  ...request,
  childIdList: request.childIdList ?? [],
  dataTypeList: request.dataTypeList ?? [],
});

export const getHomeFeedV2 = (request: FeedRequest, showLoader?: boolean, lastUpdated?: string) =>
  feed.getHomeFeedV2(withLists(request), showLoader, lastUpdated);

export const getHomeFeedMigratedV2 = (request: FeedRequest, showLoader?: boolean, lastUpdated?: string) =>
  feed.getHomeFeedMigratedV2(withLists(request), showLoader, lastUpdated);

// These ask the service alone, whatever the flags say, and leave the store as it is.

const ask = <Answer>(dispatch: Dispatch | null, name: string, ms: () => Promise<Answer>) =>
  askService(dispatch, { module: ofClassActivity.module, name, ms });

/**
 * The inner thunk is there to reach `getState`. The stored feed is read only when the request
 * runs, so the service call gets it as it stands then.
 */
export const msGetHomeFeedV2 = (dispatch: Dispatch, request: FeedRequest) =>
  dispatch((_, getState) =>
    ask(dispatch, 'msGetHomeFeedV2', () =>
      service.msGetHomeFeedV2(withLists(request), getState().classActivity.homeFeedsV2),
    ),
  );

export const msGetHomeFeedMigratedV2 = (dispatch: Dispatch, request: FeedRequest) =>
  dispatch((_, getState) =>
    ask(dispatch, 'msGetHomeFeedMigratedV2', () =>
      service.msGetHomeFeedMigratedV2(withLists(request), getState().classActivity.migratedHomeFeedsV2),
    ),
  );

/**
 * The wrapping happens inside the request, so only an answer that arrived gets the name
 * `findClassActivities`.
 */
export const msFetchClassActivityImages = (dispatch: Dispatch, request: ClassActivityImagesRequest) =>
  ask(dispatch, 'msFetchClassActivityImages', async () =>
    reply('findClassActivities', await service.msFetchClassActivityImages(request)),
  );

/**
 * `askService` gets null in place of a dispatch, and `!!` makes a missing answer false, so the
 * caller cannot tell it from a refusal.
 */
export const msLikeOrUnlikeClassActivity = async (_dispatch: Dispatch, id: number) =>
  !!(await ask(null, 'msLikeOrUnlikeClassActivity', () => service.msLikeOrUnlikeClassActivity(id)));

/**
 * Sends nothing; it puts a page and its images, both already loaded, into the shape that
 * `msFetchClassActivityImages` answers with.
 */
export const msTransformFindClassActivityImages = (page: rebuild.Page, images: rebuild.Lookup) =>
  reply('findClassActivities', rebuild.msTransformFindClassActivityImages(page, images));
