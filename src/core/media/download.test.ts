import { Alert } from 'react-native';
import { saveImageToDevice, savePhotos } from './download';

const mockFiles = new Map<string, string>();
const mockServer: { status: number; requested: any } = { status: 200, requested: null };

// A phone's files and network, as far as a download needs them.
jest.mock('react-native-blob-util', () => ({
  __esModule: true,
  default: {
    config: (options: any) => ({
      fetch: async () => {
        mockServer.requested = options;
        const path = options.addAndroidDownloads?.path ?? '/cache/1';
        mockFiles.set(path, `body of status ${mockServer.status}`);
        return { respInfo: { status: mockServer.status }, path: () => path };
      },
    }),
    fs: {
      dirs: { LegacyDownloadDir: '/Download', CacheDir: '/cache' },
      writeFile: async (path: string, body: string) => void mockFiles.set(path, body),
      exists: async (path: string) => mockFiles.has(path),
      cp: async (from: string, to: string) => void mockFiles.set(to, mockFiles.get(from)!),
      unlink: async (path: string) => void mockFiles.delete(path),
      scanFile: async () => {},
    },
  },
}));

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

beforeEach(() => {
  mockFiles.clear();
  alert.mockClear();
  mockServer.status = 200;
  mockRelease = '13';
  mockPermission = 'granted';
});

test('saves a photo under its safe name and says so once it is there', async () => {
  expect(await saveImageToDevice(PHOTO)).toBe(true);
  expect([...mockFiles]).toEqual([['/Download/class_12_a.jpg', 'body of status 200']]);
  expect(alert).toHaveBeenCalledWith('Success', 'Image downloaded.');
});

test('an expired address leaves no file and no success', async () => {
  mockServer.status = 403;
  expect(await saveImageToDevice(PHOTO)).toBe(false);
  expect(mockFiles.size).toBe(0);
  expect(alert.mock.calls).toEqual([['Error', 'Image not downloaded.']]);
});

test('photos that an older phone saves in the same second keep names of their own', async () => {
  mockRelease = '8.1.0';
  expect(await Promise.all([1, 2, 3].map(() => saveImageToDevice(PHOTO, false)))).toEqual([true, true, true]);
  expect(mockFiles.size).toBe(3);
  expect(alert).not.toHaveBeenCalled();
  expect([...mockFiles.keys()][0]).toMatch(
    /^\/Download\/image_\w{3} \w{3} \d\d \d{4} \d\d_\d\d_\d\d GMT[+-]\d{4}( \(\d\))?\.jpg$/,
  );
});

test('a picture that has no address is saved under its kind and a number', async () => {
  expect(await saveImageToDevice('data:image/png;base64,QR==')).toBe(true);
  expect([...mockFiles]).toEqual([[expect.stringMatching(/^\/Download\/image_\d+\.png$/), 'QR==']]);
});

test('photos of several albums whose names are alike are all kept', async () => {
  const photos = ['a', 'b', 'c'].map(album => `https://s3/${album}/1.jpg`);
  expect(await savePhotos(photos)).toBe('saved');
  expect([...mockFiles.keys()]).toEqual(['/Download/1.jpg', '/Download/1 (1).jpg', '/Download/1 (2).jpg']);
  expect(await savePhotos(['https://s3/d/1.jpg'])).toBe('saved');
  expect(mockFiles.size).toBe(4);
  expect(alert).not.toHaveBeenCalled();
});

test('photos that could not be saved are told of once; so is a refusal', async () => {
  mockServer.status = 403;
  expect(await savePhotos([PHOTO, PHOTO])).toBe('failed');
  expect(await savePhotos([])).toBe('failed');
  mockRelease = '12';
  mockPermission = 'denied';
  expect(await savePhotos([PHOTO, PHOTO])).toBe('refused');
  expect(await savePhotos([PHOTO], false)).toBe('refused');
  const failure = ['Error', 'Image not downloaded.'];
  expect(alert.mock.calls).toEqual([failure, failure, ['Storage Permission not granted', undefined]]);
});
