/*
 * Turns replies of the service into the record shapes that the slices and screens use. Each
 * transform takes a whole reply, maps its records by one of the field lists and puts defaults
 * where the reply left something out, so an empty reply becomes a total of 0 with an empty list.
 */
import { retrieveDataMapper, retrieveObjectMapper } from '../../core/mapping';
import type { Listed } from '../../core/types';
import type { ClassResource, ClassResourceSection, PortfolioDocument } from './types';

// The service writes records of its own; what comes out of here looks as the GraphQL backend answers it.

type ServiceRecord = Record<string, unknown>;

const SECTION = ['ID:id', 'title', 'index', 'description', 'published_date', 'type', 'pinned', 'fk_class'];
const RESOURCE = [
  'ID:id',
  'title',
  'index',
  'description',
  'uRL:url',
  'preSignedUrl:url_presigned_url',
  'filename',
  'published_date',
  'type',
  'pinned',
];
const PORTFOLIO = [
  'ID:id',
  'fk_term',
  'title',
  'updated_at',
  'portfolioURL:portfolio_url',
  'portfolioUrlPresigned:portfolio_url_presigned_url',
];

export interface ServiceSections {
  totalCount?: number;
  class_section_and_resources?: { section?: ServiceRecord; resources?: Listed<ServiceRecord> }[];
}

/**
 * A section that came without resources still gets classResources, with a total of 0 and no data,
 * so readers need not check for it.
 */
export const transformFindAllClassResourcesResponse = ({
  totalCount = 0,
  class_section_and_resources: entries = [],
}: ServiceSections): Listed<ClassResourceSection> => ({
  totalCount,
  data: entries.map(({ section, resources }) => ({
    ...(retrieveObjectMapper(section, SECTION) as ClassResourceSection),
    classResources: {
      totalCount: resources?.totalCount ?? 0,
      data: (resources?.data ?? []).map(file => retrieveObjectMapper(file, RESOURCE) as ClassResource),
    },
  })),
});

export interface ServicePortfolios {
  total_count?: number;
  data?: ServiceRecord[];
}

/**
 * A portfolio carries only its term's key in fk_term, so the year and name are looked up in terms,
 * which the caller has to supply.
 */
export const msTransformMyDownloadPortfolio = (
  { total_count: totalCount = 0, data = [] }: ServicePortfolios,
  terms: ServiceRecord[],
): Listed<PortfolioDocument> => ({
  totalCount,
  data: data.map(portfolio => ({
    ...(retrieveObjectMapper(portfolio, PORTFOLIO) as PortfolioDocument),
    term: retrieveDataMapper(terms, portfolio.fk_term, ['year', 'name']),
  })),
});
