export const gqlFindAllConfigByCategory = `query findAllConfigByCategory($searchCategory: String!, $filter: CodeFilter) {
  findAllConfigByCategory(searchCategory: $searchCategory, filter: $filter) { data { ID description label } }
}`;
