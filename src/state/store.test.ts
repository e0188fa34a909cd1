const aStart = async () => {
  const { store, restored } = await import('./store');
  await restored;
  return store;
};

const device = async () => (await import('../platform/deviceStorage')).deviceStorage;

const stored = async () => {
  const { getAllKeys, getItem } = await device();
  return Promise.all((await getAllKeys()).map(async key => [key, (await getItem(key)) ?? '']));
};

/** Starts the app anew with what the device holds. */
const aRestart = async () => {
  await new Promise(resolve => setTimeout(resolve, 300));
  const entries = await stored();
  jest.resetModules();
  const { setItem } = await device();
  await Promise.all(entries.map(([key, value]) => setItem(key, value)));
  return aStart();
};

test('a restart brings back what the parent saw, but no token, overlay or running mark', async () => {
  let store = await aStart();
  store.dispatch({ type: 'LOGIN_USER', value: 'bearer-text' });
  store.dispatch({ type: 'LOGIN_WITH_OMNIGATE', value: 'id-token-text' });
  store.dispatch({ type: 'FETCH_USER_DETAILS', value: { loading: true, data: { me: { ID: 7 } } } });
  store.dispatch({ type: 'SHOW_ERROR_MESSAGE', payload: { isVisible: true } });
  store = await aRestart();
  expect(store.getState()).toMatchObject({
    login: {},
    userDetails: { data: { me: { ID: 7 } } },
    error: { isVisible: false, errorMessage: '', isAutoHide: true },
  });
  expect(store.getState().userDetails.loading).toBeUndefined();
  expect(store.getState().loginWithOmnigate.omniGateIdToken).toBeTruthy();
  expect((await stored()).join()).not.toMatch(/bearer-text|id-token-text/);
});
