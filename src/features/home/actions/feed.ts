import type { Dispatch, GetState, GraphQLResult, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlGetHomeFeedV2, qqlGetHomeFeedMigratedV2 } from '../documents';
import { ownerOf } from '../feedRequest';
import { homeFeedLoaded, migratedHomeFeedLoaded } from '../slices';
import type { HomeFeedRequest } from '../types';
import { msGetHomeFeedMigratedV2, msGetHomeFeedV2, type FormExtras } from './classOps';
import { askEitherForm, askGraphQL, logFailure } from './common';

type Form = (dispatch: Dispatch, request: HomeFeedRequest & FormExtras) => Promise<GraphQLResult | undefined>;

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

const monoGetHomeFeedV2: Form = (dispatch, { showLoader, ...request }) =>
  askGraphQL(dispatch, 'monoGetHomeFeedV2', {
    shouldShowLoader: showLoader,
    params: {
      query: gqlGetHomeFeedV2,
      variables: { ...variablesOf(request), classIdList: request.classIdList },
    },
  });

const monoGetHomeFeedMigratedV2: Form = (dispatch, { showLoader, ...request }) =>
  askGraphQL(dispatch, 'monoGetHomeFeedMigratedV2', {
    shouldShowLoader: showLoader,
    params: {
      query: qqlGetHomeFeedMigratedV2,
      variables: { ...variablesOf(request), dataTypeList: ['varnelle'] },
    },
  });

/**
 * Loads one page into the store and resolves to the answer. Without a sound answer it resolves to nothing and leaves
 * the held posts and their time as they are.
 */
const loadPage =
  (loaded: typeof homeFeedLoaded, key: string, forms: { monoHandler: Form; msHandler: Form }) =>
  (
    reqParam: HomeFeedRequest,
    showLoader = true,
    lastUpdated?: string,
  ): Thunk<Promise<GraphQLResult | undefined>> =>
  async (dispatch: Dispatch, getState: GetState) => {
    const request = startRequest(key, ownerOf(reqParam), reqParam.page);
    try {
      const value = await askEitherForm(dispatch, { ...reqParam, showLoader, getState }, forms);
      if (value) dispatch(loaded({ value, reqParam, date: lastUpdated, request }));
      return value;
    } catch (e) {
      logFailure(e, key);
    }
  };

export const getHomeFeedV2 = loadPage(homeFeedLoaded, 'homeFeedsV2', {
  monoHandler: monoGetHomeFeedV2,
  msHandler: msGetHomeFeedV2,
});

/** The observations from the school's former system. */
export const getHomeFeedMigratedV2 = loadPage(migratedHomeFeedLoaded, 'migratedHomeFeedsV2', {
  monoHandler: monoGetHomeFeedMigratedV2,
  msHandler: msGetHomeFeedMigratedV2,
});
