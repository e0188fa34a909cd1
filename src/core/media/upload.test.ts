import { putFile } from '../../platform/upload';
import { isUploaded, s3FileUploadBlob } from './upload';

jest.mock('../../platform/upload', () => ({ putFile: jest.fn() }));

test.each<[string, () => Promise<number>, boolean]>([
  ['is stored', async () => 200, true],
  ['is refused by the storage', async () => 403, false],
  ['breaks off', async () => Promise.reject(new Error('Failed to fetch')), false],
  ['never ends', () => new Promise(() => {}), false],
])('a file that %s', async (_, sending, isStored) => {
  jest.useFakeTimers();
  jest.mocked(putFile).mockImplementation(sending);
  const reply = s3FileUploadBlob('https://storage/a.jpg', 'file:///a.jpg', 'image/jpeg');
  await jest.advanceTimersByTimeAsync(90_000);
  expect(isUploaded(await reply)).toBe(isStored);
  jest.useRealTimers();
});
