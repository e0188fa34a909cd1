/*
 * Runs `saveDocuments` from start to end against a fake phone, with the expectations split by
 * platform: an iPhone offers each document through its share sheet, other phones keep it and get a
 * message. `phone` holds the files and the network's answer, `mockOffered` the addresses that were
 * shared, and both are reset before each test.
 */
import { Platform } from 'react-native';
import { phone } from '../../platform/fakePhoneFiles';
import { saveDocuments } from './useSavedDocuments';

jest.mock('react-native-blob-util', () => jest.requireActual('../../platform/fakePhoneFiles'));
jest.mock('../../platform/permissions', () => ({ askPermission: async () => 'granted' }));

/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outer variables only if
 * their names begin with "mock".
 */
const mockOffered: string[] = [];
jest.mock('expo-sharing', () => ({
  // Its answer says nothing, and may come while the sheet still stands.
  shareAsync: async (address: string) => void mockOffered.push(address),
}));

const isIPhone = Platform.OS === 'ios';
/**
 * A space and an encoded "#" show that names survive the way to the storage and back into an
 * address.
 */
const urls = ['https://s3/Fees May.pdf', 'https://s3/June%231.pdf'];

beforeEach(() => {
  jest.useFakeTimers();
  phone.files.clear();
  phone.network = 200;
  mockOffered.length = 0;
});
afterEach(() => jest.useRealTimers());

test('an iPhone’s owner says what becomes of each document; others find them among the downloads', async () => {
  // Not awaited at once: the clock is a fake one, so waits inside the save end only when it is
  // moved on.
  const saving = saveDocuments(urls);
  await jest.advanceTimersByTimeAsync(1000);
  const told = await saving;
  // Undefined means that nothing is to be said, as the owner has just dealt with the documents.
  expect(told).toEqual(isIPhone ? undefined : expect.objectContaining({ toastMode: 'success' }));
  const names = mockOffered.map(address => address.split('/').pop());
  expect(names).toEqual(isIPhone ? ['Fees%20May.pdf', 'June%231.pdf'] : []);
  // Another app may still be chosen for it; after that it is nobody's.
  expect(phone.files.size).toBe(2);
  // An hour later the iPhone's copies are gone, while the downloads of other phones stay.
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(phone.files.size).toBe(isIPhone ? 0 : 2);
});

// A 403 still has a body; it must be neither offered nor left behind as a file.
test('an error page is no document', async () => {
  phone.network = 403;
  expect(await saveDocuments(urls)).toMatchObject({ toastMode: 'alert' });
  expect([mockOffered, phone.files.size]).toEqual([[], 0]);
});
