/*
 * Loads one page of a child's portfolios through `askEitherForm`, which is handed both a GraphQL
 * query and a service call, and stores the answer with `portfoliosLoaded`. The service path takes
 * two posts in order: the portfolios first, then the terms they refer to, which
 * `msTransformMyDownloadPortfolio` joins to them. Both paths yield the same list shape, so the
 * code after the wait treats them alike.
 */
import { askEitherForm } from '../../../core/ask';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import type { Listed, Thunk } from '../../../core/types';
import { retrieveListOrObject } from '../../../core/utils';
import { startRequest } from '../../../state/requests';
import {
  instance,
  MS_PHASE_2B_CLASS_ACTIVITY_ENPOINT,
  ofClassActivity,
  withQuery,
} from '../../home/endpoints';
import { gqlGetPortfolios } from '../documents';
import { msTransformMyDownloadPortfolio, type ServicePortfolios } from '../serviceReplies';
import { portfoliosLoaded } from '../slices';
import type { PortfolioDocument } from '../types';

const { GET_MY_DOWNLOAD_PORTFOLIOS, GET_TERMS_BY_IDS } = MS_PHASE_2B_CLASS_ACTIVITY_ENPOINT.PORTFOLIO;

async function msFetchPortfolios(child: number, pagination: { page: number; perPage: number }) {
  const client = instance();
  const path = withQuery(GET_MY_DOWNLOAD_PORTFOLIOS, { ...pagination, customSort: '-updated_at' });
  const { data } = await client.post<ServicePortfolios>(path, { child_id: child });
  // A missing or zero `fk_term` turns into an empty array, which `flatMap` drops, and the set
  // removes repeats: 7, null, 7 asks for term 7 alone.
  const terms = new Set((data.data ?? []).flatMap(({ fk_term }) => (fk_term as number) || []));
  // Without the terms the portfolios stand all the same.
  const found = await client.post(...GET_TERMS_BY_IDS([...terms])).then(
    reply => retrieveListOrObject(reply),
    () => [],
  );
  return msTransformMyDownloadPortfolio(data, found);
}

/** One page of a child's portfolios, the last changed first. Without an answer the store keeps what it holds. */
export const fetchPortfolios =
  (
    childId: number,
    page: number,
    perPage: number = AppConstants.PERPAGE_DEFAULT,
  ): Thunk<Promise<PortfolioDocument[] | undefined>> =>
  async dispatch => {
    // Started before the wait and handed to the slice together with the answer it belongs to.
    const request = startRequest('fetchAllPortfolios', { child: childId }, page);
    const pagination = { page, perPage };
    const list = await askEitherForm<Listed<PortfolioDocument> | undefined>(dispatch, {
      flag: ofClassActivity.flag,
      module: MODULE_NAME.PORTFOLIO,
      name: 'FetchPortfolios',
      isServiceQuiet: true,
      mono: {
        query: gqlGetPortfolios,
        variables: { childId, pagination: { ...pagination, sort: ['-updatedAt'] } },
        read: (data: { getMyDownloadPortfolio?: Listed<PortfolioDocument> }) => data.getMyDownloadPortfolio,
      },
      ms: () => msFetchPortfolios(childId, pagination),
    });
    // Undefined lets a caller tell "no answer" from a page without portfolios, which comes back as
    // [].
    if (!list) return undefined;
    const value = { data: { getMyDownloadPortfolio: list } };
    dispatch(portfoliosLoaded({ value, reqParam: { page }, request }));
    return list.data ?? [];
  };
