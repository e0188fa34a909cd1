/*
 * Rebuilds the answers of a service into posts shaped like those of the GraphQL backend, so that
 * the screens need to know one shape only. Each item of a page is mapped by a list of field names
 * and joined with what the look-ups found under its id. Feed and migrated pages then pass through
 * keepSame, which hands back the held array if nothing but signed addresses differs; album pages
 * skip that step. Nothing is stored here: the caller passes in the held list.
 */
import { ACTIVITY_LAST_UPDATED_TIME_FORMAT } from '../../core/constants/app';
import { atSchool, readDate } from '../../core/dates';
import { retrieveDataMapper, retrieveObjectMapper } from '../../core/mapping';
import { hasExpired } from './mediaUrls';
import type { ClassActivity, HomeFeedList } from './types';

/** A page as the service answers it. */
export interface Page {
  totalCount: number;
  data: any[];
}

/** By a post's id, what a look-up found for it. */
export type Lookup<Entry = { totalCount?: number; data?: any[] }> = Record<string, Entry | undefined>;

/**
 * The look-ups are keyed by post id, while domains and learningGoals are plain lists searched by
 * id. A look-up that failed must still be passed as an empty object, because it is indexed for
 * every post.
 */
export interface FeedParts {
  children: Lookup;
  areas: Lookup;
  goals: Lookup;
  interactions: Lookup;
  tags: Lookup;
  images: Lookup;
  people: Lookup<{ user?: object; staff?: object }>;
  domains: any[];
  learningGoals: any[];
}

/**
 * "ID:id" reads `id` and writes `ID`. A name without a colon is written in camel case, as
 * likes_count becomes likesCount.
 */
const ACTIVITY = [
  'ID:id',
  'title',
  'description',
  'interpretation',
  'link',
  'type:type_string',
  'status:status_string',
  'published_at',
  'pinned',
  'updated_at',
];
const FEED_ACTIVITY = [...ACTIVITY, 'allow_comment', 'remarks', 'display_date', 'created_at', 'likes_count'];
const ALBUM = [
  'ID:id',
  'status:status_string',
  'title',
  'description',
  'type:type_string',
  'created_at',
  'published_at',
];
const PERSON = ['ID:id', 'firstname', 'lastname'];
const USER = [...PERSON, 'image_key', 'imageKeyPresignedURL:image_key_presigned_url'];
/**
 * The feed's and the migrated pictures extend this list, so a field added here reaches all three.
 * ID and uRL must stay, as simplifyData tells pictures apart by them.
 */
const ALBUM_IMAGE = [
  'ID:id',
  'uRL:url',
  'urlPresigned:url_presigned_url',
  'status:status_string',
  'url_encoded_presigned_url',
];
const MIGRATED_IMAGE = [...ALBUM_IMAGE, 'caption', 'statusProcess:status_process_string', 'format'];
const IMAGE = [...MIGRATED_IMAGE, 'type', 'formatWithPresignedURL:format_with_presigned_url'];

/**
 * A post that the look-up does not know gets an empty data array, so a failed look-up costs its
 * details but not the post.
 */
const list = (found: Lookup, id: number, build: (entry: any) => object) => ({
  data: (found[id]?.data ?? []).map(build),
});
/**
 * Takes the field names first, so that the result can be given straight to map; the index that map
 * adds is not passed on.
 */
const each = (entries: string[]) => (entry: any) => retrieveObjectMapper(entry, entries);
/**
 * An id that is not in the list gives null, as for domain 0 with no domains loaded.
 */
const titled = (all: any[], id: unknown) => retrieveDataMapper(all, id, ['id', 'title']);

/** A page of the feed in the shape of the GraphQL backend. */
export function msTransformHomeFeedV2Data(page: Page, parts: FeedParts, held: HomeFeedList = {}) {
  // The cast is needed because the fields come from strings: the compiler will not notice a
  // misspelt or missing one.
  const data = page.data.map(item => ({
    ...each(FEED_ACTIVITY)(item),
    child: list(parts.children, item.id, each(PERSON)),
    classActivityDevelopmentalAndLearningAreas: list(parts.areas, item.id, area => ({
      domain: titled(parts.domains, area.fk_domain),
      learningGoal: titled(parts.learningGoals, area.fk_sub_domain),
    })),
    classActivityLearningGoals: list(parts.goals, item.id, goal => ({
      learningGoal: { ...titled(parts.learningGoals, goal.fk_learning_goal), isVsld: goal.is_vsld },
    })),
    classActivityParentInteractions: list(
      parts.interactions,
      item.id,
      each(['fkUser:fk_user', 'action:action_string']),
    ),
    classActivityTagRelations: list(parts.tags, item.id, tag => ({
      classActivityTag: retrieveObjectMapper(tag, ['ID:fk_activity_tag', 'name:activity_tag_name']),
    })),
    classActivityImages: list(parts.images, item.id, each(IMAGE)),
    user: each(USER)(parts.people[item.id]?.user),
    staff: each(['fkUser:fk_user', 'displayName:display_name'])(parts.people[item.id]?.staff),
  })) as unknown as ClassActivity[];
  return { data: { getHomefeedV2: { totalCount: page.totalCount, data: keepSame(data, held) } } };
}

/** A page of the observations that came from the school's former system. */
export function msTransformGetHomeFeedMigratedV2(
  page: Page,
  images: any[],
  people: FeedParts['people'],
  held: HomeFeedList = {},
) {
  // Pictures arrive here as one flat list and are matched to their post with ===, so both ids must
  // be of the same type. A post without a user gets null, where the feed gives an object.
  const data = page.data.map(item => ({
    ...each([...ACTIVITY, 'finalStatus:final_status_string', 'active'])(item),
    classActivityImageMigrateds: {
      data: images.filter(image => image.fk_class_activity_migrated === item.id).map(each(MIGRATED_IMAGE)),
    },
    user: people[item.id]?.user ? each(USER)(people[item.id]?.user) : null,
  })) as unknown as ClassActivity[];
  return {
    data: { getObservationHomeFeedMigratedV2: { totalCount: page.totalCount, data: keepSame(data, held) } },
  };
}

/** Posts with their pictures, for the photo albums. */
export const msTransformFindClassActivityImages = (page: Page, images: Lookup) => ({
  totalCount: page.totalCount,
  data: page.data.map(item => ({
    ...each(ALBUM)(item),
    classActivityImages: {
      totalCount: images[item.id]?.totalCount ?? 0,
      ...list(images, item.id, each(ALBUM_IMAGE)),
    },
  })) as unknown as ClassActivity[],
});

const KEPT_FOR = 30;

/**
 * The present time goes through the same minute format as the held one, so seconds and zone cannot
 * skew the difference: 10:00:30 counts as 10:00. A list without a time is not recent.
 */
function isRecent({ lastUpdated }: HomeFeedList): boolean {
  const clock = (time: string) => readDate(time, ACTIVITY_LAST_UPDATED_TIME_FORMAT);
  const now = clock(atSchool().format(ACTIVITY_LAST_UPDATED_TIME_FORMAT));
  return !!lastUpdated && now.diff(clock(lastUpdated), 'minute') <= KEPT_FOR;
}

/** Posts without what changes from one answer to the next though nothing happened: signed addresses. */
const simplifyData = (posts: ClassActivity[]) =>
  posts.map(post => {
    const member = post.classActivityImageMigrateds ? 'classActivityImageMigrateds' : 'classActivityImages';
    // map has made a new array, so sorting leaves the held post's own pictures in their order.
    // Pictures listed as 2, 1 and as 1, 2 therefore compare as equal.
    const images = post[member]?.data?.map(({ ID, uRL }) => ({ ID, uRL })).sort((a, b) => a.ID - b.ID);
    return {
      ...post,
      user: { ...post.user, imageKeyPresignedURL: null },
      [member]: { ...post[member], data: images },
    };
  });

/**
 * The held posts themselves when the fresh ones say the same, so that pictures stay where they are. Not for long:
 * their addresses run out.
 */
function keepSame(fresh: ClassActivity[], held: HomeFeedList): ClassActivity[] {
  const { data = [] } = held;
  // The costly comparison as text comes last, after length, age and expiry. It also depends on the
  // order of fields, which agrees because both sides were built from the same name lists.
  const isSame =
    data.length === fresh.length &&
    isRecent(held) &&
    !data.some(hasExpired) &&
    JSON.stringify(simplifyData(data)) === JSON.stringify(simplifyData(fresh));
  // It is all or nothing: one changed post replaces the whole page. Giving back the held array
  // keeps its post objects, and Activity is memoised on those.
  return isSame ? data : fresh;
}
