/*
 * Serves the feed over HTTP routes with snake_case fields, from the same stores as the GraphQL
 * side. A client first asks for a list of posts, which item keeps flat, and then sends the posts'
 * ids to the lookup routes for children, images, staff and the rest. Posts are fetched through
 * postsFor throughout, so the limit to the caller's own children holds here too. Handlers that
 * show or like posts read the caller from the context, so it must be set before they run.
 */
import { listOf, serviceForm } from '../../core/query';
import { presignedURL } from '../../core/presign';
import type { App, Caller } from '../../core/types';
import { domains, learningGoals, type Post, teachers } from './posts';
import { activityOf, imageOf, like, postsFor } from './records';

const item = (caller: Caller, post: Post) => {
  // Taking the derived values from activityOf keeps both sides alike, for instance in the link,
  // which gains the origin when it starts with a slash.
  const activity = activityOf(caller, post);
  return {
    id: post.ID,
    title: post.title,
    description: post.description,
    interpretation: post.interpretation,
    link: activity.link,
    allow_comment: activity.allowComment,
    type_string: post.type,
    status_string: post.status,
    final_status_string: activity.finalStatus,
    remarks: '',
    published_at: post.publishedAt,
    display_date: post.displayDate,
    pinned: post.pinned,
    active: true,
    created_at: activity.createdAt,
    updated_at: activity.updatedAt,
    likes_count: activity.likesCount,
  };
};

const serviceImage = (origin: string, image: Post['images'][number]) => {
  // These four get their service names by hand below; the remaining fields go through serviceForm.
  const { uRL, urlPresigned, urlEncodedPresignedUrl, formatWithPresignedURL, ...rest } = imageOf(
    origin,
    image,
  );
  return {
    ...serviceForm(rest),
    url: uRL,
    url_presigned_url: urlPresigned,
    url_encoded_presigned_url: urlEncodedPresignedUrl,
    format_with_presigned_url: formatWithPresignedURL,
    status_string: rest.status,
    status_process_string: rest.statusProcess,
  };
};

const staffOf = (origin: string, { fkUser }: Post) => {
  const teacher = teachers.find(({ ID }) => ID === fkUser);
  // For an unknown user the answer has neither user nor staff, instead of empty ones.
  if (!teacher) return {};
  const { ID, displayName, firstname, lastname, imageKey } = teacher;
  return {
    user: {
      id: ID,
      firstname,
      lastname,
      image_key: imageKey,
      image_key_presigned_url: presignedURL(origin, imageKey),
    },
    staff: { fk_user: ID, display_name: displayName },
  };
};

/** What belongs to a page of posts, each kind asked for by the posts' ids. */
const lookups: Record<string, (caller: Caller, post: Post, body: any) => unknown> = {
  'child/get-by-class-activity-ids': ({ data }, { children }) =>
    listOf(children.flatMap(id => (data.children[id] ? serviceForm(data.children[id]) : []))),
  'development-learning-areas/get-by-class-activity-ids': (_, { areas }) =>
    listOf(
      areas.map(({ domain = null, learningGoal = null }) => ({
        fk_domain: domain,
        fk_sub_domain: learningGoal,
      })),
    ),
  'learning-goal/get-by-class-activity-ids': (_, post) =>
    listOf(post.learningGoals.map(id => ({ fk_learning_goal: id, is_vsld: false }))),
  'parent-interactions/get-by-class-activity-ids': (_, { likes }) =>
    listOf(likes.map(fk_user => ({ fk_user, action_string: 'liked' }))),
  'class-activity-tag-relation/get-by-class-activity-ids': (caller, post) =>
    listOf(
      activityOf(caller, post).classActivityTagRelations.data.map(({ classActivityTag }) => ({
        fk_activity_tag: classActivityTag?.ID,
        activity_tag_name: classActivityTag?.name,
      })),
    ),
  'get-class-activity-images-by-class-activity-ids': ({ origin }, { images }, { media_types }) =>
    listOf(
      images
        .filter(({ type }) => !media_types?.length || media_types.includes(type))
        .map(image => serviceImage(origin, image)),
    ),
  'get-user-staff-by-class-activity-ids': ({ origin }, post) => staffOf(origin, post),
};

const base = '/class-ops/v1/class-activity';

export function feedServices(app: App) {
  app.post(`${base}/get-home-feed-v2`, async c => {
    const caller = c.get('caller');
    const { child_ids, data_type, start_date, end_date } = await c.req.json();
    // The query string is spread last and wins over the body. Its values are texts:
    // ?page=2&perPage=5 arrives as '2' and '5'.
    const request = {
      children: child_ids,
      types: data_type,
      from: start_date,
      to: end_date,
      ...c.req.query(),
    };
    const { totalCount, data } = postsFor(caller, request);
    return c.json({ totalCount, data: data.map(post => item(caller, post)) });
  });

  for (const [path, find] of Object.entries(lookups)) {
    app.post(`${base}/${path}`, async c => {
      const caller = c.get('caller');
      const body = await c.req.json();
      // Ids from either feed can be asked for. Should an id be in both, the current post wins, as
      // it is spread last.
      const posts = { ...caller.data.migratedPosts, ...caller.data.posts };
      const found = postsFor(caller, { ID: body.class_activity_ids }, posts).data;
      // Keyed by post id. A post that does not exist or is not about the caller's children is left
      // out without an error.
      return c.json({ data: Object.fromEntries(found.map(post => [post.ID, find(caller, post, body)])) });
    });
  }

  // Answers in the order of the full list, not of the ids asked for. Unknown ids are left out,
  // repeated ones count once, and a missing field gives an empty list.
  const titles = (all: { ID: number }[], ids: number[] = []) =>
    listOf(all.filter(({ ID }) => ids.includes(ID)).map(serviceForm));
  app.post(`${base}/learning-goal/get-by-ids`, async c =>
    c.json(titles(learningGoals, (await c.req.json()).learning_goal_ids)),
  );
  app.post('/class-ops/v1/portfolio/get-domain-by-domain-ids', async c =>
    c.json(titles(domains, (await c.req.json()).domain_ids)),
  );

  app.post(`${base}/find-class-activities`, async c => {
    const caller = c.get('caller');
    const { types, child_ids, tag_ids, class_ids, status, from, to, class_activity_id } = await c.req.json();
    // Takes tags, classes, status and post ids from the body as well, which the home feed route
    // does not.
    const { totalCount, data } = postsFor(caller, {
      types,
      children: child_ids,
      tags: tag_ids,
      classes: class_ids,
      status,
      from,
      to,
      ID: class_activity_id,
      ...c.req.query(),
    });
    return c.json({ totalCount, data: data.map(post => item(caller, post)) });
  });

  // Each call switches, so the same request sent twice takes the like back. A missing post and one
  // about another family's child both give 404.
  app.put(`${base}/like-or-unlike/:id`, c =>
    like(c.get('caller'), c.req.param('id'))
      ? c.json({ value: true })
      : c.json({ message: 'Class activity not found' }, 404),
  );

  app.post(`${base}/get-observation-home-feed-migrated-v2`, async c => {
    const caller = c.get('caller');
    const { activity_types, child_id_list, start_date, end_date } = await c.req.json();
    const request = { types: activity_types, children: child_id_list, from: start_date, to: end_date };
    // The third argument replaces the current posts, so only migrated ones are searched and
    // counted.
    const found = postsFor(caller, { ...request, ...c.req.query() }, caller.data.migratedPosts);
    return c.json({ totalCount: found.totalCount, data: found.data.map(post => item(caller, post)) });
  });

  app.post(`${base}/class-activity-image-migrated/get-by-image-migrated-ids`, async c => {
    const caller = c.get('caller');
    // These are ids of posts, not of images. Every image of a found post is returned with that
    // post's id, so that the flat list can be grouped again.
    const { class_activity_migrated_ids: ID } = await c.req.json();
    const images = postsFor(caller, { ID }, caller.data.migratedPosts).data.flatMap(post =>
      post.images.map(image => ({
        ...serviceImage(caller.origin, image),
        fk_class_activity_migrated: post.ID,
      })),
    );
    return c.json(listOf(images));
  });
}
