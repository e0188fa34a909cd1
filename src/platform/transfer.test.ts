/*
 * Runs the real blob package over a mocked native module and counts the event listeners that are
 * left once a transfer has ended.
 */
import { transfer } from './transfer';

const mockListeners = new Set<object>();
jest.mock('react-native-blob-util/utils/nativeModule', () => {
  const native = {
    getConstants: () => ({}),
    // The last argument is the package's callback; it is called on a later tick, without an error
    // and with status 200.
    fetchBlob: (...args: any[]) => setTimeout(args.at(-1), 0, null, 'utf8', '', { status: 200 }),
    enableProgressReport: () => {},
    enableUploadProgressReport: () => {},
  };
  return {
    requireNativeModule: () => native,
    getNativeModule: () => native,
    getEventEmitter: () => ({
      addListener() {
        const listener = { remove: () => mockListeners.delete(listener) };
        mockListeners.add(listener);
        return listener;
      },
    }),
  };
});

test('nothing listens for a file that has long been sent', async () => {
  expect(await transfer({ url: 'https://storage/a.jpg', headers: {}, file: '/a.jpg' })).toBe(200);
  expect(mockListeners.size).toBe(0);
});
