/*
 * Runs two thunks against the real store with fetch replaced, so the request, the middleware and
 * the slices are tested together. Both tests share that one store, and each sets its own fetch
 * before it dispatches.
 */
import { checkMobileVersion, fetchChildDetail } from './coreActions';
import { store } from './store';

const backendAnswers = (answer: object) => {
  global.fetch = (async () => new Response(JSON.stringify(answer), { status: 200 })) as typeof fetch;
};

const phone = { platform: 'android', bundleIdentifier: 'org.parents.klo' };

test('the newest version is kept; a refusal changes nothing and no caller hears of it', async () => {
  const newest = { version: '2.6.0', minSupportVersion: '2.5.1' };
  backendAnswers({ data: { getLatestMobileVersion: newest } });
  expect(await store.dispatch(checkMobileVersion(phone))).toEqual({
    data: { getLatestMobileVersion: newest },
  });
  backendAnswers({ errors: [{ message: 'unknown platform' }] });
  expect(await store.dispatch(checkMobileVersion(phone))).toBeUndefined();
  // The first answer is still held after the refusal, and the error banner stays hidden because
  // the thunk asks quietly.
  expect(store.getState()).toMatchObject({ mobileVersion: { data: newest }, error: { isVisible: false } });
});

test('of two children asked for at once, the later one is kept', async () => {
  global.fetch = (async (_: string, { body }: { body: string }) => {
    const ID = JSON.parse(body).variables.IDChild;
    // Child 1 is asked for first but answers after 50 ms, child 2 without delay. The older answer
    // thus arrives last and must not replace child 2.
    await new Promise(resolve => setTimeout(resolve, ID === 1 ? 50 : 0));
    return new Response(JSON.stringify({ data: { childByID: { ID } } }));
  }) as any;
  const { dispatch, getState } = store;
  await Promise.all([dispatch(fetchChildDetail(1, 12)), dispatch(fetchChildDetail(2, 12))]);
  expect(getState().childDetails.data?.childByID?.ID).toBe(2);
});
