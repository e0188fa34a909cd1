/**
 * Drives the real store through dispatched actions and checks both its state and the text left on
 * the device. A start waits for `restored`, so that a test's first action doesn't run ahead of the
 * stored state. Modules are imported inside the functions because a restart resets the module
 * registry: a reference taken earlier would still point to the old instance. A restart therefore
 * saves, copies the entries, resets, writes them back and only then starts the store.
 */
const aStart = async () => {
  const { store, restored } = await import('./store');
  await restored;
  return store as Omit<typeof store, 'dispatch'> & { dispatch: (action: object) => unknown };
};

/**
 * Imported on each call, so that after a reset it yields the new module's storage.
 */
const device = async () => (await import('../platform/deviceStorage')).deviceStorage;

const stored = async () => {
  const { getAllKeys, getItem } = await device();
  return Promise.all((await getAllKeys()).map(async key => [key, (await getItem(key)) ?? '']));
};

/** Starts the app anew with what the device holds. */
const aRestart = async () => {
  // Waits for the writes under way; entries read earlier could lack the last actions.
  await (await import('./store')).saved();
  const entries = await stored();
  jest.resetModules();
  const { setItem } = await device();
  // Has to be done before `aStart`, which imports the store and with it begins the restoring.
  await Promise.all(entries.map(([key, value]) => setItem(key, value)));
  return aStart();
};

test('a restart brings back what the parent saw, but no token, overlay or running mark', async () => {
  let store = await aStart();
  store.dispatch({ type: 'LOGIN_USER', value: 'bearer-text' });
  store.dispatch({ type: 'LOGIN_WITH_OMNIGATE', value: 'id-token-text' });
  store.dispatch({ type: 'SENDBIRD_SESSION_TOKEN', value: 'chat-token-text' });
  store.dispatch({ type: 'FETCH_USER_DETAILS', value: { loading: true, data: { me: { ID: 7 } } } });
  store.dispatch({ type: 'SHOW_ERROR_MESSAGE', payload: { isVisible: true } });
  store = await aRestart();
  expect(store.getState()).toMatchObject({
    login: {},
    userDetails: { data: { me: { ID: 7 } } },
    error: { isVisible: false, errorMessage: '', isAutoHide: true },
  });
  // `toMatchObject` lets further members pass, so the absence of `loading` needs a check of its
  // own.
  expect(store.getState().userDetails.loading).toBeUndefined();
  // Only the marker 'held' comes back, which is enough to tell how the parent last signed in.
  expect(store.getState().loginWithOmnigate.omniGateIdToken).toBeTruthy();
  expect((await stored()).join()).not.toMatch(/bearer-text|id-token-text|chat-token-text/);
});

// The same child arrives nested in the user's details, in the child list and in the attendance
// record, so removing the number from one shape only would fail. The secrets share a prefix, so
// that one search covers them all.
test('no identity, certificate or account number is stored, in whatever record it comes', async () => {
  const store = await aStart();
  const child = { ID: 1, firstname: 'Ann', birthCertificate: 'secret-1' };
  const me = {
    ID: 7,
    parent: { ID: 8, identificationNo: 'secret-2' },
    childRelations: { data: [{ child }] },
  };
  store.dispatch({ type: 'FETCH_USER_DETAILS', value: { data: { me } } });
  store.dispatch({ type: 'SET_CHILD_LIST', value: [{ child }] });
  store.dispatch({ type: 'FIND_ALL_CHILD_BY_PARENT', value: [child] });
  store.dispatch({ type: 'BANK_ACCOUNTS_BY_FKCHILD', payload: [{ ID: 1, payerAccountNumber: 'secret-3' }] });
  // This writes user data by a way of its own, not through an action.
  await (await import('../core/storage')).setUserData(me);
  await (await import('./store')).saved();
  const texts = (await stored()).join();
  // Shows that the records were stored at all; with an empty device the next check would prove
  // nothing.
  expect(texts).toContain('Ann');
  expect(texts).not.toContain('secret');
});

test('only the newest posts are stored, and none comes back waiting for its like', async () => {
  let store = await aStart();
  const data = Array.from({ length: 30 }, (_, ID) => ({ ID, isLoading: true }));
  store.dispatch({ type: 'GET_HOME_FEED_V2', value: { data: { getHomefeedV2: { data } } }, date: 'now' });
  store.dispatch({ type: 'FIND_ALL_CHILD_BY_PARENT', value: [{ ID: 1 }] });
  store = await aRestart();
  const { classActivity, childCheckInOut } = store.getState();
  // Of IDs 0 to 29 the first 20 remain, 0 to 19, each without its `isLoading`.
  expect(classActivity.homeFeedsV2).toEqual({
    data: data.slice(0, 20).map(({ ID }) => ({ ID })),
    lastUpdated: 'now',
  });
  // The reply had set the loading flag to false, yet after a restart it is true again, as in the
  // initial state, beside the restored list.
  expect(childCheckInOut).toEqual({ allChildByParent: [{ ID: 1 }], allChildByParentLoading: true });
});

test('a stored slice that cannot be read counts as absent', async () => {
  let store = await aStart();
  store.dispatch({ type: 'SET_USER_ROLE', value: 'parent' });
  store.dispatch({ type: 'SET_COMMON_VARIABLE', value: { localAppVersion: '2.6.0' } });
  // The returned store isn't needed; the restart makes sure that the entries are written before
  // two of them are spoilt. No action follows until the next restart, so no new state is there to
  // overwrite them.
  await aRestart();
  const { setItem } = await device();
  // The first text is cut off and can't be parsed. The second is valid JSON but an object where
  // the slice holds a list. Each costs only its own slice, as the role still comes back.
  await setItem('root:commonVariableValues', '{"localAppVersion":"2.6');
  await setItem('root:childList', '{"0":1}');
  store = await aRestart();
  expect(store.getState()).toMatchObject({ userRole: 'parent', commonVariableValues: {}, childList: [] });
});

test('what another version has stored counts as absent', async () => {
  let store = await aStart();
  store.dispatch({ type: 'SET_USER_ROLE', value: 'parent' });
  await aRestart();
  const { getItem, setItem } = await device();
  const entry = JSON.parse((await getItem('root:userRole')) ?? '');
  // The slice itself stays as it was, so the raised version alone must make the entry count as
  // absent. The next entry has no version at all.
  await setItem('root:userRole', JSON.stringify({ ...entry, version: entry.version + 1 }));
  await setItem('root:messages', '{"data":[{}]}');
  store = await aRestart();
  expect(store.getState()).toMatchObject({ userRole: '', messages: {} });
});

test('nonsense in a stored slice keeps no answer out, and is dropped for a screen that cannot draw it', async () => {
  let store = await aStart();
  store.dispatch({ type: 'SET_USER_ROLE', value: 'parent' });
  // Even an empty answer changes the slice, which gives the device an entry to alter below.
  store.dispatch({ type: 'GET_HOME_FEED_V2', value: {} });
  store.dispatch({ type: 'LIST_MESSAGE', value: [{ ID: 1 }] });
  await aRestart();
  const { getItem, setItem } = await device();
  const entry = JSON.parse((await getItem('root:classActivity')) ?? '');
  // The version is kept, so this entry passes as readable and its null reaches the state. The
  // reply that follows must cope with null as the held record.
  await setItem('root:classActivity', JSON.stringify({ ...entry, slice: { homeFeedsV2: null } }));
  store = await aRestart();
  expect(store.getState().classActivity.homeFeedsV2).toBeNull();
  const value = { data: { getHomefeedV2: { data: [{ ID: 5 }] } } };
  store.dispatch({ type: 'GET_HOME_FEED_V2', value });
  expect(store.getState().classActivity.homeFeedsV2.data).toEqual([{ ID: 5 }]);

  store.dispatch({ type: 'DROP_FETCHED' });
  expect(store.getState()).toMatchObject({
    userRole: 'parent',
    classActivity: { homeFeedsV2: {} },
    messages: {},
  });
  // The empty object above would match a record that still has posts, so their absence is checked
  // separately.
  expect(store.getState().classActivity.homeFeedsV2.data).toBeUndefined();
});

test('after a sign-out the store is empty, and goes on being stored for the next parent', async () => {
  let store = await aStart();
  store.dispatch({ type: 'SET_USER_ROLE', value: 'parent' });
  store.dispatch({ type: 'SAVE_EVENTS', payload: { '2024-01-05': [{}] } });
  store.dispatch({ type: 'LOG_OUT' });
  expect(store.getState()).toMatchObject({ userRole: '', calendar: { events: {} } });
  // A sign-out returns to the initial values, not to empty records: the country codes start filled
  // and must still be there.
  expect(store.getState().countryCodes).not.toHaveLength(0);
  // Checks that the sign-out hasn't ended the storing, since this role has to survive the restart.
  store.dispatch({ type: 'SET_USER_ROLE', value: 'guardian' });
  store = await aRestart();
  expect(store.getState().userRole).toBe('guardian');
});

test('LOGIN_USER hands the token to the secure store, and an empty one nowhere', async () => {
  const store = await aStart();
  const { getAuthToken } = await import('../core/storage');
  store.dispatch({ type: 'LOGIN_USER', value: 'bearer-text' });
  expect(await getAuthToken()).toBe('bearer-text');
  store.dispatch({ type: 'LOGIN_USER', value: '' });
  // The empty token changes neither the secure store nor the state, where `given` ignores it.
  expect(await getAuthToken()).toBe('bearer-text');
  expect(store.getState().login.data).toBe('bearer-text');
});

test('hidings of the loader collapse into one, which a showing does not cancel', async () => {
  const store = await aStart();
  const isVisible = () => store.getState().loader.isVisible;
  const hide = { type: 'SHOW_HIDE_LOADER', payload: { isVisible: false }, meta: { debounce: { time: 500 } } };
  jest.useFakeTimers();
  store.dispatch(hide);
  jest.advanceTimersByTime(100);
  store.dispatch(hide);
  store.dispatch({ type: 'SHOW_HIDE_LOADER', payload: { isVisible: true } });
  // The second hiding at 100 ms starts the 500 ms anew, so the loader goes at 600. At 599 it is
  // still visible, which also shows that the first hiding didn't act at 500 and that the showing
  // took effect at once.
  jest.advanceTimersByTime(499);
  expect(isVisible()).toBe(true);
  jest.advanceTimersByTime(1);
  expect(isVisible()).toBe(false);
  jest.useRealTimers();
});

describe('a reply', () => {
  const choose = (child: number) => ({ type: 'ACTIVE_CHILD_ID', value: { data: child } });
  const bills = (child: number, request: unknown) => ({
    type: 'GET_ACCOUNT_STATEMENTS',
    value: { data: `bills of ${child}` },
    request,
  });

  test('for the former child or of an older request is dropped, and the former bills go', async () => {
    const store = await aStart();
    const { startRequest } = await import('./requests');
    const held = () => store.getState().accountStatements;

    store.dispatch(choose(1));
    // Both marks share a slot, as it is made of the list and the child, not the year. The second
    // request therefore makes the first late, although their owners differ.
    const older = startRequest('bills', { child: 1, year: 2023 });
    const newer = startRequest('bills', { child: 1, year: 2024 });
    store.dispatch(bills(1, newer));
    store.dispatch({ ...bills(1, older), value: { data: 'older' } });
    expect(held()).toEqual({ data: 'bills of 1', owner: { child: 1, year: 2024 } });

    const late = startRequest('bills', { child: 1 });
    // Choosing the child already in view must not empty its records.
    store.dispatch(choose(1));
    expect(held().data).toBe('bills of 1');
    store.dispatch(choose(2));
    const current = startRequest('bills', { child: 2 });
    // This mark is still the newest for child 1, since child 2 has a slot of its own; it is
    // dropped because its owner is no longer the active child.
    store.dispatch(bills(1, late));
    expect(held()).toEqual({});
    // A new request for the former child takes that child's slot only, so the reply for child 2
    // still counts.
    startRequest('bills', { child: 1 });
    store.dispatch(bills(2, current));
    expect(held().data).toBe('bills of 2');
  });

  test('that comes after the sign-out is dropped', async () => {
    const store = await aStart();
    const { startRequest } = await import('./requests');
    // Without an owner the choice of child can't make this mark late; the reply is dropped only
    // because its number no longer stands as the newest after the sign-out.
    const request = startRequest('me');
    store.dispatch({ type: 'LOG_OUT' });
    store.dispatch({ type: 'FETCH_USER_DETAILS', value: { data: { me: {} } }, request });
    expect(store.getState().userDetails).toEqual({});
  });
});
