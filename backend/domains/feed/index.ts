/*
 * Plugs the feed into the backend: GraphQL types, queries and the like mutation, the service
 * routes, and the seeding of the stores. Every query turns its arguments into one FeedRequest,
 * which postsFor filters, sorts and pages before activityOf shapes the posts that are left. The
 * home feeds and the search read caller.data.posts, the migrated feed reads
 * caller.data.migratedPosts, so seed has to run before the first request. The image resolvers then
 * work on the object that activityOf made.
 */
import { listOf, paged, passes } from '../../core/query';
import type { Caller, Domain } from '../../core/types';
import { makeMigratedPosts, makePosts, type Post } from './posts';
import { activityOf, type FeedRequest, like, postsFor } from './records';
import { feedServices } from './services';

/**
 * Apart from the image lists, the fields of both activity types have no resolver here and are read
 * by name from what activityOf returns, so a field renamed here must be renamed there too.
 * Pagination, FilterOnField, Datetime, User and ChildList are used but not declared in this text;
 * the rest of the schema has to supply them.
 */
const typeDefs = `
  enum ClassActivityType { post album varnelle child_at_work child_work_sample }
  type Titled { ID: Int!, title: String }
  type LearningArea { domain: Titled, learningGoal: Titled }
  type LearningAreaList { data: [LearningArea!] }
  type ClassActivityImage {
    ID: Int!, uRL: String, urlPresigned: String, type: String, status: String, statusProcess: String
    caption: String, format: String, formatWithPresignedURL: String
  }
  type ClassActivityImageList { totalCount: Int, data: [ClassActivityImage!] }
  type LearningGoalRelation { learningGoal: Titled }
  type LearningGoalRelationList { data: [LearningGoalRelation!] }
  type ParentInteraction { fkUser: Int, action: String }
  type ParentInteractionList { data: [ParentInteraction!] }
  type ClassActivityTag { ID: Int!, name: String }
  type TagRelation { classActivityTag: ClassActivityTag }
  type TagRelationList { data: [TagRelation!] }
  type ActivityStaff { fkUser: Int, displayName: String }
  input ImageFilter { type: FilterOnField }
  type ClassActivity {
    ID: Int!, title: String, description: String, interpretation: String, link: String, allowComment: Boolean
    type: String, status: String, remarks: String, publishedAt: Datetime, displayDate: Datetime, pinned: Boolean
    createdAt: Datetime, updatedAt: Datetime, likesCount: Int
    classActivityDevelopmentalAndLearningAreas: LearningAreaList
    classActivityImages(filter: ImageFilter, pagination: Pagination): ClassActivityImageList
    classActivityLearningGoals: LearningGoalRelationList
    classActivityParentInteractions: ParentInteractionList
    classActivityTagRelations: TagRelationList
    child: ChildList, staff: ActivityStaff, user: User
  }
  type ClassActivityList { totalCount: Int, data: [ClassActivity!] }
  type ClassActivityMigrated {
    ID: Int!, title: String, description: String, interpretation: String, link: String, type: String
    status: String, finalStatus: String, publishedAt: Datetime, pinned: Boolean, active: Boolean
    updatedAt: Datetime, classActivityImageMigrateds: ClassActivityImageList, user: User
  }
  type ClassActivityMigratedList { totalCount: Int, data: [ClassActivityMigrated!] }
  type FeedEntry { type: String, updatedAt: Datetime, classActivity: ClassActivity }
  type FeedEntryList { data: [FeedEntry!] }
  input ClassActivityFilterDto {
    Types: [ClassActivityType!], IDChildren: [Int!], IDTags: [Int!], IDClasses: [Int!], IDUsers: [Int!]
    From: Datetime, To: Datetime
  }
  input ClassActivityFilter { status: FilterOnField, ID: FilterOnField }
  type Query {
    getHomefeedV2(schoolId: Int!, dataTypeList: [String!], childIdList: [Int!], centreId: Int,
      classIdList: [Int!], startDate: Datetime, endDate: Datetime, pagination: Pagination): ClassActivityList
    getHomefeed(schoolId: Int!, dataTypeList: [String!], childIdList: [Int!], centreId: Int,
      classIdList: [Int!], startDate: Datetime, endDate: Datetime, pagination: Pagination): FeedEntryList
    getObservationHomeFeedMigratedV2(schoolId: Int!, dataTypeList: [String!], childIdList: [Int!], centreId: Int,
      startDate: Datetime, endDate: Datetime, pagination: Pagination): ClassActivityMigratedList
    findClassActivities(filterDto: ClassActivityFilterDto, filter: ClassActivityFilter,
      pagination: Pagination): ClassActivityList
  }
  type Mutation { likeAndUnlikeClassActivity(IDClassActivity: Int!): Boolean }
`;

/**
 * Without posts, postsFor falls back to the current ones. Shaping comes after paging, so image
 * links are made for the posts of the page alone, while totalCount still counts all matches.
 */
const answer = (caller: Caller, request: FeedRequest, posts?: Record<string, Post>) => {
  const { totalCount, data } = postsFor(caller, request, posts);
  return { totalCount, data: data.map(post => activityOf(caller, post)) };
};

/**
 * Spreading a missing pagination adds nothing; otherwise its page and perPage land on the top
 * level, where postsFor expects them.
 */
const feedRequest = ({ dataTypeList, childIdList, startDate, endDate, pagination }: any): FeedRequest => ({
  types: dataTypeList,
  children: childIdList,
  from: startDate,
  to: endDate,
  ...pagination,
});

const domain: Domain = {
  typeDefs,
  resolvers: {
    Query: {
      getHomefeedV2: (_: unknown, args: any, caller: Caller) => answer(caller, feedRequest(args)),
      // An entry carries the activity twice: spread out, which supplies the type and updatedAt of
      // FeedEntry, and whole under classActivity.
      getHomefeed: (_: unknown, args: any, caller: Caller) => ({
        data: answer(caller, feedRequest(args)).data.map(classActivity => ({
          ...classActivity,
          classActivity,
        })),
      }),
      getObservationHomeFeedMigratedV2: (_: unknown, args: any, caller: Caller) =>
        answer(caller, feedRequest(args), caller.data.migratedPosts),
      // status and ID come in through filter as conditions for passes, the other criteria through
      // filterDto as plain lists and days.
      findClassActivities: (_: unknown, { filterDto = {}, filter, pagination }: any, caller: Caller) =>
        answer(caller, {
          types: filterDto.Types,
          children: filterDto.IDChildren,
          tags: filterDto.IDTags,
          classes: filterDto.IDClasses,
          users: filterDto.IDUsers,
          from: filterDto.From,
          to: filterDto.To,
          ...filter,
          ...pagination,
        }),
    },
    Mutation: {
      // Gives false, not an error, when no such post is about a child of the caller.
      likeAndUnlikeClassActivity: (_: unknown, { IDClassActivity }: any, caller: Caller) =>
        like(caller, IDClassActivity),
    },
    ClassActivity: {
      // Filters before paging, so that a page is filled with images of the wanted type.
      classActivityImages: ({ images }: any, { filter, pagination }: any) =>
        paged(
          images.filter(({ type }: any) => passes(type, filter?.type)),
          pagination,
        ),
    },
    ClassActivityMigrated: { classActivityImageMigrateds: ({ images }: any) => listOf(images) },
  },
  routes: feedServices,
  // An unset or unreadable POSTS gives NaN, which like 0 falls back to 60. Post ids start at 1001
  // and migrated ones at 9001, so the two ranges stay apart up to 8000 posts.
  seed(data) {
    // A benchmark asks for more.
    data.posts = makePosts(Number(process.env.POSTS) || 60);
    data.migratedPosts = makeMigratedPosts();
  },
};
export default domain;
