/*
 * Checks that the GraphQL queries, through ask, and the service routes, through send, show and
 * change the same posts, with a sign-in first because the feed depends on the user's children.
 */
import { testBackend } from '../../testing';

const { send, ask, signIn } = testBackend();
const base = '/class-ops/v1/class-activity';
const feed = `query getHomefeedV2($page: Int, $perPage: Int) {
  getHomefeedV2(schoolId: 1, childIdList: [1], pagination: { page: $page, perPage: $perPage }) {
    totalCount data { ID pinned publishedAt likesCount child { data { ID } } }
  }
}`;

test('both doors show the same feed of one child, pinned posts first, page by page', async () => {
  await signIn();
  const { totalCount, data } = (await ask(feed)).data.getHomefeedV2;
  expect(totalCount).toBe(data.length);
  expect(data.every((post: any) => post.child.data.some(({ ID }: any) => ID === 1))).toBe(true);
  // Pinned becomes 1 and the rest 0 in front of the time, so the texts sorted backwards give
  // pinned posts first and the newest first within each group.
  const order = data.map((post: any) => `${post.pinned ? 1 : 0} ${post.publishedAt}`);
  expect(order).toEqual([...order].sort().reverse());
  expect(data[0].pinned).toBe(true);

  // Pages count from 1: page 2 of 5 holds positions 5 to 9 of the whole list.
  const second = (await send('POST', `${base}/get-home-feed-v2?page=2&perPage=5`, { child_ids: [1] })).body;
  expect(second.totalCount).toBe(totalCount);
  expect(second.data.map(({ id }: any) => id)).toEqual(data.slice(5, 10).map(({ ID }: any) => ID));
});

test('a like goes on and off, for posts about own children only', async () => {
  await signIn();
  const [post] = (await ask(feed)).data.getHomefeedV2.data;
  // Liking does not change the order, so data[0] stays the same post.
  const likes = async () => (await ask(feed)).data.getHomefeedV2.data[0].likesCount;
  await send('PUT', `${base}/like-or-unlike/${post.ID}`);
  expect(await likes()).toBe(post.likesCount + 1);
  await ask(`mutation { likeAndUnlikeClassActivity(IDClassActivity: ${post.ID}) }`);
  expect(await likes()).toBe(post.likesCount);

  await signIn('paused@example.com');
  expect((await send('PUT', `${base}/like-or-unlike/${post.ID}`)).status).toBe(404);
});
