/*
 * Checks the choice between the two forms of a request, the life of the flag client across users,
 * and how an open screen follows its flags. A replaced `fetch` serves whatever `flags` holds at
 * that moment, and window listeners are caught in `listeners`, so a test changes the flags and
 * then fires the event itself.
 */
import { act, renderHook } from '@testing-library/react-native';
import { actionHandlerWithFeatureFlag, FeatureFlagSdk } from './flags';
import { useFeatureFlag } from './useFeatureFlag';

let flags: Record<string, string>;
let listeners: Record<string, () => void>;

beforeEach(() => {
  jest.useFakeTimers();
  flags = {};
  listeners = {};
  globalThis.__monitoring = [];
  // Copies `flags` when the reply is read, so a later change reaches the client only through
  // another request.
  globalThis.fetch = jest.fn(async () => ({ ok: true, json: async () => ({ ...flags }) })) as any;
  globalThis.addEventListener = ((event: string, run: () => void) => (listeners[event] = run)) as any;
  // `FeatureFlagSdk` is one object for all tests and never sets these two back to false itself.
  FeatureFlagSdk.isReady = false;
  FeatureFlagSdk.isParentKnown = false;
});

afterEach(() => jest.useRealTimers());

// Only the exact treatment "on" of a named flag picks the mono form; an empty flag name gives ms
// even when the client would say "on".
test.each([
  ['on', 'flag', 'mono'],
  ['off', 'flag', 'ms'],
  ['control', 'flag', 'ms'],
  ['on', '', 'ms'],
])('treatment "%s" of the flag "%s" runs the %s form', (treatment, flag, expected) => {
  const dispatch: any = () => {};
  const extraData = { page: 2 };
  // Reports which form ran and whether it got the very same `dispatch` and `extraData`, not
  // copies.
  const form = (name: string) => (given: unknown, extra: unknown) => [
    name,
    given === dispatch,
    extra === extraData,
  ];
  const options = { dispatch, extraData, msHandler: form('ms'), monoHandler: form('mono') };
  const client = { getTreatment: () => treatment };
  expect(actionHandlerWithFeatureFlag(client, flag, options)).toEqual([expected, true, true]);
});

test('a second sign-in of the same user does not wait for an event that came long ago', async () => {
  FeatureFlagSdk.init();
  await FeatureFlagSdk.updateUserId(7);
  // Nothing moves the fake clock here, so this second wait has to end without the help of a time
  // limit.
  await FeatureFlagSdk.updateUserId(7);
  expect(FeatureFlagSdk.isReady).toBe(true);
});

test('attributes add up until the next user', async () => {
  FeatureFlagSdk.init();
  FeatureFlagSdk.setAttributes({ deviceId: 'd', email: 'old' });
  FeatureFlagSdk.setAttributes({ email: 'new' });
  expect(FeatureFlagSdk.client?.getAttributes()).toEqual({ deviceId: 'd', email: 'new' });
  // Attributes belong to the client of one user, so the client for 8 starts without those of the
  // one before.
  await FeatureFlagSdk.updateUserId(8);
  expect(FeatureFlagSdk.client?.getAttributes()).toEqual({});
});

test('a service that does not answer is logged, and the app goes on', async () => {
  globalThis.fetch = jest.fn(async () => Promise.reject(new Error('no network')));
  FeatureFlagSdk.init();
  const waiting = FeatureFlagSdk.waitForReady();
  // The wait gives up within ten seconds and resolves instead of failing; `isReady` stays false.
  await jest.advanceTimersByTimeAsync(10_000);
  await waiting;
  expect(FeatureFlagSdk.isReady).toBe(false);
  expect(globalThis.__monitoring).toMatchObject([
    { message: 'Split SDK initializing timeout', level: 'error' },
  ]);
});

test('a screen sees a flag change while it is open, unless it asked not to', async () => {
  flags = { album: 'off' };
  FeatureFlagSdk.init({ streamingEnabled: true });
  const watching = renderHook(() => useFeatureFlag('album'));
  const once = renderHook(() => useFeatureFlag('album', { updateOnChange: false }));
  expect(watching.result.current.treatment).toBe('control');
  await act(() => FeatureFlagSdk.waitForReady());
  expect(watching.result.current.treatment).toBe('off');

  flags = { album: 'on' };
  // The focus event makes the client ask again, and `act` lets the hook render the new treatment.
  await act(async () => listeners.focus());
  expect(watching.result.current.treatment).toBe('on');
  expect(once.result.current.treatment).toBe('control');
});

test("a screen that opened before the parent was known follows the parent's own flags", async () => {
  flags = { notes: 'on' };
  FeatureFlagSdk.init();
  await FeatureFlagSdk.waitForReady();
  const { client } = FeatureFlagSdk;
  // Set for one centre, which nobody is in before the attributes are known.
  const ofCentre = (made: typeof client) =>
    Object.assign(made!, {
      // Says "on" only when the centre is passed along, so the screen has to evaluate with the
      // attributes and not just with the flag name.
      getTreatment: (_: string, { centreIds }: any = {}) => (centreIds?.includes('12') ? 'on' : 'off'),
    });
  ofCentre(client);
  const screen = renderHook(() => useFeatureFlag('notes'));
  expect(screen.result.current).toMatchObject({ treatment: 'off', isParentKnown: false });
  await act(async () => {
    await FeatureFlagSdk.updateUserId(7);
    // `updateUserId` has put another client in place, which needs the same answer before
    // `setAttributes` tells the followers to evaluate again.
    ofCentre(FeatureFlagSdk.client);
    FeatureFlagSdk.setAttributes({ centreIds: ['12'] });
  });
  expect(screen.result.current).toMatchObject({ treatment: 'on', isParentKnown: true });
});
