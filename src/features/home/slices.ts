/*
 * Defines the home feature's part of the store: two feeds of posts, the open album and two lists
 * of posts fetched for their images, with the actions that change them. Actions carry replies as
 * they came; the reducers take the entries out and pass them with page and request to `withPage`,
 * which does the paging. A like runs through two actions: `likeStarted` flags the post as busy,
 * and `likeEnded` clears the flag and changes the count if the reply was a success. What is stored
 * on the device is limited to the first posts of the two feeds.
 */
import { action } from '../../core/action';
import type { GraphQLResult } from '../../core/types';
import { firstOfEach, on, slice, withPage, type List } from '../../state/slice';
import type {
  AlbumPhoto,
  ClassActivity,
  ClassActivityImagesRequest,
  FeedPosts,
  FoundActivities,
  HomeFeedList,
  HomeFeedRequest,
  OpenAlbum,
} from './types';

interface Posts {
  data?: ClassActivity[];
}

/**
 * Both feeds share this shape, although each reducer reads a different field of `value.data`.
 */
interface FeedPage {
  value: GraphQLResult<FeedPosts>;
  reqParam?: HomeFeedRequest;
  /** When it was fetched, as the feed tells it. */
  date?: string;
}

export const homeFeedLoaded = action<FeedPage>('GET_HOME_FEED_V2', 'homeFeedsV2');
export const migratedHomeFeedLoaded = action<FeedPage>('GET_MIGRATED_HOME_FEED_V2', 'migratedHomeFeedsV2');

interface ImagesPage {
  value: GraphQLResult<FoundActivities>;
  reqParam?: ClassActivityImagesRequest;
}

export const activityImagesLoaded = action<ImagesPage>('FETCH_CLASS_ACTIVITY_IMAGES', 'activityImages');
/**
 * Carries the same second argument as the action above but has its own type, so its results go
 * into `activityImagesById` and leave `activityImages` alone.
 */
export const activityImagesByIdLoaded = action<ImagesPage>(
  'FETCH_CLASS_ACTIVITY_IMAGES_BY_ID',
  'activityImages',
);
export const photoAlbumLoaded = action<{
  value: AlbumPhoto[];
  page?: number;
  cover?: Pick<OpenAlbum, 'title' | 'createdAt' | 'totalCount'>;
}>('FETCH_PHOTO_ALBUM_DETAILS');

const LIKE = 'likeOrUnlikeClassActivity';
export const likeStarted = action<{ IDClassActivity: number }>(
  'SHOW_CLASS_ACTIVITY_LIKE_UNLIKE_LOADER',
  LIKE,
);
/**
 * Without a `value` the like counts as failed: the post is released and its count stays.
 */
export const likeEnded = action<{
  IDClassActivity: number;
  userData?: number;
  value?: GraphQLResult | boolean;
}>('LIKE_UNLIKE_CLASS_ACTIVITY', LIKE);

// A whole feed outgrows what Android can read back from one entry.
const POSTS_STORED = 20;

/**
 * The two feeds are paged separately and therefore kept apart; `mergeHomeFeedData` brings them
 * together when they are read.
 */
interface ClassActivities {
  homeFeedsV2: HomeFeedList;
  migratedHomeFeedsV2: HomeFeedList;
  photoAlbumLists: OpenAlbum;
  activityImages: List<ClassActivity>;
  /** What was asked for by the id of a post. */
  activityImagesById: List<ClassActivity>;
}

/** A like that the app's end broke off is under way no more. */
const withFirstPosts = (list: HomeFeedList) => ({
  ...list,
  data: list.data?.slice(0, POSTS_STORED).map(post => ({ ...post, isLoading: false })),
});

/**
 * A reply without a date, or with an empty one, keeps the earlier `lastUpdated`. Missing posts are
 * passed on as undefined, not as an empty list.
 */
const withFeedPage = (
  held: HomeFeedList,
  posts: Posts | undefined,
  { reqParam, date, request }: ReturnType<typeof homeFeedLoaded>,
): HomeFeedList => ({
  ...withPage(held, { entries: posts?.data, page: reqParam?.page, request }),
  lastUpdated: date || held.lastUpdated,
});

const withImagesPage = (
  held: List<ClassActivity>,
  { value, reqParam, request }: ReturnType<typeof activityImagesLoaded>,
) =>
  withPage(held, {
    entries: value.data?.findClassActivities?.data,
    page: reqParam?.pageParams?.page,
    request,
  });

/**
 * Searches `homeFeedsV2` alone. The other posts keep their identity, an unknown id changes no
 * post, and a feed without data stays without.
 */
const withPost = (held: ClassActivities, id: number, change: (post: ClassActivity) => ClassActivity) => ({
  ...held,
  homeFeedsV2: {
    ...held.homeFeedsV2,
    data: held.homeFeedsV2.data?.map(post => (post.ID === id ? change(post) : post)),
  },
});

/**
 * A GraphQL reply can carry data and errors together, and that counts as a failure here. A boolean
 * stands for itself, and undefined passes through as falsy.
 */
const succeeded = (value?: GraphQLResult | boolean) =>
  typeof value === 'object' ? Boolean(value.data && !value.errors?.length) : value;

/**
 * Works out the new state from the post as held, not from the reply, so it must run once per
 * successful like. Without a user the id is 0.
 */
function toggleLike(post: ClassActivity, fkUser = 0): ClassActivity {
  const interactions = post.classActivityParentInteractions?.data ?? [];
  const others = interactions.filter(each => each.fkUser !== fkUser);
  // If leaving out the user's entries shortens the list, the user had liked the post. With entries
  // of users 5 and 9 and 4 likes, user 5 leaves one entry, 1 < 2, so the count drops to 3; user 7
  // leaves both, so an entry is added and the count becomes 5.
  const liked = others.length < interactions.length;
  return {
    ...post,
    likesCount: (post.likesCount ?? 0) + (liked ? -1 : 1),
    classActivityParentInteractions: {
      ...post.classActivityParentInteractions,
      data: liked ? others : [...others, { fkUser, action: 'liked' }],
    },
  };
}

/**
 * In `likeEnded`, `isLoading: false` comes after the spread of the post, or the `true` set by
 * `likeStarted` would be copied along. It applies to failures too, so a post doesn't stay busy.
 * The album is the one list that gives `withPage` its own way of joining pages, by photo ID.
 */
export const homeSlices = {
  classActivity: slice<ClassActivities>({
    initial: {
      homeFeedsV2: {},
      migratedHomeFeedsV2: {},
      photoAlbumLists: {},
      activityImages: {},
      activityImagesById: {},
    },
    on: [
      on(homeFeedLoaded, (held, page) => ({
        ...held,
        homeFeedsV2: withFeedPage(held.homeFeedsV2, page.value.data?.getHomefeedV2, page),
      })),
      on(migratedHomeFeedLoaded, (held, page) => ({
        ...held,
        migratedHomeFeedsV2: withFeedPage(
          held.migratedHomeFeedsV2,
          page.value.data?.getObservationHomeFeedMigratedV2,
          page,
        ),
      })),
      on(likeStarted, (held, { IDClassActivity }) =>
        withPost(held, IDClassActivity, post => ({ ...post, isLoading: true })),
      ),
      on(likeEnded, (held, { IDClassActivity, userData, value }) =>
        withPost(held, IDClassActivity, post => ({
          ...(succeeded(value) ? toggleLike(post, userData) : post),
          isLoading: false,
        })),
      ),
      on(activityImagesLoaded, (held, page) => ({
        ...held,
        activityImages: withImagesPage(held.activityImages, page),
      })),
      on(activityImagesByIdLoaded, (held, page) => ({
        ...held,
        activityImagesById: withImagesPage(held.activityImagesById, page),
      })),
      on(photoAlbumLoaded, (held, { value, page, cover, request }) => ({
        ...held,
        photoAlbumLists: {
          ...cover,
          ...withPage(held.photoAlbumLists, { entries: value, page, request }, (album, more) =>
            firstOfEach([...album, ...more], ({ ID }) => ID),
          ),
        },
      })),
    ],
    // Photos carry two long addresses each, which have run out by the next start: a few albums would cost the feed.
    stored: ({ homeFeedsV2, migratedHomeFeedsV2 }) => ({
      homeFeedsV2: withFirstPosts(homeFeedsV2),
      migratedHomeFeedsV2: withFirstPosts(migratedHomeFeedsV2),
    }),
    ofChild: true,
  }),
};
