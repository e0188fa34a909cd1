/*
 * Checks the storage module over its two stores, the device storage for plain values and the
 * secure store for secrets. The first tests use the module as imported and look past it into the
 * stores. The later ones load a new copy of the module for each start of the app, since it holds
 * state in memory that a restart would lose; the fake stores live on between the copies. Much of
 * it concerns sign-out: what must go, what may stay, and what happens when a store refuses.
 */
import { deviceStorage } from '../platform/deviceStorage';
import { secureStore } from '../platform/secureStore';
import { log } from './log';
import * as storage from './storage';

jest.mock('./log', () => ({ log: jest.fn() }));

/**
 * Reads the raw texts past `storage`, so that a secret written to the wrong store shows up.
 */
async function dump() {
  const keys = await deviceStorage.getAllKeys();
  return Object.fromEntries(
    await Promise.all(keys.map(async key => [key, await deviceStorage.getItem(key)])),
  );
}
/** Lets the next write of a store take its time. */
function delayWrite(store: typeof deviceStorage | typeof secureStore) {
  // Only the next write waits. One that follows goes straight through and would overtake it if
  // `storage` did not keep the order.
  const write = store.setItem;
  jest
    .spyOn(store, 'setItem')
    .mockImplementationOnce((key, value) => pause(20).then(() => write(key, value)));
}
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
const credentials = { userMail: 'mei@example.com', userPass: 'pass wörd' };

beforeEach(async () => {
  // `clearAll` comes first because it also resets what the module remembers. It leaves the marks
  // of the device, which the next line removes, and the log is cleared last so that the clean-up's
  // own reports do not count.
  await storage.clearAll();
  await deviceStorage.multiRemove(await deviceStorage.getAllKeys());
  jest.mocked(log).mockClear();
});

test('values come back as they were stored, secrets from the secure store alone', async () => {
  // A value never stored reads as false, a missing token as null.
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

test('the token is decrypted once, and again after the phone had refused it', async () => {
  const decrypt = jest.spyOn(secureStore, 'getItem');
  // The null is not remembered, so the next read asks the store again. The three reads that follow
  // at once share one answer, which makes two calls in all.
  decrypt.mockClear().mockResolvedValueOnce(null).mockResolvedValueOnce('token');
  expect(await storage.getAuthToken()).toBeNull();
  const reads = Array.from({ length: 3 }, storage.getAuthToken);
  expect(await Promise.all(reads)).toEqual(['token', 'token', 'token']);
  expect(decrypt).toHaveBeenCalledTimes(2);
  decrypt.mockRestore();
});

test('a value that should not be stored is stored and reported', async () => {
  await storage.setCurrentChildId(0);
  // Zero comes back as a number and not as false, the answer for a missing value.
  expect(await storage.getCurrentChildId()).toBe(0);
  expect(log).toHaveBeenCalledWith('currentChild value is 0', {}, 'error');
});

test('operations on one key keep their order, however long the store takes', async () => {
  delayWrite(deviceStorage);
  // None of the three is awaited before the next is called. The read has to see the first write,
  // though that takes 20 ms, and not the second.
  void storage.setUserData({ ID: 1 });
  const read = storage.getUserData();
  void storage.setUserData({ ID: 2 });
  expect(await read).toEqual({ ID: 1 });
  expect(await storage.getUserData()).toEqual({ ID: 2 });
});

describe('sign-out', () => {
  test('clears everything but the marks of the device', async () => {
    await storage.setOmnigateReminder({ userID: 7 });
    // A key that the module does not know is cleared too.
    await deviceStorage.setItem('persisted copy', 'x');
    await storage.setAuthToken('token');
    await storage.clearAll();
    expect(await storage.getAuthToken()).toBeNull();
    // `onboardingStatus` was not set in this test: `clearAll` writes it itself.
    expect(await dump()).toEqual({ onboardingStatus: 'false', omnigateReminder: '{"userID":7}' });
  });

  test('outlasts a write that was still under way, and keeps one that follows', async () => {
    delayWrite(secureStore);
    // The write is still waiting when the sign-out begins. If the removal did not queue behind it,
    // the token would reappear afterwards.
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
    await deviceStorage.setItem('authToken', 'left in the clear');
    // With no list of keys to go by, the copy of `authToken` in device storage has to be removed
    // by its name.
    jest.spyOn(deviceStorage, 'getAllKeys').mockRejectedValueOnce(new Error('disk'));
    jest.spyOn(secureStore, 'removeItem').mockRejectedValueOnce(new Error('keychain'));
    await storage.clearAll();
    expect(await storage.getLogCred()).toBe(false);
    expect(await dump()).not.toHaveProperty('authToken');
    // The order shows that the secrets are tackled before the rest, and that the first failure did
    // not stop the second step.
    expect(jest.mocked(log).mock.calls.map(([message]) => message)).toEqual(['keychain', 'disk']);
  });
});

// The two values that cannot be read come back as false, but leave device storage like the others.
test.each([
  ['authToken', 'old token', 'old token'],
  ['userCred', JSON.stringify({ userMail: 'mei@example.com', userPass: 'cGFzcyB3w7ZyZA==' }), credentials],
  ['userCred', '{"userMail":"a","userPass":"%%%"}', false],
  ['authEPToken', 'no JSON', false],
])(
  '%s moves out of device storage, where an earlier version left it, at the first start',
  async (key, left, value) => {
    const held = new Map([[key, left]]);
    // `doMock` is not hoisted: it takes effect only for modules loaded after it, so the reset and
    // the mock must precede `requireActual`.
    jest.resetModules();
    jest.doMock('../platform/deviceStorage', () => ({
      deviceStorage: {
        getAllKeys: async () => [...held.keys()],
        getItem: async (name: string) => held.get(name) ?? null,
        removeItem: async (name: string) => void held.delete(name),
      },
    }));
    const started = jest.requireActual<typeof storage>('./storage');
    // Whatever is asked first.
    await started.getUserData();
    // Asking for the user data, another key, was enough to move the secret.
    expect(held.size).toBe(0);
    expect(await started.getItem(key)).toEqual(value);
  },
);

/** A phone over several starts. Its stores can be full, or refuse. */
const aPhone = (device: Record<string, string>, secrets: Record<string, string>, installed = '1') => {
  // `held` is the caller's own object, changed in place. It therefore survives a restart, and a
  // test can inspect it directly.
  const store = (held: Record<string, string>) => {
    const state = { isFull: false };
    const change = async (run: () => void) => {
      // A full store refuses removals as well as writes; reads go on.
      if (state.isFull) throw new Error('disk full');
      run();
    };
    const methods = {
      getItem: async (key: string) => held[key] ?? null,
      setItem: (key: string, text: string) => change(() => void (held[key] = text)),
      removeItem: (key: string) => change(() => void delete held[key]),
      getAllKeys: async () => Object.keys(held),
      multiRemove: (keys: string[]) => change(() => keys.forEach(key => delete held[key])),
    };
    // `Object.assign` returns `state` itself, so a test that sets `isFull` reaches the flag that
    // `change` reads. A copy would leave the store unaffected.
    return Object.assign(state, { methods });
  };
  const phone = {
    device: store(device),
    secrets: store(secrets),
    start(): typeof storage {
      // Drops the module's memory, as a restart does, while both stores keep their contents.
      jest.resetModules();
      jest.doMock('../platform/deviceStorage', () => ({ deviceStorage: phone.device.methods }));
      jest.doMock('../platform/secureStore', () => ({
        secureStore: phone.secrets.methods,
        installation: async () => installed,
      }));
      return jest.requireActual<typeof storage>('./storage');
    },
  };
  return phone;
};

// An empty device storage alone does not condemn the token: it goes when the installation also
// differs from the one noted in the keychain, or when a sign-out was left unfinished.
test.each([
  ['after the app was deleted', {}, '2', null],
  ['on a phone without room', {}, '1', 'token'],
  ['after a restart', { schoolId: '1' }, '1', 'token'],
  ['after a restart in the midst of a sign-out', { signingOut: 'true' }, '1', null],
])('on iOS the keychain still has a token: %s', async (_, device, installed, token) => {
  const app = aPhone(device, { authToken: 'token', installation: '1' }, installed).start();
  expect(await app.getAuthToken()).toBe(token);
});

test('what the phone cannot write down counts for as long as the app runs', async () => {
  const phone = aPhone({ currentChild: '1', schoolId: '1' }, { authToken: 'old' });
  const app = phone.start();
  phone.device.isFull = phone.secrets.isFull = true;
  // Every one of these changes fails in its store, yet none rejects. The stores still hold the old
  // values, so the reads below must be answered from memory.
  await Promise.all([app.setCurrentChildId(2), app.setAuthToken('new'), app.removeItem('schoolId')]);
  expect([await app.getCurrentChildId(), await app.getAuthToken(), await app.getSchoolId()]).toEqual([
    2,
    'new',
    false,
  ]);
});

describe('a sign-out on a phone whose storage', () => {
  // A function, because the stores change the object and each test needs its own.
  const left = () => ({ userData: '{"ID":101}', 'root:messages': '{}' });

  test('can not be emptied lets the next parent stay in, with nothing of the former one', async () => {
    const device = left();
    const phone = aPhone(device, { authToken: 'former' });
    let app = phone.start();
    await app.setItem(app.AS_KEYS.SIGNING_OUT, true);
    // The mark of the sign-out was written while there was still room, and now cannot be removed
    // either.
    phone.device.isFull = true;
    // True although `userData` is still there: the secrets could be removed, and the leftovers are
    // hidden from reads.
    expect(await app.clearAll()).toBe(true);
    expect([await app.getUserData(), await app.getAuthToken()]).toEqual([false, null]);
    await app.setAuthToken('next');
    phone.device.isFull = false;
    app = phone.start();
    // The mark of the former sign-out is still on the device at this start. It must lead to the
    // leftovers being removed, but not cost the next parent the token.
    expect([await app.getUserData(), await app.getAuthToken()]).toEqual([false, 'next']);
    expect(device).toEqual({});

    // A new sign-out counts again: the exception for `next` held for the earlier one only.
    await app.setItem(app.AS_KEYS.SIGNING_OUT, true);
    expect(await phone.start().getAuthToken()).toBeNull();
  });

  test('keeps the secrets says so, and lets nobody in by them', async () => {
    const phone = aPhone(left(), { authToken: 'former' });
    let app = phone.start();
    await app.setItem(app.AS_KEYS.SIGNING_OUT, true);
    phone.secrets.isFull = true;
    // False, because the former token is still in the secure store.
    expect(await app.clearAll()).toBe(false);
    expect(await app.getAuthToken()).toBeNull();
    // The secure store still refuses, so the new start finds `former` there and has to answer null
    // without any memory of the sign-out.
    app = phone.start();
    expect(await app.getAuthToken()).toBeNull();
    expect(await app.isDeviceUpToDate()).toBe(true);
  });
});
