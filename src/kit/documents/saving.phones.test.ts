import { Platform, Share } from 'react-native';
import { saveDocuments } from './useSavedDocuments';

const mockFiles = new Set<string>();
let mockStatus = 200;
jest.mock('react-native-blob-util', () => ({
  __esModule: true,
  default: {
    config: (options: any) => ({
      fetch: async () => ({
        respInfo: { status: mockStatus },
        path: () => options.addAndroidDownloads?.path ?? '/cache/1',
      }),
    }),
    fs: {
      dirs: { LegacyDownloadDir: '/Download', DocumentDir: '/app/Documents' },
      exists: async (path: string) => mockFiles.has(path),
      cp: async (_: string, to: string) => void mockFiles.add(to),
      unlink: async (path: string) => void mockFiles.delete(path),
    },
  },
}));
jest.mock('../../platform/permissions', () => ({ askPermission: async () => 'granted' }));

const isIPhone = Platform.OS === 'ios';
const urls = ['https://s3/Fees May.pdf', 'https://s3/June%231.pdf'];
const share = jest.spyOn(Share, 'share');
const answer = (...actions: string[]) =>
  actions.forEach(action => share.mockResolvedValueOnce({ action } as never));

beforeEach(() => {
  share.mockReset();
  mockStatus = 200;
});

test('an iPhone’s owner chooses a place for each document; others find them among the downloads', async () => {
  answer('sharedAction', 'sharedAction');
  expect(await saveDocuments(urls)).toMatchObject({ toastMode: 'success' });
  expect(share.mock.calls.map(([{ url }]: any) => url)).toEqual(
    isIPhone ? ['file:///app/Documents/Fees%20May.pdf', 'file:///app/Documents/June%231.pdf'] : [],
  );
});

test('nothing is called saved when the first was given no place', async () => {
  answer('dismissedAction');
  expect(await saveDocuments(urls)).toEqual(
    isIPhone ? undefined : expect.objectContaining({ toastMode: 'success' }),
  );
  expect(share).toHaveBeenCalledTimes(isIPhone ? 1 : 0);
});

if (isIPhone)
  test('an error page is no document', async () => {
    mockStatus = 403;
    expect(await saveDocuments(urls)).toMatchObject({ toastMode: 'alert' });
    expect(share).not.toHaveBeenCalled();
  });
