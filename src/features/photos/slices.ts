/*
 * Defines the actions that carry loaded class resources and portfolios, and the two slices that
 * keep them page by page. A reply brings its page number along in reqParam, and the reducers pass
 * it on with the records held so far.
 */
import { action, type Owner } from '../../core/action';
import type { Listed } from '../../core/types';
import { on, slice, withPage, withResultPage, type KeptPages, type Reply } from '../../state/slice';
import type { ClassResourceSection, PortfolioDocument } from './types';

interface Paged {
  reqParam?: { page?: number };
}

export const classResourcesLoaded = action<
  Reply<'findAllClassResources', Listed<ClassResourceSection>> & Paged
>('FIND_ALL_CLASS_RESOURCES');
export const portfoliosLoaded = action<Reply<'getMyDownloadPortfolio', Listed<PortfolioDocument>> & Paged>(
  'FETCH_PORTFOLIOS',
  'portfolio',
);

export const photoSlices = {
  allClassResources: slice<{ allClassResources?: ClassResourceSection[]; owner?: Owner }>({
    initial: {},
    on: [
      on(classResourcesLoaded, (held, { value, reqParam, request }) => {
        const sections = (value && value.data?.findAllClassResources?.data) || [];
        // Sections without files are dropped before the page is merged: of 10 sections with 4
        // empty ones, 6 are passed on.
        const entries = sections.filter(({ classResources }) => (classResources?.totalCount ?? 0) > 0);
        // withPage speaks of data, this slice of allClassResources, hence the renaming on the way
        // in and out.
        const { data: allClassResources, ...owner } = withPage(
          { data: held.allClassResources, owner: held.owner },
          { entries, page: reqParam?.page, request },
        );
        return { allClassResources, ...owner };
      }),
    ],
    ofChild: true,
  }),

  fetchAllPortfolios: slice<KeptPages<'getMyDownloadPortfolio', PortfolioDocument>>({
    initial: {},
    on: [
      on(portfoliosLoaded, (held, reply) =>
        withResultPage('getMyDownloadPortfolio', held, reply, reply.reqParam?.page),
      ),
    ],
    ofChild: true,
  }),
};
