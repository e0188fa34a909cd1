/*
 * Finds, likes and shapes posts for both the GraphQL resolvers and the service routes. postsFor is
 * the one gate: it starts from the caller's own children, and like goes through it too, so a post
 * about none of them can be neither seen nor liked. It hands out the stored posts, which
 * activityOf turns into new objects with links and looked-up names. Only like changes stored data.
 */
import { presignedURL } from '../../core/presign';
import { paged, passes } from '../../core/query';
import type { Caller } from '../../core/types';
import { childrenOf } from '../children/relations';
import { domains, learningGoals, type Post, type PostImage, tags, teachers } from './posts';

export interface FeedRequest {
  types?: string[] | null;
  children?: number[] | null;
  from?: string | null;
  to?: string | null;
  page?: unknown;
  perPage?: unknown;
  sort?: unknown;
  status?: unknown;
  ID?: unknown;
  tags?: number[];
  classes?: number[];
  users?: number[];
}

/**
 * A missing or empty wish sets no limit; otherwise one common element is enough: [1, 2] against
 * [2, 3] passes, [1] against [2] does not.
 */
const anyOf = <T>(wanted: T[] | null | undefined, has: T[]) =>
  !wanted?.length || wanted.some(each => has.includes(each));

/** Posts about the caller's children, the newest first, and before them the pinned ones unless only the time counts. */
export function postsFor(
  caller: Caller,
  request: FeedRequest,
  posts: Record<string, any> = caller.data.posts,
) {
  const mine = childrenOf(caller).map(({ ID }) => ID);
  // Ids of other children drop out silently: with own children 1 and 2, a request for 2 and 7
  // leaves 2, and one for 7 alone finds nothing. Without a request all own children count.
  const wanted = mine.filter(ID => anyOf(request.children, [ID]));
  const found = Object.values<Post>(posts).filter(post => {
    // Only the day counts, so a request's last day is included whole, whatever hour it names.
    const day = post.publishedAt.slice(0, 10);
    return (
      post.children.some(ID => wanted.includes(ID)) &&
      anyOf(request.types, [post.type]) &&
      anyOf(request.tags, post.tags) &&
      anyOf(request.classes, [post.fkClass]) &&
      anyOf(request.users, [post.fkUser]) &&
      (!request.from || day >= request.from.slice(0, 10)) &&
      (!request.to || day <= request.to.slice(0, 10)) &&
      passes(post.status, request.status) &&
      passes(post.ID, request.ID)
    );
  });
  // Matches -publishedAt and -published_at in upper or lower case. Another sort, or none, keeps
  // pinned posts in front.
  const isByTime = /^-published_?at$/i.test(String(request.sort));
  const pinnedFirst = (a: Post, b: Post) => (isByTime ? 0 : Number(b.pinned) - Number(a.pinned));
  found.sort((a, b) => pinnedFirst(a, b) || b.publishedAt.localeCompare(a.publishedAt));
  return paged(found, request);
}

/** Switches the caller's like. */
export function like(caller: Caller, id: unknown): boolean {
  // The id is a number from GraphQL and a text from the route. Migrated posts are not searched, so
  // they cannot be liked.
  const post = postsFor(caller, { ID: id }).data[0];
  if (!post) return false;
  const { ID } = caller.me;
  post.likes = post.likes.includes(ID) ? post.likes.filter(user => user !== ID) : [...post.likes, ID];
  return true;
}

const named = <T extends { ID: number }>(all: T[], id?: number) => all.find(({ ID }) => ID === id) ?? null;

export const imageOf = (origin: string, { ID, key, type, caption, statusProcess }: PostImage) => {
  const urlPresigned = presignedURL(origin, key);
  // For a video, formatWithPresignedURL is JSON text with the link and a still: ball.mp4 takes its
  // thumbnail from ball.jpg beside it.
  const isVideo = type.startsWith('video');
  return {
    ID,
    uRL: key,
    urlPresigned,
    urlEncodedPresignedUrl: encodeURIComponent(urlPresigned),
    type,
    status: 'published',
    statusProcess,
    caption,
    format: isVideo ? 'mp4' : '',
    formatWithPresignedURL: isVideo
      ? JSON.stringify({
          data: [{ url: urlPresigned }],
          thumbnail: presignedURL(origin, key.replace(/\.\w+$/, '.jpg')),
        })
      : '',
  };
};

/** A post as the GraphQL side answers it. */
export function activityOf({ data, origin }: Caller, post: Post) {
  const teacher = named(teachers, post.fkUser);
  // The spread comes first so that the fields below replace the stored link and images. Children
  // without a record are dropped from the list.
  return {
    ...post,
    link: post.link.startsWith('/') ? origin + post.link : post.link,
    allowComment: false,
    remarks: '',
    createdAt: post.publishedAt,
    updatedAt: post.publishedAt,
    finalStatus: post.status,
    active: true,
    likesCount: post.likes?.length ?? 0,
    images: post.images.map(image => imageOf(origin, image)),
    child: { data: post.children.map(id => data.children[id]).filter(Boolean) },
    classActivityDevelopmentalAndLearningAreas: {
      data: (post.areas ?? []).map(area => ({
        domain: named(domains, area.domain),
        learningGoal: named(learningGoals, area.learningGoal),
      })),
    },
    classActivityLearningGoals: {
      data: (post.learningGoals ?? []).map(id => ({ learningGoal: named(learningGoals, id) })),
    },
    classActivityParentInteractions: {
      data: (post.likes ?? []).map(fkUser => ({ fkUser, action: 'liked' })),
    },
    classActivityTagRelations: { data: (post.tags ?? []).map(id => ({ classActivityTag: named(tags, id) })) },
    staff: teacher && { fkUser: teacher.ID, displayName: teacher.displayName },
    user: teacher,
  };
}
