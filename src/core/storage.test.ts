import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { log } from './log';
import * as storage from './storage';

jest.mock('./log', () => ({ log: jest.fn() }));

const device = AsyncStorage as jest.Mocked<typeof AsyncStorage>;
const dump = async () => Object.fromEntries(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()));
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
const credentials = { userMail: 'mei@example.com', userPass: 'pass wörd' };

beforeEach(async () => {
  await storage.clearAll();
  await AsyncStorage.clear();
  jest.mocked(log).mockClear();
});

test('values come back as they were stored, secrets from the secure store alone', async () => {
  expect(await storage.getSchoolId()).toBe(false);
  expect(await storage.getAuthToken()).toBeNull();
  await storage.setSchoolId(1);
  await storage.setAuthToken('12345');
  await storage.setAuthEPToken('portal');
  await storage.setLogCred(credentials);
  expect(await storage.getSchoolId()).toBe(1);
  expect(await storage.retrieveAsyncStorage('schoolId')).toBe('1');
  expect(await storage.retrieveAsyncStorage('authToken')).toBe('12345');
  expect(await storage.getLogCred()).toEqual(credentials);
  expect(await dump()).toEqual({ schoolId: '1' });
});

test('a value that should not be stored is stored and reported', async () => {
  await storage.setCurrentChildId(0);
  expect(await storage.getCurrentChildId()).toBe(0);
  expect(log).toHaveBeenCalledWith('currentChild value is 0', {}, 'error');
});

test('operations on one key keep their order, however long the store takes', async () => {
  device.setItem.mockImplementationOnce(() =>
    pause(20).then(() => AsyncStorage.setItem('userData', '"old"')),
  );
  void storage.setUserData({ ID: 1 });
  const read = storage.getUserData();
  void storage.setUserData({ ID: 2 });
  expect(await read).toBe('old');
  expect(await storage.getUserData()).toEqual({ ID: 2 });
});

describe('sign-out', () => {
  test('clears everything but the marks of the device', async () => {
    await storage.setOmnigateReminder({ userID: 7 });
    await AsyncStorage.setItem('persisted copy', 'x');
    await storage.setAuthToken('token');
    await storage.clearAll();
    expect(await storage.getAuthToken()).toBeNull();
    expect(await dump()).toEqual({ onboardingStatus: 'false', omnigateReminder: '{"userID":7}' });
  });

  test('outlasts a write that was still under way, and keeps one that follows', async () => {
    const write = SecureStore.setItemAsync;
    jest.spyOn(SecureStore, 'setItemAsync').mockImplementationOnce(async (...a) => {
      await pause(20);
      return write(...a);
    });
    void storage.setAuthToken('late');
    void storage.clearAll();
    expect(await storage.getAuthToken()).toBeNull();
    void storage.clearAll();
    void storage.setAuthToken('next parent');
    expect(await storage.getAuthToken()).toBe('next parent');
  });

  test('forgets the secrets whatever else fails', async () => {
    await storage.setAuthToken('token');
    await storage.setLogCred(credentials);
    await AsyncStorage.setItem('authToken', 'left in the clear');
    device.getAllKeys.mockRejectedValueOnce(new Error('disk'));
    jest.spyOn(SecureStore, 'deleteItemAsync').mockRejectedValueOnce(new Error('keychain'));
    await storage.clearAll();
    expect(await storage.getLogCred()).toBe(false);
    expect(await dump()).not.toHaveProperty('authToken');
    expect(jest.mocked(log).mock.calls.map(([message]) => message)).toEqual(['keychain', 'disk']);
  });
});

test.each([
  ['authToken', 'old token', 'old token'],
  ['userCred', JSON.stringify({ userMail: 'mei@example.com', userPass: 'cGFzcyB3w7ZyZA==' }), credentials],
  ['userCred', '{"userMail":"a","userPass":"%%%"}', false],
  ['authEPToken', 'no JSON', false],
])('%s moves out of device storage, where an earlier version left it', async (key, left, value) => {
  await AsyncStorage.setItem(key, left);
  expect(await storage.getItem(key)).toEqual(value);
  expect(await dump()).toEqual({});
  expect(await storage.getItem(key)).toEqual(value);
});

test.each([
  ['after the app was deleted', {}, null],
  ['after a restart', { schoolId: '1' }, 'token'],
])('on iOS the keychain still has a token: %s', async (_, kept, token) => {
  await AsyncStorage.multiSet(Object.entries(kept));
  await jest.isolateModulesAsync(async () => {
    const values: Record<string, string> = { authToken: 'token' };
    jest.doMock('../platform/deviceStorage', () => ({ deviceStorage: device }));
    jest.doMock('../platform/secureStore', () => ({
      secretsOutliveApp: true,
      secureStore: {
        getItem: async (key: string) => values[key] ?? null,
        removeItem: async (key: string) => void delete values[key],
      },
    }));
    expect(await (await import('./storage')).getAuthToken()).toBe(token);
  });
});
