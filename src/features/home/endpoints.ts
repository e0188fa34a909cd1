/*
 * Builds the paths, query strings and bodies for the class activity and portfolio services, and
 * the client that sends them. Plain strings are paths whose query and body the caller adds. Most
 * look-ups come from byIds and return a [path, body] pair that can be spread straight into
 * client.post. Later query values override earlier ones: paging first, then the endpoint's
 * defaults, then what the caller passes.
 */
import { Config } from '../../core/config';
import { FEATURE_FLAGS, MODULE_NAME } from '../../core/constants/app';
import { makeServiceClient } from '../../core/service';

type Query = Record<string, string | number>;

/**
 * Only values are encoded, so names must already fit a URL: { customSort: '-pinned,-published_at'
 * } ends in customSort=-pinned%2C-published_at. An empty query leaves a bare question mark after
 * the path.
 */
const withQuery = (path: string, query: Query) =>
  `${path}?${Object.entries(query)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')}`;

/** A look-up of what belongs to ids: path and body. With `paged` it asks for as many entries as there are ids. */
const byIds =
  (path: string, member: string, { paged = false, ...defaults }: { paged?: boolean; status?: string } = {}) =>
  (ids: number[], query: Query = {}): [path: string, body: object] => [
    withQuery(path, { ...(paged && { page: 1, perPage: ids.length }), ...defaults, ...query }),
    { [member]: ids },
  ];

const ofActivities = (path: string, options?: Parameters<typeof byIds>[2]) =>
  byIds(`/class-activity/${path}`, 'class_activity_ids', options);

/**
 * Kept apart because the images endpoint below wraps it to add media types to the body.
 */
const imagesOf = ofActivities('get-class-activity-images-by-class-activity-ids');

/**
 * For paged look-ups the size follows the ids: three ids ask for page=1&perPage=3, enough when
 * each id has a single entry.
 */
export const MS_PHASE_2B_CLASS_ACTIVITY_ENPOINT = {
  CLASS_ACTIVITY: {
    GET_CLASS_ACTIVITY_HOME_FEED_V2: '/class-activity/get-home-feed-v2',
    FIND_CLASS_ACTIVITIES: '/class-activity/find-class-activities',
    GET_HOMEFEED_MIGRATED_V2: '/class-activity/get-observation-home-feed-migrated-v2',
    LIKE_OR_UNLIKE_CLASS_ACTIVITY: (id: number) => `/class-activity/like-or-unlike/${id}`,
    GET_CHILDREN_BY_CLASS_ACTIVITY_IDS: ofActivities('child/get-by-class-activity-ids', { paged: true }),
    GET_CLASS_ACTIVITY_DEVELOPMENTAL_LEARNING_AREA_BY_CLASS_ACTIVITY_IDS: ofActivities(
      'development-learning-areas/get-by-class-activity-ids',
    ),
    GET_LEARNING_GOALS_BY_CLASS_ACTIVITY_IDS: ofActivities('learning-goal/get-by-class-activity-ids'),
    GET_LEARNING_GOALS_BY_IDS: byIds('/class-activity/learning-goal/get-by-ids', 'learning_goal_ids', {
      paged: true,
    }),
    GET_PARENT_INTERACTION_BY_CLASS_ACTIVITY_IDS: ofActivities(
      'parent-interactions/get-by-class-activity-ids',
    ),
    GET_TAG_RELATIONS_BY_CLASS_ACTIVITY_IDS: ofActivities(
      'class-activity-tag-relation/get-by-class-activity-ids',
    ),
    // Media types come before the query here, unlike in the other look-ups, so a caller that only
    // wants to sort passes an empty list first.
    GET_CLASS_ACTIVITY_IMAGES_BY_CLASS_ACTIVITY_IDS: (
      ids: number[],
      mediaTypes: string[] = [],
      query?: Query,
    ): [path: string, body: object] => {
      const [path, body] = imagesOf(ids, query);
      // An empty list adds no media_types at all, because spreading the length 0 adds nothing.
      return [path, { ...body, ...(mediaTypes.length && { media_types: mediaTypes }) }];
    },
    GET_USER_STAFF_BY_CLASS_ACTIVITY_IDS: ofActivities('get-user-staff-by-class-activity-ids', {
      status: 'all',
    }),
    GET_CLASS_ACTIVITY_MIGRATED_IMAGES: byIds(
      '/class-activity/class-activity-image-migrated/get-by-image-migrated-ids',
      'class_activity_migrated_ids',
    ),
  },
  PORTFOLIO: {
    GET_DOMAINS_BY_IDS: byIds('/portfolio/get-domain-by-domain-ids', 'domain_ids', { paged: true }),
    GET_MY_DOWNLOAD_PORTFOLIOS: '/portfolio/get-my-download-portfolio',
    GET_TERMS_BY_IDS: byIds('/portfolio/get-terms-by-ids', 'term_ids', { paged: true }),
  },
};

export { withQuery };

/**
 * Makes a client at each call and reads the base address then, not when the module loads.
 */
export const instance = () => makeServiceClient({ baseURL: Config.CLASS_OPS_MS_API_URL });

/** What every request about class activities has in common, in either form. */
export const ofClassActivity = {
  flag: FEATURE_FLAGS.MS_PHASE_2B_CLASS_ACTIVITY_DISABLED,
  module: MODULE_NAME.CLASS_ACTIVITY,
};
