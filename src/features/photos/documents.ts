/**
 * GraphQL queries for the class resources and the portfolios, kept as plain strings. The actions
 * read the answer under the name of the top field, so a field renamed here must be renamed in
 * their `read` functions too.
 */
export const gqlFindAllClassResources = `query ($filter: ClassResourceFilter, $page: Int, $perPage: Int, $sort: [String!]) {
  findAllClassResources(filter: $filter, pagination: { page: $page, perPage: $perPage, sort: $sort }) {
    totalCount
    data {
      ID title index description publishedDate type pinned
      classResources(
        filter: { type: "resource" }, pagination: { page: $page, perPage: $perPage, sort: $sort }
      ) {
        totalCount
        data { ID title index description uRL preSignedUrl filename publishedDate type }
      }
    }
  }
}`;

/**
 * `term` comes nested in the answer here; the service form has to fetch it separately.
 */
export const gqlGetPortfolios = `query getMyDownloadPortfolio($childId: Int!, $pagination: Pagination) {
  getMyDownloadPortfolio(childId: $childId, pagination: $pagination) {
    totalCount
    data { ID fkTerm title updatedAt portfolioURL portfolioUrlPresigned term { year name } }
  }
}`;
