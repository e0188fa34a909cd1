/*
 * Fetches class activity posts from the service, and reads or switches their likes. A feed or
 * image call runs in steps: askPage gets one page of posts, idsOf takes their ids, look-ups by
 * those ids bring what belongs to the posts, and a transform joins the two. The order is fixed,
 * since each step needs ids from the one before. A failed page request rejects the call, while a
 * failed lookUp only yields an empty value. Nothing is kept here between calls; the two feed
 * functions hand the caller's held list on to their transforms.
 */
import type { ServiceClient } from '../../../core/service';
import { retrieveListOrObject } from '../../../core/utils';
import { instance, MS_PHASE_2B_CLASS_ACTIVITY_ENPOINT, withQuery } from '../endpoints';
import {
  msTransformFindClassActivityImages,
  msTransformGetHomeFeedMigratedV2,
  msTransformHomeFeedV2Data,
  type Page,
} from '../rebuild';
import type { ClassActivityImagesRequest, HomeFeedList, HomeFeedRequest } from '../types';

const { CLASS_ACTIVITY, PORTFOLIO } = MS_PHASE_2B_CLASS_ACTIVITY_ENPOINT;

async function askPage(client: ServiceClient, path: string, body: object): Promise<Page> {
  const reply = await client.post(path, body);
  return { totalCount: reply.data?.totalCount ?? 0, data: retrieveListOrObject(reply) };
}

/** What belongs to the posts of a page. Without an answer the posts stand all the same, only without it. */
const lookUp = (client: ServiceClient, [path, body]: [string, object], asList = false) =>
  client.post(path, body).then(
    reply => retrieveListOrObject(reply, asList),
    () => (asList ? [] : {}),
  );

/**
 * Drops repeats first, then null, undefined and 0, so [3, 3, null, 0, 5] gives [3, 5].
 */
const distinct = (ids: (number | null | undefined)[]) => [...new Set(ids)].filter(id => !!id) as number[];

const idsOf = ({ data }: Page) => distinct(data.map(({ id }) => id));

const period = ({ startDate, endDate }: HomeFeedRequest) => ({
  ...(startDate && { start_date: startDate }),
  ...(endDate && { end_date: endDate }),
});

/**
 * A page or size of 0 counts as missing here: { page: 0, perPage: 50 } gives page 1 with 50 posts.
 */
const paging = ({ page, perPage }: { page?: number; perPage?: number } = {}) => ({
  page: page || 1,
  perPage: perPage || 20,
});

export async function msGetHomeFeedV2(request: HomeFeedRequest, held: HomeFeedList) {
  const query = { ...paging(request), customSort: '-pinned,-published_at' };
  const body = {
    child_ids: request.childIdList ?? [],
    data_type: request.dataTypeList ?? [],
    ...period(request),
  };
  const client = instance();
  const page = await askPage(client, withQuery(CLASS_ACTIVITY.GET_CLASS_ACTIVITY_HOME_FEED_V2, query), body);
  const ids = idsOf(page);
  // An empty page costs no look-ups: without ids this gives the same empty object that a failed
  // look-up gives.
  const find = (endpoint: (ids: number[]) => [string, object]) =>
    ids.length ? lookUp(client, endpoint(ids)) : {};
  const [children, areas, goals, interactions, tags, images, people] = await Promise.all([
    find(CLASS_ACTIVITY.GET_CHILDREN_BY_CLASS_ACTIVITY_IDS),
    find(CLASS_ACTIVITY.GET_CLASS_ACTIVITY_DEVELOPMENTAL_LEARNING_AREA_BY_CLASS_ACTIVITY_IDS),
    find(CLASS_ACTIVITY.GET_LEARNING_GOALS_BY_CLASS_ACTIVITY_IDS),
    find(CLASS_ACTIVITY.GET_PARENT_INTERACTION_BY_CLASS_ACTIVITY_IDS),
    find(CLASS_ACTIVITY.GET_TAG_RELATIONS_BY_CLASS_ACTIVITY_IDS),
    find(all => CLASS_ACTIVITY.GET_CLASS_ACTIVITY_IMAGES_BY_CLASS_ACTIVITY_IDS(all, [], { sort: 'index' })),
    find(CLASS_ACTIVITY.GET_USER_STAFF_BY_CLASS_ACTIVITY_IDS),
  ]);

  // A look-up answers with an object keyed by id whose entries hold lists, so { 7: { data: [a, b]
  // }, 8: {} } flattens to [a, b].
  const entriesOf = (found: any) => Object.values<any>(found).flatMap(entry => entry?.data ?? []);
  const allAreas = entriesOf(areas);
  // An area without fk_domain is looked up under its fk_sub_domain instead. With { fk_domain: 4,
  // fk_sub_domain: 9 } and { fk_sub_domain: 6 } the domain ids are [4, 6], and both 9 and 6 go
  // into goalIds below.
  const domainIds = distinct(allAreas.map(area => area.fk_domain || area.fk_sub_domain));
  const goalIds = distinct([
    ...allAreas.map(area => area.fk_sub_domain),
    ...entriesOf(goals).map(goal => goal.fk_learning_goal),
  ]);
  // This second round has to wait for the first, whose areas and goals supply its ids. Both
  // results are lists, also when there is nothing to ask for or the look-up fails.
  const [domains, learningGoals] = await Promise.all([
    domainIds.length ? lookUp(client, PORTFOLIO.GET_DOMAINS_BY_IDS(domainIds), true) : [],
    goalIds.length ? lookUp(client, CLASS_ACTIVITY.GET_LEARNING_GOALS_BY_IDS(goalIds), true) : [],
  ]);
  const parts = { children, areas, goals, interactions, tags, images, people, domains, learningGoals };
  return msTransformHomeFeedV2Data(page, parts, held);
}

export async function msGetHomeFeedMigratedV2(request: HomeFeedRequest, held: HomeFeedList) {
  const query = paging(request);
  // The activity type is fixed, so the request's dataTypeList has no effect on this call. The
  // centre id is sent as a number, and left out when there is none.
  const body = {
    activity_types: ['varnelle'],
    child_id_list: request.childIdList ?? [],
    ...(request.centreId && { centre_id: Number(request.centreId) }),
    ...period(request),
  };
  const client = instance();
  const page = await askPage(client, withQuery(CLASS_ACTIVITY.GET_HOMEFEED_MIGRATED_V2, query), body);
  const ids = idsOf(page);
  // The values for an empty page match what failed look-ups give, a list for images and an object
  // for people, so the transform gets the same shapes in each case.
  const [images, people] = ids.length
    ? await Promise.all([
        lookUp(client, CLASS_ACTIVITY.GET_CLASS_ACTIVITY_MIGRATED_IMAGES(ids), true),
        lookUp(client, CLASS_ACTIVITY.GET_USER_STAFF_BY_CLASS_ACTIVITY_IDS(ids)),
      ])
    : [[], {}];
  return msTransformGetHomeFeedMigratedV2(page, images, people, held);
}

export async function msFetchClassActivityImages(request: ClassActivityImagesRequest) {
  const { mediaTypes, From, To, classActivityId } = request;
  const query = { ...paging(request.pageParams), sort: '-published_at' };
  // The list filters are sent even when empty, whereas the four below are left out unless they
  // have a value. mediaTypes is used twice: here for the posts, and again in the image look-up for
  // the pictures within them.
  const body = {
    types: request.types ?? [],
    child_ids: request.idChildren ?? [],
    tag_ids: request.idTags ?? [],
    class_ids: request.idClasses ?? [],
    status: request.status ?? [],
    ...(mediaTypes && { media_types: mediaTypes }),
    ...(From && { from: From }),
    ...(classActivityId && { class_activity_id: classActivityId }),
    ...(To && { to: To }),
  };
  const client = instance();
  const page = await askPage(client, withQuery(CLASS_ACTIVITY.FIND_CLASS_ACTIVITIES, query), body);
  const ids = idsOf(page);
  // Without its pictures a post would be no album: a failure here is one of the whole page.
  const images = ids.length
    ? retrieveListOrObject(
        await client.post(...CLASS_ACTIVITY.GET_CLASS_ACTIVITY_IMAGES_BY_CLASS_ACTIVITY_IDS(ids, mediaTypes)),
      )
    : {};
  return msTransformFindClassActivityImages(page, images);
}

/** The users who like a post. */
export async function msFindLikes(id: number): Promise<number[]> {
  const reply = await instance().post(...CLASS_ACTIVITY.GET_PARENT_INTERACTION_BY_CLASS_ACTIVITY_IDS([id]));
  // The answer is keyed by post id. A post without an entry gives an empty list, while a failed
  // request rejects, so the caller can tell "no likes" from "not known".
  const likes: { data?: { fk_user: number }[] } | undefined = retrieveListOrObject(reply)[id];
  return (likes?.data ?? []).map(({ fk_user }) => fk_user);
}

/** Resolves once the service took it. */
export async function msLikeOrUnlikeClassActivity(id: number) {
  // The call carries no wanted state, only the id, and the reply's body isn't read. A refusal
  // shows as a rejection.
  await instance().put(CLASS_ACTIVITY.LIKE_OR_UNLIKE_CLASS_ACTIVITY(id));
  return true;
}
