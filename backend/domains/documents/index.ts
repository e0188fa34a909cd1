/*
 * Answers what parents read of shared class files and of their children's portfolios, once as
 * GraphQL and once as JSON routes. Both sides get their records from the same functions in
 * answers, so a change there reaches both. The resolvers pass those records on nearly as they are,
 * while the routes rename fields for their own clients. The terms route reads the caller's data
 * directly, so seed must have filled it first.
 */
import { listOf, paged, serviceForm } from '../../core/query';
import type { App, Caller, Domain } from '../../core/types';
import { portfolioOf, portfoliosFor, sectionOf, sectionsFor } from './answers';
import { makePortfolios, makeSections, makeTerms } from './records';

const typeDefs = `
  type ClassResource { ID: Int!, title: String, index: Int, description: String, uRL: String, preSignedUrl: String,
    filename: String, publishedDate: Datetime, type: String }
  type ClassResourceList { totalCount: Int, data: [ClassResource!] }
  type ClassResourceSection { ID: Int!, title: String, index: Int, description: String, publishedDate: Datetime,
    type: String, pinned: Boolean
    classResources(filter: ClassResourceFilter, pagination: Pagination): ClassResourceList }
  type ClassResourceSectionList { totalCount: Int, data: [ClassResourceSection!] }
  input ClassResourceFilter { type: FilterOnField, fkClass: FilterOnField }
  type Term { ID: Int!, year: Int, name: String }
  type Portfolio { ID: Int!, fkTerm: Int, title: String, updatedAt: Datetime, portfolioURL: String,
    portfolioUrlPresigned: String, term: Term }
  type PortfolioList { totalCount: Int, data: [Portfolio!] }
  type Query {
    findAllClassResources(filter: ClassResourceFilter, pagination: Pagination): ClassResourceSectionList
    getMyDownloadPortfolio(childId: Int!, pagination: Pagination): PortfolioList
  }
`;

const base = '/class-ops/v1';

function routes(app: App) {
  app.get(`${base}/class-resource/sections-and-resources`, c => {
    const caller = c.get('caller');
    // classID is taken out so that only the rest of the query string goes on as paging. All of
    // these values are text here.
    const { classID, ...paging } = c.req.query();
    const { totalCount, data } = sectionsFor(caller, classID, paging);
    const sections = data.map(section => {
      // The files are split off because this answer carries them beside the section, as resources,
      // and not within it.
      const { files, ...record } = sectionOf(caller, section);
      // Both addresses are kept away from serviceForm and named by hand, since clients read them
      // as url and url_presigned_url.
      const resources = files.map(({ uRL, preSignedUrl, ...file }) => ({
        ...serviceForm(file),
        url: uRL,
        url_presigned_url: preSignedUrl,
      }));
      return { section: serviceForm(record), resources: listOf(resources) };
    });
    return c.json({ totalCount, class_section_and_resources: sections });
  });

  app.post(`${base}/portfolio/get-my-download-portfolio`, async c => {
    const caller = c.get('caller');
    // The child comes from the JSON body, but the paging comes from the query string, although
    // this is a POST.
    const { child_id } = await c.req.json();
    const { totalCount, data } = portfoliosFor(caller, child_id, c.req.query());
    const portfolios = data.map(each => {
      // The term is left out of this answer; get-terms-by-ids below gives the terms themselves.
      const { term, portfolioURL, portfolioUrlPresigned, ...portfolio } = portfolioOf(caller, each);
      return {
        ...serviceForm(portfolio),
        portfolio_url: portfolioURL,
        portfolio_url_presigned_url: portfolioUrlPresigned,
      };
    });
    // The count is called total_count here but totalCount in the sections route, so the two
    // answers can't share one helper as they stand.
    return c.json({ total_count: totalCount, data: portfolios });
  });

  app.post(`${base}/portfolio/get-terms-by-ids`, async c => {
    const { term_ids } = await c.req.json();
    // Filters the store instead of looking up each ID: an ID asked for twice gives one term, an
    // unknown one gives none, and the order is that of the store. The comparison is strict, so
    // term_ids must hold numbers.
    const terms = Object.values(c.get('caller').data.terms).filter(({ ID }) => term_ids.includes(ID));
    return c.json(listOf(terms.map(serviceForm)));
  });
}

/**
 * Of two records with the same ID, the later one stays.
 */
const byId = <T extends { ID: number }>(records: T[]) =>
  Object.fromEntries(records.map(record => [record.ID, record]));

const domain: Domain = {
  typeDefs,
  resolvers: {
    Query: {
      findAllClassResources: (_: unknown, { filter, pagination }: any, caller: Caller) => {
        const { totalCount, data } = sectionsFor(caller, filter?.fkClass, pagination ?? {});
        return { totalCount, data: data.map(section => sectionOf(caller, section)) };
      },
      getMyDownloadPortfolio: (_: unknown, { childId, pagination }: any, caller: Caller) => {
        const { totalCount, data } = portfoliosFor(caller, childId, pagination ?? {});
        return { totalCount, data: data.map(portfolio => portfolioOf(caller, portfolio)) };
      },
    },
    ClassResourceSection: {
      // Works on the files that sectionOf left in its answer; the schema has no such field, so
      // clients reach them only through this paged list.
      classResources: ({ files }: any, { pagination }: any) => paged(files, pagination ?? {}),
    },
  },
  routes,
  seed(data) {
    data.resourceSections = byId(makeSections());
    data.terms = byId(makeTerms());
    data.portfolios = byId(makePortfolios());
  },
};
export default domain;
