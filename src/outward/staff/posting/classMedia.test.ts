/*
 * Checks which sign, caption and press a media tile gets, which address it is shown from, and how
 * many more videos fit. The first two run as tables whose last column is the expected result.
 */
import { Config } from '../../../core/config';
import { backgroundMediaUrl, tileOf, videoPlaces } from './classMedia';

/**
 * The sizes are in bytes, and the limit includes its edge: a video of exactly 100 MB still gets
 * the play sign, and one byte more makes it too large.
 */
const MB = 1024 * 1024;
const photo = { type: 'image/jpeg' };
const video = { mime: 'video/mp4' };

// `toEqual` passes over undefined fields, so a row names just those that are set.
test.each([
  ['success', { ...photo, isS3: true }, {}],
  ['success', video, { overlay: 'play' }],
  ['failed', { ...photo, isS3: true }, { overlay: 'reupload', caption: 'failed', isRepeatable: true }],
  ['failed', photo, {}],
  ['failed', { ...photo, size: 101 * MB }, { overlay: 'reupload' }],
  ['failed', { ...video, size: 100 * MB }, { overlay: 'play' }],
  [
    'failed',
    { ...video, size: 100 * MB + 1 },
    { overlay: 'reupload', caption: 'fileSizeExceeded', isRepeatable: true, isDimmed: true },
  ],
] as const)('a tile: %s %j', (status, item, tile) => expect(tileOf(item, status)).toEqual(tile));

/**
 * With this on, a relative address goes through the resizing path, while a full one stays as it
 * is.
 */
const service = { isImageServiceEnabled: true, apiEndpoint: 'https://api.example' };
test.each([
  [{ ...photo, path: '/a.jpg' }, {}, '/a.jpg'],
  [{ ...photo, isS3: true, url: '/a.jpg' }, {}, `${Config.CLOUD_FRONT_URL}/a.jpg`],
  [{ ...photo, isS3: true, url: 'a.jpg' }, service, 'https://api.example/display/resize/540x0/a.jpg'],
  [{ ...photo, isS3: true, url: 'https://b.example/a.jpg' }, service, 'https://b.example/a.jpg'],
  [{ ...video, isS3: true }, service, `${Config.CLOUD_FRONT_URL}/Assets/default_broken_image.png`],
])('shows %j with %j from %s', (item, configs, address) =>
  expect(backgroundMediaUrl(item, configs)).toBe(address),
);

// Nine of the ten places are taken, and the last two entries take none. Eleven videos give 0 and
// not -1.
test('room for ten videos, whatever else there is', () => {
  expect(videoPlaces([...Array(9).fill(video), { type: 'video/quicktime' }, photo])).toBe(1);
  expect(videoPlaces(Array(11).fill(video))).toBe(0);
});
