/*
 * Pins down which address a photo gets under each pair of media settings, which posts become
 * albums, how service replies are reshaped, and which text follows a download. The fixtures at the
 * top are shared: `photo` sits inside `post`, and the expected addresses are built from `Config`,
 * so they follow the configured hosts.
 */
import { Config } from '../../core/config';
import { installTexts } from '../../i18n/t';
import { en } from '../../i18n/tables/en';
import type { MediaService } from '../home/mediaUrls';
import { activityAlbums, albumImages, eventAlbums } from './albums';
import { tellOfDownload } from '../../kit/documents/useSavedDocuments';
import { msTransformMyDownloadPortfolio, transformFindAllClassResourcesResponse } from './serviceReplies';

const { CLOUD_FRONT_URL: CDN, API_ENDPOINT: API, IMAGE_SERVICE_MS_URL: RESIZER } = Config;

const media = (isServiceMedia: boolean, isImageServiceEnabled: boolean): MediaService => ({
  isServiceMedia,
  isImageServiceEnabled,
});
/**
 * Stands for a presigned address, which is expected back unchanged wherever the full size is
 * wanted.
 */
const full = 'https://s3/a.jpg?X';
const photo = { ID: 1, uRL: '/a.jpg', urlPresigned: full, urlEncodedPresignedUrl: 'https%3A%2F%2Fs3' };
/**
 * `changes` is spread last, so a test can replace a default field, the ID included.
 */
const post = (changes: object) => ({
  ID: 1,
  status: 'published',
  classActivityImages: { totalCount: 1, data: [photo] },
  ...changes,
});

/**
 * Ends in the photo's `urlEncodedPresignedUrl`, whereas the address below ends in its `uRL`.
 */
const resized = `${RESIZER}/resize?key=540x0/https%3A%2F%2Fs3`;
const displayed = `${API}/display/resize/540x0/a.jpg`;

describe('where a photo is fetched from', () => {
  // The columns are the settings, the cover's address and the address inside the open album. The
  // third row is the one where they differ: the cover is looked up by `uRL`, the opened photo by
  // its presigned address.
  test.each([
    [media(true, true), resized, resized],
    [media(true, false), full, full],
    [media(false, true), displayed, full],
    [media(false, false), full, full],
  ])('%j', (service, cover, inAlbum) => {
    const [album] = activityAlbums([post({})], service);
    expect([album.coverImage, album.imageList]).toEqual([cover, [{ address: full, key: photo.uRL }]]);
    const [image] = albumImages([{ ...photo, imagePath: '/a.jpg' }], service, false);
    expect(image).toEqual({ ID: 1, url: inAlbum, source: { address: full, key: '/a.jpg' } });
  });

  // A bare path such as /b.jpg gets a host in front, and which one depends on resizing; a complete
  // address stays as it is in both sizes.
  test.each([
    ['/b.jpg', true, `${API}/display/resize/540x0/b.jpg`, `${CDN}/b.jpg`],
    ['/b.jpg', false, `${CDN}/b.jpg`, `${CDN}/b.jpg`],
    [full, true, full, full],
  ])("an event's photo %s, resized: %s", (eventPhotoPreSignedURL, isResized, shown, source) => {
    const data = [{ ID: 1, eventPhotoPreSignedURL }];
    const events = [{ ID: 1, eventPhotos: { totalCount: 1, data } }];
    const [album] = eventAlbums(events, media(true, isResized));
    expect([album.coverImage, album.imageList[0].address]).toEqual([shown, source]);
    const [image] = albumImages(data, media(true, isResized), true);
    expect([image.url, image.source.address]).toEqual([shown, source]);
  });
});

// Post 1 comes twice and counts once, 2 is a draft, 3 has no photos and 4 has no status, which
// leaves [1].
test('a post is an album once, when it is published and has photos', () => {
  const posts = [
    post({}),
    post({ title: 'again, on the next page' }),
    post({ ID: 2, status: 'draft' }),
    post({ ID: 3, classActivityImages: { totalCount: 0, data: [] } }),
    { ID: 4 },
  ];
  expect(activityAlbums(posts, media(true, true)).map(({ ID }) => ID)).toEqual([1]);
});

test("the service's sections and portfolios take the shape of the GraphQL backend", () => {
  const file = { id: 5, url: 'a%2Fb.pdf', url_presigned_url: 'https://s3/b', published_date: '2026-01-02' };
  const sections = transformFindAllClassResourcesResponse({
    totalCount: 2,
    class_section_and_resources: [
      { section: { id: 1, fk_class: 21, pinned: true }, resources: { totalCount: 1, data: [file] } },
      {},
    ],
  });
  // `toMatchObject` tolerates further fields but not further sections. The empty second entry must
  // still gain an empty list of resources.
  expect(sections).toMatchObject({
    totalCount: 2,
    data: [
      {
        ID: 1,
        fkClass: 21,
        pinned: true,
        classResources: {
          totalCount: 1,
          data: [{ ID: 5, uRL: 'a%2Fb.pdf', preSignedUrl: 'https://s3/b', publishedDate: '2026-01-02' }],
        },
      },
      { classResources: { totalCount: 0, data: [] } },
    ],
  });
  // Even a reply without fields has to give a list that can be shown.
  expect(transformFindAllClassResourcesResponse({})).toEqual({ totalCount: 0, data: [] });

  const terms = [{ id: 7, name: 'term 1', year: 2026 }];
  const data = [
    { id: 1, fk_term: 7, portfolio_url_presigned_url: 'https://s3/p' },
    { id: 2, fk_term: 8 },
  ];
  // Term 7 is found and attached; term 8 is not among the terms, so its portfolio stays with
  // `term` null.
  const portfolios = msTransformMyDownloadPortfolio({ total_count: 2, data }, terms);
  expect(portfolios.data).toMatchObject([
    { ID: 1, portfolioUrlPresigned: 'https://s3/p', term: { name: 'term 1', year: 2026 } },
    { ID: 2, term: null },
  ]);
});

const saved = { success: true as const, path: '/Download/a.pdf' };
const failed = { success: false as const, message: 'no' };
// No results point to permissions, a single failure among three outweighs the two successes, and
// otherwise the count decides between singular and plural.
test.each([
  ['Download failed. Please grant permissions and try again.', []],
  ['The document download has failed. Please try again.', [saved, failed, saved]],
  ['Document have been downloaded to your Phone Downloads Folder.', [saved]],
  ['Documents have been downloaded to your Phone Downloads Folder.', [saved, saved]],
])('%s', (desc, results) => {
  // Installed before the call, since the expected texts are the English ones.
  installTexts(en);
  expect(tellOfDownload(results).desc).toBe(desc);
});
