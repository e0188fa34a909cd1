/*
 * Checks the shape of rebuilt posts and when a held list is given back instead of an equal fresh
 * one. The clock is frozen for each test, because that choice depends on the age of the held list.
 */
import { msTransformHomeFeedV2Data, type FeedParts } from './rebuild';

const page = { totalCount: 9, data: [{ id: 5, title: 'Boats', type_string: 'post', likes_count: 2 }] };
const none = { children: {}, goals: {}, interactions: {}, tags: {}, people: {} };
/**
 * The signature changes nothing but the signed addresses, so pages built with 'a' and 'b' tell the
 * same.
 */
const parts = (signature: string, more: object = {}): FeedParts => ({
  ...none,
  areas: { 5: { data: [{ fk_domain: 0, fk_sub_domain: 11 }] } },
  domains: [],
  learningGoals: [{ id: 11, title: 'Listen' }],
  images: {
    5: { data: [2, 1].map(id => ({ id, url: `${id}.jpg`, url_presigned_url: `https://s?${signature}` })) },
  },
  ...more,
});
const rebuilt = (signature: string, held?: object, more?: object) =>
  msTransformHomeFeedV2Data(page, parts(signature, more), held).data.getHomefeedV2;

// The 30 seconds are dropped when times are compared: 09:30 is exactly 30 minutes old and still
// recent, 09:29 is 31 and is not.
beforeEach(() => jest.useFakeTimers({ now: new Date('2024-01-05T10:00:30+08:00') }));
afterEach(() => jest.useRealTimers());

test("a service's post has the shape of the GraphQL backend, whatever look-up failed", () => {
  const { totalCount, data } = rebuilt('a');
  expect(totalCount).toBe(9);
  expect(data[0]).toMatchObject({
    ID: 5,
    type: 'post',
    likesCount: 2,
    child: { data: [] },
    classActivityDevelopmentalAndLearningAreas: {
      data: [{ domain: null, learningGoal: { ID: 11, title: 'Listen' } }],
    },
    classActivityImages: { data: [{ ID: 2, uRL: '2.jpg' }, { ID: 1 }] },
    user: {},
    staff: {},
  });
});

test.each([
  ['05 Jan 2024, 09:30 AM', {}, true],
  ['05 Jan 2024, 09:29 AM', {}, false],
  ['05 Jan 2024, 09:30 AM', { interactions: { 5: { data: [{ fk_user: 7 }] } } }, false],
])('posts held since %s, with changes %j, stay as they are: %s', (lastUpdated, changes, stay) => {
  const held = { data: rebuilt('a').data, lastUpdated };
  // Compared by identity, since equal contents would not show which array came back.
  expect(rebuilt('b', held, changes).data === held.data).toBe(stay);
});
