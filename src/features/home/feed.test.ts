/*
 * Follows the feed from filter to card: which request a filter becomes, when the former system is
 * asked as well, how both lists are merged, which address a picture gets and what a card makes of
 * a post. The modules run unmocked, so the expected addresses also depend on the configuration
 * that tests run with. Each test builds its own posts, and no state is handed from one to the
 * next.
 */
import { transformActivityData } from './cardData';
import { asksForMigrated, defaultFilter, feedRequestFor, getActiveFilterCount } from './feedRequest';
import { getMediaSourceUrl, getTransformedMediaUrl } from './mediaUrls';
import { mergeHomeFeedData } from './mergeHomeFeedData';
import type { ClassActivity } from './types';

/**
 * The day is put behind a fixed 0, so it must be a single digit from 1 to 9. Fields in `more` are
 * spread last and win over the defaults.
 */
const post = (ID: number, day: number, more: Partial<ClassActivity> = {}): ClassActivity => ({
  ID,
  publishedAt: `2024-01-0${day} 10:00:00`,
  ...more,
});
/**
 * Reduces a merged list to its IDs, so one comparison checks order, repeats and omissions
 * together.
 */
const idsOf = (held: object) => mergeHomeFeedData(held).data?.map(({ ID }) => ID);

test('pinned posts come first, then the newest, and a repeated one once', () => {
  // Post 4 is here twice, pinned on day 1 and unpinned on day 5. Sorting gives 4 (pinned), 4, 2
  // (day 3), 3 (day 2), 1, 2 (day 1), and the first of each ID stays: 4, 2, 3, 1.
  const data = [post(1, 1), post(2, 3), post(3, 2), post(4, 1, { pinned: true }), post(4, 5), post(2, 1)];
  expect(idsOf({ homeFeedsV2: { data } })).toEqual([4, 2, 3, 1]);
});

test('posts of the former system count only when asked for with the same child and filter', () => {
  // The owner is compared as JSON text, so two separate objects with equal fields in equal order
  // count as the same question.
  const list = (ID: number, owner: object) => ({ data: [post(ID, 1)], owner });
  const migratedHomeFeedsV2 = list(9, { child: 1, startDate: '2024-01-01' });
  const homeFeedsV2 = list(1, { child: 1, startDate: '2024-01-01' });
  // Both posts have the same time, and the sort is stable, so the one from the main feed stays in
  // front.
  expect(idsOf({ homeFeedsV2, migratedHomeFeedsV2 })).toEqual([1, 9]);
  // The child is the same but the start date is missing on one side, which is enough to drop post
  // 9.
  expect(idsOf({ homeFeedsV2: list(1, { child: 1 }), migratedHomeFeedsV2 })).toEqual([1]);
});

test('a filter becomes what the backend knows', () => {
  const child = { ID: 1, currentClass: { class: { ID: 21 } } };
  const asked = (changes: object) => feedRequestFor({ child }, { ...defaultFilter, ...changes });
  // 'soon' cannot be read as a date, so the expected request has no endDate, while the readable
  // start date is rewritten year first. The one picked type gives way to the three codes it stands
  // for.
  expect(asked({ activityType: ['record_of_learning'], fromDate: '01 Feb 2024', toDate: 'soon' })).toEqual({
    childIdList: [1],
    classIdList: [21],
    dataTypeList: ['varnelle', 'child_at_work', 'child_work_sample'],
    startDate: '2024-02-01',
    perPage: 5,
  });
  expect(asked({ activityType: [] })?.dataTypeList).toHaveLength(8);
  // This child has no currentClass, and without a class ID there is no request at all.
  expect(feedRequestFor({ child: { ID: 1 } }, defaultFilter)).toBeUndefined();
  // Three default types and one date make 4; the default filter alone counts 3.
  expect(getActiveFilterCount({ ...defaultFilter, toDate: '01 Feb 2024' })).toBe(4);
});

// The first row meets all three conditions. Each later row breaks a single one: no date, no
// varnelle among the types, or a school whose brand has no migrated records.
test.each([
  [2, ['varnelle'], '2024-02-01', true],
  [2, ['varnelle'], undefined, false],
  [2, ['album'], '2024-02-01', false],
  [1, ['varnelle'], '2024-02-01', false],
])('school %i, types %j from %s: former observations %s', (schoolId, dataTypeList, startDate, expected) => {
  const request = { schoolId, dataTypeList, startDate, childIdList: [1], classIdList: [21] };
  expect(asksForMigrated(request)).toBe(expected);
});

describe('the address of a', () => {
  const signed = 'https://store.example/a.jpg?sign';
  const cdn = 'http://localhost:4000/media';
  const display = 'http://localhost:4000/api/display/resize/540x0';
  const image = (urlPresigned: string, more = {}) => ({ ID: 1, urlPresigned, ...more });
  // The capital V makes sure that the type is matched whatever its case.
  const video = { type: 'Video/mp4' };
  const formats = JSON.stringify({ data: [{ url: 'b.mp4' }], thumbnail: 'b.jpg' });

  // Resized or not, by the service of its own or not; then the address shown and its thumbnail.
  test.each([
    ['signed photo', image(signed), true, false, signed, signed],
    ['stored photo, resized', image('/a.jpg'), true, false, `${display}/a.jpg`, `${display}/a.jpg`],
    ['stored photo', image('/a.jpg'), false, false, `${cdn}/a.jpg`, `${cdn}/a.jpg`],
    [
      'photo of the resizing service',
      image(signed, { urlEncodedPresignedUrl: 'https%3A' }),
      true,
      true,
      signed,
      'http://localhost:4000/image-service/resize?key=540x0/https%3A',
    ],
    ['photo while that service is off', image('a.jpg'), false, true, `${cdn}/a.jpg`, 'a.jpg'],
    [
      'video',
      image('a.mp4', { ...video, formatWithPresignedURL: formats }),
      true,
      true,
      `${cdn}/b.mp4`,
      `${display}/b.jpg`,
    ],
    [
      'raw video',
      image('a.mp4', { ...video, formatWithPresignedURL: '{"data":[{}]}' }),
      true,
      false,
      `${cdn}/a.mp4`,
      `${display}/Assets/default_broken_image.png`,
    ],
  ])('%s', (_, media, isImageServiceEnabled, isServiceMedia, url, thumbnail) => {
    const service = { isImageServiceEnabled, isServiceMedia };
    // A video is asked for from the CDN only, so b.mp4 gets the media address even where pictures
    // are resized.
    expect(getTransformedMediaUrl(service, media, 'url')).toBe(url);
    // The raw video has neither a url in its formats nor a thumbnail: it plays from its own key,
    // a.mp4, and the broken picture stands in for the thumbnail.
    expect(getTransformedMediaUrl(service, media, 'thumbnail')).toBe(thumbnail);
  });

  test('source is never resized', () => {
    expect(getMediaSourceUrl(image('a.jpg'))).toBe(`${cdn}/a.jpg`);
    expect(getMediaSourceUrl(image(signed))).toBe(signed);
  });
});

test('a card leaves out pictures that failed, and knows whose like it is', () => {
  const images = [
    { ID: 1, urlPresigned: 'a.jpg', statusProcess: 'fail' },
    { ID: 2, urlPresigned: 'b.jpg' },
  ];
  // The staff record is empty, so the creator's name has to come from the user.
  const activity = post(1, 1, {
    displayDate: '2026-12-24T09:00:00.000Z',
    staff: {},
    user: { firstname: 'Arun', lastname: 'Pillai' },
    classActivityImages: { data: images },
    classActivityParentInteractions: { data: [{ fkUser: 7, action: 'liked' }] },
  });
  const service = { isImageServiceEnabled: false, isServiceMedia: false };
  const card = transformActivityData(activity, 7, service);
  expect(card).toMatchObject({
    creator: { name: 'Arun Pillai' },
    isSelfLike: true,
    dateOfActivity: '24 Dec 2026',
  });
  // With both flags off, the key b.jpg is only put behind the CDN address, without a resizing
  // path.
  expect(card.imageArray.map(({ url }) => url)).toEqual(['http://localhost:4000/media/b.jpg']);
  expect(transformActivityData(activity, 8, service).isSelfLike).toBe(false);
});
