/*
 * Runs the saving of photos against an in-memory phone whose network, Android release and
 * permission answer each test sets. The tests compare the files left on the phone, the result and
 * the alerts, since a failure must leave no file and be told once.
 */
import { Alert, Platform } from 'react-native';
import { phone } from '../../platform/fakePhoneFiles';
import { saveImageToDevice, savePhotos } from './download';

jest.mock('react-native-blob-util', () => jest.requireActual('../../platform/fakePhoneFiles'));

/**
 * Jest lets a mock factory use outer variables only if their names start with "mock". They are
 * read at each call, so a test can change them midway.
 */
let mockRelease = '13';
jest.mock('../../platform/device', () => ({
  getBrand: () => 'Samsung',
  isAndroid13OrLater: () => Number(mockRelease) >= 13,
  isAndroidBelow13: () => Number(mockRelease) < 13,
}));

let mockPermission = 'granted';
jest.mock('../../platform/permissions', () => ({ askPermission: async () => mockPermission }));

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const PHOTO = 'https://s3/class%2F12%2Fa.jpg?X-Amz-Date=1';
const paths = () => [...phone.files.keys()];

const use = (release: string, version: number) => {
  mockRelease = release;
  // The release and the API level are read from different places and must agree. Without
  // configurable, the next call could not redefine the property.
  Object.defineProperty(Platform, 'Version', { value: version, configurable: true });
};

beforeEach(() => {
  phone.files.clear();
  phone.network = 200;
  alert.mockClear();
  mockPermission = 'granted';
  use('13', 33);
});

test('saves a photo under its safe name and says so once it is there', async () => {
  expect(await saveImageToDevice(PHOTO)).toBe(true);
  expect([...phone.files]).toEqual([['/Download/class_12_a.jpg', 'body of status 200']]);
  expect(alert).toHaveBeenCalledWith('Success', 'Image downloaded.');
});

test.each([403, 'lost', 'silent', 'portal'] as const)(
  'a network that answers %s leaves no file and no success',
  async network => {
    jest.useFakeTimers();
    phone.network = network;
    const saving = saveImageToDevice(PHOTO);
    // The fake clock has to run before the result is awaited, or a network that stays silent would
    // keep the test waiting.
    await jest.advanceTimersByTimeAsync(60_000);
    expect(await saving).toBe(false);
    expect(paths()).toEqual([]);
    expect(alert.mock.calls).toEqual([['Error', 'Image not downloaded.']]);
    jest.useRealTimers();
  },
);

// The network would answer 200 here, so the failure comes from the address alone.
test('a photo without an address is missing; the app goes on', async () => {
  expect(await saveImageToDevice('')).toBe(false);
  expect(await saveImageToDevice('/Assets/a.jpg')).toBe(false);
});

test('photos that an older phone saves in the same second keep names of their own', async () => {
  use('8.1.0', 27);
  expect(await Promise.all([1, 2, 3].map(() => saveImageToDevice(PHOTO, false)))).toEqual([true, true, true]);
  // All three start together and share one name made from the time, so three paths prove that none
  // overwrote another.
  expect(paths()).toHaveLength(3);
  expect(paths()[0]).toMatch(/^\/Download\/image_\w{3} \w{3} \d\d \d{4} \d\d_\d\d_\d\d GMT[+-]\d{4}\.jpg$/);
});

test('a picture that has no address is saved under its kind', async () => {
  expect(await saveImageToDevice('data:image/png;base64,QR==')).toBe(true);
  expect([...phone.files]).toEqual([['/Download/image.png', 'QR==']]);
});

test('photos of several albums whose names are alike are all kept', async () => {
  // The album is only in the path, so every file would be called 1.jpg. The numbering has to hold
  // within one call and, with the fourth photo, across calls.
  const photos = ['a', 'b', 'c'].map(album => `https://s3/${album}/1.jpg`);
  expect(await savePhotos(photos)).toEqual([]);
  expect(await savePhotos(['https://s3/d/1.jpg'])).toEqual([]);
  expect(paths()).toEqual(['', ' (1)', ' (2)', ' (3)'].map(number => `/Download/1${number}.jpg`));
  expect(alert).not.toHaveBeenCalled();
});

test('photos that could not be saved are told of once; so is a refusal', async () => {
  phone.network = 403;
  expect(await savePhotos([PHOTO, PHOTO])).toEqual([PHOTO, PHOTO]);
  // An empty list has nothing missing, yet it raises the failure alert, the second of those
  // expected below.
  expect(await savePhotos([])).toEqual([]);
  // Below release 13 the permission is asked for before any transfer, so the refusal returns all
  // addresses with one alert, or none when the caller passes false.
  use('12', 31);
  mockPermission = 'denied';
  expect(await savePhotos([PHOTO, PHOTO])).toEqual([PHOTO, PHOTO]);
  expect(await savePhotos([PHOTO], false)).toEqual([PHOTO]);
  const failure = ['Error', 'Image not downloaded.'];
  expect(alert.mock.calls).toEqual([failure, failure, ['Storage Permission not granted', undefined]]);
});
