/**
 * Holds the GraphQL texts that the feed, image and like thunks send when the backend is asked in
 * its GraphQL form. The variable names have to match the objects those thunks build, and the
 * selected fields are what the transforms and cards read later. Variables marked with ! must be
 * sent, while the others may be left out. This user selection is shared by both feed queries, so a
 * field added here reaches both.
 */
const user = 'user { ID firstname lastname imageKey imageKeyPresignedURL }';

/**
 * Pinned posts come first, then the newest, the same order that msGetHomeFeedV2 asks of the
 * service. Changing one alone would make the feed's order depend on the flag.
 */
export const gqlGetHomeFeedV2 = `query getHomefeedV2(
  $schoolId: Int!, $dataTypeList: [String!], $childIdList: [Int!], $centreId: Int, $classIdList: [Int!],
  $startDate: Datetime, $endDate: Datetime, $page: Int, $perPage: Int
) {
  getHomefeedV2(
    schoolId: $schoolId, dataTypeList: $dataTypeList, childIdList: $childIdList, centreId: $centreId,
    classIdList: $classIdList, startDate: $startDate, endDate: $endDate,
    pagination: { page: $page, perPage: $perPage, sort: ["-pinned", "-publishedAt"] }
  ) {
    totalCount
    data {
      ID title description interpretation link allowComment type status remarks publishedAt displayDate pinned
      createdAt updatedAt
      classActivityDevelopmentalAndLearningAreas {
        data { domain { ID title } learningGoal { ID title } }
      }
      classActivityImages {
        data { ID uRL urlPresigned type status statusProcess caption format formatWithPresignedURL }
      }
      classActivityLearningGoals { data { learningGoal { ID title } } }
      classActivityParentInteractions { data { fkUser action } }
      classActivityTagRelations { data { classActivityTag { ID name } } }
      child { data { ID firstname lastname } }
      staff { fkUser displayName }
      ${user}
      likesCount
    }
  }
}`;

/**
 * Unlike the query above, it takes no class ids and sets no sort order. Pictures arrive under
 * classActivityImageMigrateds, which transformActivityData reads beside classActivityImages. No
 * likes are selected, so such a post has no users to compare with.
 */
export const qqlGetHomeFeedMigratedV2 = `query getObservationHomeFeedMigratedV2(
  $schoolId: Int!, $dataTypeList: [String!], $childIdList: [Int!], $centreId: Int,
  $startDate: Datetime, $endDate: Datetime, $page: Int, $perPage: Int
) {
  getObservationHomeFeedMigratedV2(
    schoolId: $schoolId, dataTypeList: $dataTypeList, childIdList: $childIdList, centreId: $centreId,
    startDate: $startDate, endDate: $endDate, pagination: { page: $page, perPage: $perPage }
  ) {
    totalCount
    data {
      ID title description interpretation link type status finalStatus publishedAt pinned active updatedAt
      classActivityImageMigrateds {
        totalCount
        data { ID uRL urlPresigned caption status statusProcess format }
      }
      ${user}
    }
  }
}`;

/**
 * Two paginations are at work: page and perPage choose the posts, filterPage and filterPerPage the
 * pictures within each post. With page 1 and filterPage 2, the first posts come back with their
 * second page of pictures. $idUsers is required, which is why imagesVariables sends an empty list
 * for it.
 */
export const gqlClassActivityImages = `query findClassActivities(
  $types: [ClassActivityType!]!, $idChildren: [Int!]!, $idTags: [Int!]!, $idClasses: [Int!]!, $idUsers: [Int!]!,
  $status: FilterOnField, $mediaTypes: FilterOnField, $from: Datetime, $to: Datetime, $page: Int, $perPage: Int,
  $classActivityId: FilterOnField, $filterPage: Int, $filterPerPage: Int, $filterSort: [String!]
) {
  findClassActivities(
    filterDto: {
      Types: $types, IDChildren: $idChildren, IDTags: $idTags, IDClasses: $idClasses, IDUsers: $idUsers,
      From: $from, To: $to
    }
    filter: { status: $status, ID: $classActivityId }
    pagination: { page: $page, perPage: $perPage, sort: ["-publishedAt"] }
  ) {
    totalCount
    data {
      ID status title description type createdAt publishedAt
      classActivityImages(
        filter: { type: $mediaTypes }
        pagination: { page: $filterPage, perPage: $filterPerPage, sort: $filterSort }
      ) {
        totalCount
        data { ID uRL urlPresigned status }
      }
    }
  }
}`;

/**
 * Types and children are required even though the id picks the post, so the caller needs the
 * post's type and a child before it can ask.
 */
export const gqlLikesOfClassActivity = `query findLikesOfClassActivity(
  $types: [ClassActivityType!]!, $idChildren: [Int!]!, $classActivityId: FilterOnField
) {
  findClassActivities(
    filterDto: { Types: $types, IDChildren: $idChildren }, filter: { ID: $classActivityId }
  ) {
    data { ID classActivityParentInteractions { data { fkUser action } } }
  }
}`;

/**
 * Takes no wanted state, so sending it twice would turn the like back again.
 */
export const gqlLikeOrUnlikeClassActivity = `mutation likeOrUnlikeClassActivity($IDClassActivity: Int!) {
  likeAndUnlikeClassActivity(IDClassActivity: $IDClassActivity)
}`;

/**
 * servingAddresses pairs the answers with its keys by position and takes a shorter list as a
 * failure, so it relies on one address per key, in the same order.
 */
export const gqlGetNewPresignedURLS = `query s3PathToPresignedURLS($mediaFileKey: [String!]!) {
  s3PathToPresignedURLS(urls: $mediaFileKey)
}`;
