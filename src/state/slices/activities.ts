import { at } from '../../core/at';
import type { Action } from '../../core/types';
import { firstOfEach, given, put, withPage, pagedResult, type Change, type Loose, type Slice } from './slice';

// A whole feed outgrows what Android can read back from one entry.
const POSTS_STORED = 20;

const newest = (list: Loose): Loose =>
  list.data ? { ...list, data: list.data.slice(0, POSTS_STORED) } : list;

const feed =
  (member: string, query: string): Change<Loose> =>
  (held, action) => ({
    ...held,
    [member]: {
      ...withPage(held[member], action, `value.data.${query}.data`, action.reqParam?.page),
      lastUpdated: action.date || held[member].lastUpdated,
    },
  });

const images =
  (member: string): Change<Loose> =>
  (held, action) => ({
    ...held,
    [member]: withPage(
      held[member],
      action,
      'value.data.findClassActivities.data',
      action.reqParam?.pageParams?.page,
    ),
  });

const changePost = (held: Loose, { IDClassActivity }: Action, change: (post: Loose) => Loose): Loose => ({
  ...held,
  homeFeedsV2: {
    ...held.homeFeedsV2,
    data: held.homeFeedsV2.data?.map((post: Loose) => (post.ID === IDClassActivity ? change(post) : post)),
  },
});

const succeeded = (value: any) => value === true || Boolean(value?.data && !value.errors?.length);

function toggleLike(post: Loose, user: unknown): Loose {
  const interactions: Loose[] = post.classActivityParentInteractions?.data ?? [];
  const others = interactions.filter(({ fkUser }) => fkUser !== user);
  const liked = others.length < interactions.length;
  return {
    ...post,
    likesCount: (post.likesCount ?? 0) + (liked ? -1 : 1),
    classActivityParentInteractions: {
      ...post.classActivityParentInteractions,
      data: liked ? others : [...others, { fkUser: user, action: 'liked' }],
    },
  };
}

/** Joins a later page by child: by place in the list, one child's temperatures would stand under another's name. */
function joinHealthRecords(held: Loose[], more: Loose[]): Loose[] {
  const joined = [...held];
  for (const entry of more) {
    const place = joined.findIndex(({ Child }) => Child?.ID !== undefined && Child.ID === entry.Child?.ID);
    if (place < 0) {
      joined.push(entry);
      continue;
    }
    const records = [...(joined[place].HealthCheckRecords ?? []), ...(entry.HealthCheckRecords ?? [])];
    joined[place] = {
      ...joined[place],
      ...entry,
      HealthCheckRecords: firstOfEach(records, ({ ID }) => ID),
    };
  }
  return joined;
}

/** What the children did: attendance, health, the feed, photos and documents. */
export const activities = {
  childCheckInOut: {
    initial: { allChildByParent: [], allChildByParentLoading: true },
    on: {
      TOGGLE_FIND_ALL_CHILD_BY_PARENT_LOADING: put('allChildByParentLoading', 'loading'),
      FIND_ALL_CHILD_BY_PARENT: (_, { value }) => ({
        allChildByParent: value,
        allChildByParentLoading: false,
      }),
    },
  } as Slice<{ allChildByParent: any[]; allChildByParentLoading: boolean }>,

  allHealthChecks: {
    initial: {},
    on: {
      GET_CHILD_HEALTH_CHECKS: given('payload', (held, action) =>
        withPage(held, action, 'payload', action.pagination?.page, joinHealthRecords),
      ),
    },
    ofChild: true,
  } as Slice<Loose>,

  allConfigCategory: { initial: {}, on: { FIND_ALL_CONFIG_BY_CATEGORY: put('data') } } as Slice<Loose>,

  classAttendanceList: {
    initial: { classAttendanceList: {}, classAttendanceCount: {} },
    on: {
      GET_CLASS_ATTENDANCE: given('value', (held, action) => {
        const { data: childAttendance, ...owner } = withPage(
          { ...held.classAttendanceList, data: held.classAttendanceList.childAttendance },
          action,
          'value.data.getClassAttendance.data',
          action.reqParam?.pagination?.page,
        );
        return { ...held, classAttendanceList: { ...held.classAttendanceList, childAttendance, ...owner } };
      }),
      GET_CLASS_ATTENDANCE_COUNTS: given('value', (held, action) => ({
        ...held,
        classAttendanceCount: at(action, 'value.data.getCountClassAttendance') ?? {},
        countOwner: action.request?.owner,
      })),
    },
    ofChild: true,
  } as Slice<{ classAttendanceList: Loose; classAttendanceCount: Loose; countOwner?: Loose }>,

  classActivity: {
    initial: {
      homeFeedsV2: {},
      migratedHomeFeedsV2: {},
      photoAlbumLists: {},
      activityImages: {},
      activityImagesById: {},
    },
    on: {
      GET_HOME_FEED_V2: feed('homeFeedsV2', 'getHomefeedV2'),
      GET_MIGRATED_HOME_FEED_V2: feed('migratedHomeFeedsV2', 'getObservationHomeFeedMigratedV2'),
      SHOW_CLASS_ACTIVITY_LIKE_UNLIKE_LOADER: (held, action) =>
        changePost(held, action, post => ({ ...post, isLoading: true })),
      LIKE_UNLIKE_CLASS_ACTIVITY: (held, action) =>
        changePost(held, action, post => ({
          ...(succeeded(action.value) ? toggleLike(post, action.userData) : post),
          isLoading: false,
        })),
      FETCH_CLASS_ACTIVITY_IMAGES: images('activityImages'),
      FETCH_CLASS_ACTIVITY_IMAGES_BY_ID: images('activityImagesById'),
      FETCH_PHOTO_ALBUM_DETAILS: (held, action) => ({
        ...held,
        photoAlbumLists: withPage(held.photoAlbumLists, action, 'value', action.page, (album, more) =>
          firstOfEach([...album, ...more], ({ ID }) => ID),
        ),
      }),
    },
    stored: held => Object.fromEntries(Object.entries(held).map(([name, list]) => [name, newest(list)])),
    ofChild: true,
  } as Slice<Loose>,

  allClassResources: {
    initial: {},
    on: {
      FIND_ALL_CLASS_RESOURCES: (held, action) => {
        const sections: Loose[] = at(action, 'value.data.findAllClassResources.data') ?? [];
        const { data: allClassResources, ...owner } = withPage(
          { ...held, data: held.allClassResources },
          { ...action, value: sections.filter(({ classResources }) => classResources?.totalCount > 0) },
          'value',
          action.reqParam?.page,
        );
        return { allClassResources, ...owner };
      },
    },
    ofChild: true,
  } as Slice<Loose>,

  fetchAllPortfolios: {
    initial: {},
    on: { FETCH_PORTFOLIOS: pagedResult('getMyDownloadPortfolio', 'reqParam.page') },
    ofChild: true,
  } as Slice<Loose>,
};
