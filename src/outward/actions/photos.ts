/*
 * Offers the photo and portfolio actions with other arguments and answers than the feature's own.
 * Class resources are loaded for the child in view or for nobody, then wrapped under the
 * operation's name. Portfolios take their paging from an object, and downloaded portfolios go
 * through the service's transformation first.
 */
import { getChildClasses } from '../../core/children';
import { reply, replying } from './replying';
import type { Listed, Thunk } from '../../core/types';
import { activeChild } from '../../state/selectors';
import {
  loadClassResources,
  type ResourcesRequest,
} from '../../features/photos/actions/findAllClassResources';
import * as portfolios from '../../features/photos/actions/fetchPortfolios';
import * as service from '../../features/photos/serviceReplies';

/** The store holds those of the child in view; of another class it takes none. */
const NOBODY = 0;

export const findAllClassResources = (request: ResourcesRequest) =>
  replying('findAllClassResources', async (dispatch, getState) => {
    // With no child in view this is 0, the id that also stands for a foreign class.
    const child = activeChild(getState()) || NOBODY;
    const { childClass } = await getChildClasses(child);
    // Compared with the first class of the child alone, and strictly, so a class id given as text
    // doesn't match a number.
    const isOwn = childClass[0] === request.filter?.fkClass;
    return dispatch(loadClassResources(isOwn ? child : NOBODY, request));
  });

interface PortfoliosRequest {
  childId: number;
  pagination?: { page?: number; perPage?: number; sort?: string[] };
}

export const fetchPortfolios =
  ({ childId, pagination = {} }: PortfoliosRequest): Thunk<Promise<void>> =>
  async dispatch => {
    // The page falls back to 1, while a missing `perPage` is handed on as undefined. `sort` isn't
    // passed on.
    await dispatch(portfolios.fetchPortfolios(Number(childId), pagination.page ?? 1, pagination.perPage));
  };

export const msTransformMyDownloadPortfolio = (
  { totalCount, data }: Listed<Record<string, unknown>> = {},
  terms: Record<string, unknown>[] = [],
) =>
  reply(
    'getMyDownloadPortfolio',
    service.msTransformMyDownloadPortfolio({ total_count: totalCount, data }, terms),
  );
