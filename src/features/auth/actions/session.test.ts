/*
 * Runs the real store, storage and auth actions against a `fetch` that answers from the `answers`
 * table, and checks who is let in, what is kept and which screen opens. Store and storage are
 * shared by all tests, so `beforeEach` signs out and then sets up parent 1 with child 1 and
 * `token-a`. A test changes `answers` before it acts; `hold` keeps one question open so that
 * something else can happen meanwhile. `sent` and `navigate` record what was asked and opened.
 */
import { waitFor } from '@testing-library/react-native';
import { now } from '../../../core/dates';
import { FeatureFlagSdk } from '../../../core/flags';
import { onSignOut, register } from '../../../core/registry';
import {
  getAuthToken,
  getCurrentChildId,
  getItem,
  getLogCred,
  setCurrentChildId,
} from '../../../core/storage';
import type { ChildRelation } from '../../../core/types';
import { deviceStorage } from '../../../platform/deviceStorage';
import { getPushToken } from '../../../platform/push';
import { secureStore } from '../../../platform/secureStore';
import { setCommonVariable } from '../../../state/coreActions';
import { isChildAway } from '../../../state/selectors';
import { store } from '../../../state/store';
import { changeUserPassword, getOtpValidation } from './account';
import { addOrUpdateUserDevice, initPushNotification } from './device';
import { waitingChannelSet } from '../../chat/slices';
import { endSession, redirectByAuthStatus, setUserRole } from './landing';
import { linkUserWithOmniGate, linkUserWithOmniGateAndLogin, loginByOmniGate } from './omnigate';
import { checkValidOldPassword, loginUser } from './signIn';
import { signOutUser } from './signOut';
import { gqlLogin } from '../documents';
import * as device from '../../../platform/device';
import { featureFlagAttributes, fetchUserDetails } from './userDetails';

// Jest lifts this above the imports, so the actions get the mock too. `getPushToken` is a
// `jest.fn` because one test lets it fail.
jest.mock('../../../platform/push', () => ({
  getPushToken: jest.fn(async () => 'push-token'),
  registerForPush: async () => {},
  askForPush: async () => {},
  getApnsToken: async () => '',
  // Gives back a function, as `initPushNotification` keeps the result and calls it at its next
  // run.
  onNewPushToken: () => () => {},
  forgetPushTokens: jest.fn(),
}));

/**
 * A promise leaves the request open until it resolves. A `status` in the object becomes the HTTP
 * status, and the rest becomes the body.
 */
type Answer = object | Promise<object>;

const navigate = jest.fn();
const sent: string[] = [];
let answers: Record<string, (variables: any) => Answer>;

/** The backend: each root field of a document answers by its own function. */
global.fetch = (async (_url: string, { body }: { body: string }) => {
  const { query, variables } = JSON.parse(body);
  // The word boundaries keep `login` from answering for `loginByOmniGate`. If several names occur
  // in a document, the one that was put into `answers` first wins.
  const field = Object.keys(answers).find(name => new RegExp(`\\b${name}\\b`).test(query)) ?? '';
  sent.push(field);
  // A field without an answer of its own gets a plain success with empty data, so a test names
  // only what matters to it.
  const answer = (await answers[field]?.(variables)) ?? { data: {} };
  const { status = 200, ...result } = answer as { status?: number };
  return { status, headers: new Map(), text: async () => JSON.stringify(result) };
}) as any;

const inAYear = now().add(1, 'year').format('YYYY-MM-DD');

interface Child {
  role?: string;
  status?: string;
  level?: number;
  upcoming?: number;
}

/**
 * By default a child who attends: `relation(1)` has level 3 at centre 11. Level 0 stands for no
 * current level and leaves out the centre too; `upcoming` adds a next level and moves the
 * enrolment date a year ahead.
 */
const relation = (
  ID: number,
  { role = 'guardian_admin_access', status = 'enrolled', level = 3, upcoming }: Child = {},
) => ({
  role: { name: role },
  child: {
    ID,
    firstname: `Child ${ID}`,
    currentLevel: level ? { fkLevel: level, fkCentre: 10 + ID, centre: { ID: 10 + ID } } : {},
    upcomingLevel: upcoming ? { fkLevel: upcoming } : {},
    enrolmentDate: upcoming ? inAYear : '2020-01-01',
    enrolmentStatus: { status },
  },
});

const user = (ID: number, ...children: ChildRelation[]) => ({
  data: { me: { ID, email: `${ID}@example.com`, childRelations: { data: children } } },
});

const token = (field: string, value: string) => ({ data: { [field]: value } });
/** Keeps a question waiting. `asked` tells that it is there, `arrive` answers it. */
function hold(name: string) {
  // Only a placeholder for the type: the promise on the next line puts its `resolve` here at once.
  let arrive = (_answer: object) => {};
  const answer = new Promise<object>(resolve => (arrive = resolve));
  // The comma first tells that the request has come and then hands out the open promise. Later
  // requests for the same field get that same promise, until the test sets another answer.
  const asked = new Promise<void>(tell => (answers[name] = () => (tell(), answer)));
  return { asked, arrive };
}

/**
 * Errors in the body under status 200, and no `data` at all unless the test adds some.
 */
const refusal = (message: string, errorCode?: string) => ({
  errors: [{ message, extensions: { errorCode } }],
});

// The order counts. `navigate` must be registered before the sign-out, which opens Login, and the
// records are emptied after it, so that a test sees only its own calls. `answers` is empty during
// the sign-out, so each request gets empty data.
beforeEach(async () => {
  answers = {};
  jest.spyOn(Math, 'random').mockReturnValue(0);
  jest.spyOn(FeatureFlagSdk, 'updateUserId').mockResolvedValue();
  register({ navigate });
  await store.dispatch(signOutUser());
  answers = { login: () => token('login', 'token-a'), me: () => user(1, relation(1)) };
  navigate.mockClear();
  // Emptied in place, because the `fetch` above pushes into this very array.
  sent.length = 0;
});

const signIn = (email = 'a@example.com') => store.dispatch(loginUser(email, 'secret'));

const menu = ['MoreOptions', { showTabBar: false, preventFirstBackPress: true }];
const guardian = 'guardian_check_in_out_access';
const partial = 'guardian_partial_access';

// The expected role need not be the one in the relation: child 4 comes as `guardian_admin_access`
// but counts as `upcoming_enrolled_access`. Child 6 keeps its role and still gets the menu, since
// `navigateByRole` also asks `isChildAway`.
test.each<[string, ChildRelation[], role: string, child: number, landing: unknown[]]>([
  ['attends', [relation(1)], 'guardian_admin_access', 1, ['CheckInOutHome']],
  ['starts later', [relation(4, { level: 0, upcoming: 2 })], 'upcoming_enrolled_access', 4, menu],
  ['is away for a while', [relation(6, { status: 'temporary_withdrawn' })], 'guardian_admin_access', 6, menu],
  [
    'is one of several, the highest role first',
    [relation(1, { role: guardian }), relation(2, { role: partial })],
    partial,
    2,
    ['CheckInOutHome'],
  ],
])('a parent whose child %s', async (_, children, role, child, landing) => {
  answers.me = () => user(1, ...children);
  await signIn();
  expect(store.getState().userRole).toBe(role);
  expect(store.getState().activeChildId.childId?.data).toBe(child);
  expect(await getCurrentChildId()).toBe(child);
  // Compares the whole list of calls, so a second navigation would fail as well.
  expect(navigate.mock.calls).toEqual([landing]);
});

// Child 1 has the admin role, child 2 the partial one and child 3 only the door. Child 2 stays
// chosen with its own role; from child 3, and from the unknown 99, the choice goes back to child
// 1.
test('the child that was looked at stays, unless it may only be checked in and out', async () => {
  const children = [relation(1), relation(2, { role: partial }), relation(3, { role: guardian })];
  answers.me = () => user(1, ...children);
  await signIn();
  await setCurrentChildId(2);
  // The same children as before: the role is the one for the child that shows.
  expect(await store.dispatch(fetchUserDetails())).toMatchObject({ role: partial });
  expect(await getCurrentChildId()).toBe(2);

  await setCurrentChildId(3);
  expect(await store.dispatch(fetchUserDetails())).toMatchObject({ role: 'guardian_admin_access' });
  expect(store.getState().activeChildId.childId?.data).toBe(1);

  // A child who is gone from the list leaves no parent without a role.
  await setCurrentChildId(99);
  expect(await store.dispatch(fetchUserDetails())).toMatchObject({ role: 'guardian_admin_access' });
  expect(store.getState().activeChildId.childId?.data).toBe(1);
});

/**
 * Copies instead of changing, since `movesUp` is shared by several rows below.
 */
const without = (field: string, { child, role }: ReturnType<typeof relation>) => ({
  role,
  child: { ...child, [field]: null },
});
const movesUp = relation(2, { upcoming: 4 });

// Each row drops one thing from a reply about the same parent, who was complete a moment before.
// With errors beside the data, a gap means that something is unknown, not that it is gone.
test.each<[string, unknown[] | null]>([
  ['the list', null],
  ['every level', [without('currentLevel', relation(1)), without('currentLevel', movesUp)]],
  ["one child's level", [without('currentLevel', relation(1)), movesUp]],
  ['the level of a child who moves up', [relation(1), without('currentLevel', movesUp)]],
  ['a status', [without('enrolmentStatus', relation(1)), movesUp]],
  ['a role', [{ ...relation(1), role: null }, movesUp]],
  ['a child', [{ ...relation(1), child: null }, movesUp]],
])('a reply with errors takes no child away, though it lacks %s', async (_, data) => {
  answers.me = () => user(1, relation(1), movesUp);
  await signIn();
  // Taken before the poorer reply, so the test compares with what the complete one had left.
  const { childList, userRole, activeChildId } = store.getState();
  answers.me = () => ({ data: { me: { ID: 1, childRelations: { data } } }, ...refusal('partly down') });
  await store.dispatch(fetchUserDetails(false, false));
  expect(store.getState()).toMatchObject({ childList, userRole, activeChildId });
  expect(await getAuthToken()).toBe('token-a');
});

test('a reply with errors lets in whose children it knows, and tells nobody that they have left', async () => {
  // There is no complete reply from before to fall back on here, and still no alert may show.
  answers.me = () => ({ ...user(1, without('currentLevel', relation(1))), ...refusal('levels are down') });
  await signIn();
  expect(store.getState().customAlert.isVisible).toBe(false);
  // The second round is another parent: the list must be just child 2, with nothing left over from
  // child 1.
  for (const id of [1, 2]) {
    answers.me = () => ({ ...user(id, relation(id)), ...refusal('pictures are down') });
    await signIn(`${id}@example.com`);
    expect(store.getState().childList.map(({ child }) => child.ID)).toEqual([id]);
  }
});

test.each<[string, () => unknown]>([
  ['a sign-out', () => store.dispatch(signOutUser())],
  ["another parent's sign-in", () => signIn('b@example.com')],
])('the answer about a parent is dropped after %s', async (_, meanwhile) => {
  await signIn();
  const { asked, arrive } = hold('me');
  const late = store.dispatch(fetchUserDetails());
  // Without this wait the question might be asked only after `answers.me` has changed, and would
  // then get the new answer instead of the held one.
  await asked;
  answers.me = () => user(2, relation(5));
  await meanwhile();
  // Read after the sign-out or the other sign-in but before the late answer, which must change
  // nothing in it.
  const { userDetails } = store.getState();
  arrive(user(1, relation(1)));
  expect(await late).toBeUndefined();
  expect(store.getState().userDetails).toEqual(userDetails);
});

test('another parent finds nothing of the former one, and keeps what came with the sign-in', async () => {
  await signIn();
  await setCurrentChildId(1);
  // Something unrelated to the sign-in, to show that the whole state of the former parent is
  // reset.
  store.dispatch(setCommonVariable('localAppVersion', '2.6.0'));

  answers.loginByOmniGate = () => token('loginByOmniGate', 'token-b');
  answers.me = () => user(2, relation(5));
  await store.dispatch(loginByOmniGate('id-token'));
  const state = store.getState();
  expect(state.commonVariableValues).toEqual({});
  expect(state.childList.map(({ child }) => child.ID)).toEqual([5]);
  // `enter` stores this after its `loggedOut`; the other way round it would be wiped with the
  // rest.
  expect(state.loginWithOmnigate.omniGateIdToken).toBe('id-token');
  expect(await getAuthToken()).toBe('token-b');
  // This parent has no password here, and must not be signed in again with the former one's.
  expect(await getLogCred()).toBeFalsy();
});

// The last column is the token that must be left: that of the parent who came in later, or null
// after a sign-out.
test.each<[string, () => unknown, () => unknown, string | null]>([
  ["a sign-in that another parent's has overtaken", signIn, () => signIn('b@example.com'), 'token-b'],
  [
    'the old password, checked until after the sign-out',
    () => store.dispatch(checkValidOldPassword('a@example.com', 'secret')),
    () => store.dispatch(signOutUser()),
    null,
  ],
])('%s lets nobody in', async (_, begin, meanwhile, expected) => {
  const { asked, arrive } = hold('login');
  const late = begin();
  await asked;
  // Only the sign-in that starts from here on gets `token-b`; the held one still waits for
  // `token-a`.
  answers.login = () => token('login', 'token-b');
  await meanwhile();
  arrive(token('login', 'token-a'));
  await late;
  expect(await getAuthToken()).toBe(expected);
  const credentials = (await getLogCred()) || {};
  expect(credentials).toMatchObject(expected ? { userMail: 'b@example.com', userPass: 'secret' } : {});
  // `toMatchObject({})` above accepts any object, so this line is what proves that no password is
  // left after the sign-out.
  expect('userPass' in credentials).toBe(!!expected);
});

// Each write to the secure store notes its key, the token that stands there at that moment and
// whether the saved user details still name the first parent. The password has to be written first
// and the token last, both with the former token and details already gone.
test('wherever the app is ended, no token stands beside the password or the children of another', async () => {
  await signIn();
  answers = { login: () => token('login', 'token-b'), me: () => refusal('Something broke') };
  // Kept from before the spy, which would otherwise call itself.
  const write = secureStore.setItem;
  const beside: unknown[] = [];
  jest.spyOn(secureStore, 'setItem').mockImplementation(async (key, value) => {
    const device = JSON.stringify(await deviceStorage.getItem('root:userDetails'));
    beside.push([key, await secureStore.getItem('authToken'), device.includes('1@example.com')]);
    return write(key, value);
  });
  await signIn('b@example.com');
  jest.mocked(secureStore.setItem).mockRestore();
  expect(beside).toEqual([
    ['userCred', null, false],
    ['authToken', null, false],
  ]);
  // A link opens any screen for who has a token: there is nothing of the former parent to show.
  expect(store.getState()).toMatchObject({ childList: [], userDetails: { loading: false } });
  expect(store.getState().userDetails.data).toBeUndefined();
});

describe('at a start', () => {
  const start = () => store.dispatch(redirectByAuthStatus({ navigate }));

  // Nothing may be sent either: `redirectByAuthStatus` turns to Login before it asks who the
  // parent is.
  test('without a token, Login', async () => {
    await start();
    expect(navigate.mock.calls).toEqual([['Login']]);
    expect(sent).toEqual([]);
  });

  // With a role known the start does not wait for the answer, and an answer without `me` falls
  // back to the stored role too. Both ways lead to the same screen, and the old record stays.
  test('without an answer, where the role of last time leads', async () => {
    await signIn();
    const me = store.getState().userDetails.data?.me;
    navigate.mockClear();
    answers.me = () => refusal('Something broke');
    await start();
    expect(navigate.mock.calls).toEqual([['CheckInOutHome']]);
    expect(store.getState().userDetails).toEqual({ data: { me }, loading: false });
  });

  test('a chat that waits opens in place of the first page, once and with the role known', async () => {
    await signIn();
    // Without a role the start has to wait for the answer, so the role that is checked below can
    // only come from there.
    store.dispatch(setUserRole());
    store.dispatch(waitingChannelSet({ value: 'chat-ann' }));
    navigate.mockClear();
    await start();
    expect(navigate.mock.calls).toEqual([['GroupChannel', { channelUrl: 'chat-ann', showTabBar: false }]]);
    expect(store.getState().userRole).toBeTruthy();
    // The first start emptied the waiting channel before it opened the chat, so this one lands as
    // usual.
    await start();
    expect(navigate).toHaveBeenLastCalledWith('CheckInOutHome');
  });

  test('a backend that knows the parent but none of the children sends nobody away', async () => {
    await signIn();
    const before = store.getState();
    navigate.mockClear();
    // Hides the outer `partial`, which is a role: in this test the name means a reply.
    const partial = { data: { me: { ID: 1, childRelations: null } }, ...refusal('children are down') };
    answers.me = () => partial;
    await start();
    expect(navigate.mock.calls).toEqual([['CheckInOutHome']]);
    expect(store.getState().userDetails).toEqual(before.userDetails);
    await signIn('b@example.com');
    // `login` still answers with `token-a`, so the token being there shows that this second
    // sign-in was not undone.
    expect(await getAuthToken()).toBe('token-a');
  });

  const paused = { status: 'temporary_withdrawn' };
  test.each<[string, Child, string, boolean]>([
    ['another role', { role: partial }, partial, false],
    ['a role for the door alone', { role: guardian }, guardian, false],
    ['a child away for now', paused, 'guardian_admin_access', true],
  ])('a late answer counts all the same: %s', async (_, after, role, isAway) => {
    await signIn();
    const { arrive } = hold('me');
    // Returns although `me` is still open: the role is known, so the start waits 0 ms, lands with
    // the old role and leaves the answer to `followDetails`. Hence the `waitFor` below.
    await start();
    navigate.mockClear();
    arrive(user(1, relation(1, after)));
    await waitFor(() => {
      expect(store.getState().userRole).toBe(role);
      expect(isChildAway(store.getState())).toBe(isAway);
    });
  });

  test('a phone that knows no role shows Login, and lands when the answer comes', async () => {
    await signIn();
    store.dispatch(setUserRole());
    const { arrive } = hold('me');
    navigate.mockClear();
    // Not awaited yet, since after showing Login the start itself waits for the held answer.
    const started = start();
    await waitFor(() => expect(navigate).toHaveBeenCalled());
    arrive(user(1, relation(1)));
    await started;
    expect(navigate.mock.calls).toEqual([['Login'], ['CheckInOutHome']]);
  });

  // The sign-in of the second parent cleared the role of the first, and the refusal brought no new
  // one. With neither a role nor `me`, Login is all that is left.
  test('without an answer about a parent who has just come in, Login, whoever was there before', async () => {
    await signIn();
    answers.me = () => refusal('Something broke');
    await signIn('b@example.com');
    navigate.mockClear();
    await start();
    expect(navigate.mock.calls).toEqual([['Login']]);
  });
});

test('a sign-out waits a few seconds for the backend, no longer', async () => {
  await signIn();
  const { arrive } = hold('removeUserDevice');
  await store.dispatch(signOutUser());
  expect(sent).toContain('removeUserDevice');
  // A missing token reads as null, the other two entries as false.
  expect([await getAuthToken(), await getLogCred(), await getItem('userData')]).toEqual([null, false, false]);
  expect(store.getState().userDetails).toEqual({});
  expect(navigate).toHaveBeenLastCalledWith('Login');
  // Ends the request that was left open, so that it does not reach into the next test.
  arrive({});
});

// The numbers are milliseconds before the registration and before the refusal start. In the first
// row the registration is under way 50 ms earlier, so the removal has to wait for it; in the
// second it begins 30 ms into the sign-out and must not be sent, or must be removed.
test.each([
  ['had been sent before the refusal', 0, 50],
  ['began while the parent was being signed out', 30, 0],
])('a refused account leaves no phone registered: the registration %s', async (_, registering, refusing) => {
  const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
  const phones = new Set<string>();
  await signIn();
  answers.addOrUpdateUserDevice = async ({ deviceID }) => {
    // Looked up when the request comes in, 200 ms before the phone is added: a registration sent
    // in time still counts after the token is gone. A removal that did not wait would delete too
    // early.
    const isSignedIn = await getAuthToken();
    await pause(200);
    if (isSignedIn) phones.add(deviceID);
    return {};
  };
  answers.removeUserDevice = async ({ deviceId }) => {
    phones.delete(deviceId);
    await pause(100);
    return {};
  };
  // A parent without any children is the refused account.
  answers.me = () => user(1);
  const register = pause(registering).then(() =>
    initPushNotification(device => store.dispatch(addOrUpdateUserDevice(device))),
  );
  await pause(refusing);
  await store.dispatch(redirectByAuthStatus({ navigate }));
  await register;
  // The role is known from the sign-in, so the start may return before the answer and the sign-out
  // that follows from it.
  while (await getAuthToken()) await pause(50);
  // Longer than the 200 ms a registration takes, so one that slipped through would be in `phones`
  // by now.
  await pause(250);
  await waitFor(() => expect([...phones]).toEqual([]));
});

test("another parent's sign-in runs the steps that the former one's session ended without", async () => {
  const step = jest.fn();
  onSignOut('a step', step);
  await signIn();
  await signIn();
  // Both sign-ins so far were parent 1, so the family's data may stay and no step is due. Parent 2
  // below makes it run, once.
  expect(step).not.toHaveBeenCalled();
  answers.me = () => user(2, relation(5));
  await signIn('b@example.com');
  expect(step).toHaveBeenCalledTimes(1);
  expect(store.getState().userDetails.data?.me?.ID).toBe(2);
});

test.each<[string, object, boolean]>([
  ['refused', refusal('incorrect password'), true],
  ['not answered', { status: 500 }, false],
])(
  'of a session that the backend has ended, the stored password %s, all goes: %s',
  async (_, answer, goes) => {
    // With `loginQuery` the request layer can try the stored password when a token is turned down;
    // `endSession` is what it calls when that fails for good.
    register({ endSession: () => void store.dispatch(endSession()), loginQuery: gqlLogin });
    await signIn();
    answers = { me: () => refusal('invalid or expired token'), login: () => answer };
    navigate.mockClear();
    await store.dispatch(fetchUserDetails());
    // In the row where everything stays, the state is right from the start and `waitFor` would
    // pass at once. The pause gives a wrong sign-out time to happen.
    await new Promise(resolve => setTimeout(resolve, 100));
    await waitFor(async () => {
      const left = [await getAuthToken(), await getLogCred(), await getItem('userData')].map(Boolean);
      // Three times false when all must go, three times true when all must stay.
      expect(left).toEqual(Array(3).fill(!goes));
      expect(Boolean(store.getState().userDetails.data)).toBe(!goes);
      expect(store.getState().customAlert.isVisible).toBe(goes);
      expect(navigate.mock.calls).toEqual(goes ? [['Login']] : []);
    });
  },
);

test('a phone without push signs out all the same', async () => {
  await signIn();
  jest.mocked(getPushToken).mockRejectedValueOnce(new Error('no push service'));
  await store.dispatch(signOutUser());
  expect(await getAuthToken()).toBeNull();
});

// None of the answers carries a token, so neither function gets as far as storing one. With `{
// data: {} }`, for example, `tokenOf` throws, and the catch makes it false.
test.each<[string, object]>([
  ['an outage', { status: 503 }],
  ['an empty result', { data: {} }],
  ['a refusal', refusal('in use', 'ERR_USER_OMNIGATE_UID_MISMATCH')],
])('%s links no accounts, and signs nobody in', async (_, answer) => {
  await signIn();
  answers = { linkUserWithOmniGateAndLogin: () => answer, linkUserWithOmniGate: () => answer };
  expect(await store.dispatch(linkUserWithOmniGate('a@example.com', 'id-token'))).toBe(false);
  expect(await store.dispatch(linkUserWithOmniGateAndLogin('b@example.com', 'x', 'id-token'))).toBe(false);
  expect(store.getState().loginWithOmnigate).toEqual({});
  expect(await getAuthToken()).toBe('token-a');
  // The second call used another address, so this also shows that its credentials never replaced
  // the stored ones.
  expect(await getLogCred()).toMatchObject({ userMail: 'a@example.com', userPass: 'secret' });
});

test('a changed password is the one that is kept', async () => {
  await signIn();
  answers.changePassword = async () => {
    // The old sign-in may end before the reply is here.
    expect(await getLogCred()).toMatchObject({ userPass: 'secret', nextPass: 'next' });
    return { data: { changePassword: false } };
  };
  await store.dispatch(changeUserPassword('secret', 'next'));
  expect(await getLogCred()).toMatchObject({ userPass: 'secret' });
  // One is inside the answer above and two are in the test. The count fails if the password was
  // never sent, which the other two might not notice.
  expect.assertions(3);
  answers.changePassword = () => ({ data: { changePassword: true } });
  await store.dispatch(changeUserPassword('secret', 'next'));
  expect(await getLogCred()).toEqual({ userMail: '1@example.com', userPass: 'next' });
});

test('a phone number that was changed elsewhere is not the one whose code got no answer', async () => {
  const withNumber = (mobilePhone: string) => {
    const { me } = user(1, relation(1)).data;
    return () => ({ data: { me: { ...me, mobilePhone } } });
  };
  answers.me = withNumber('90000000');
  await signIn();
  // The code gets no answer, so only the number in the profile can tell whether it worked. It did
  // change, from 90000000 to 98888888, but not to the 91111111 that was asked for.
  answers = { validateOTP: () => ({ status: 500 }), me: withNumber('98888888') };
  expect(await store.dispatch(getOtpValidation(1, '123456', '91111111'))).toBeUndefined();
  answers.me = withNumber('91111111');
  expect(await store.dispatch(getOtpValidation(1, '123456', '91111111'))).toBeTruthy();
});

test('a sign-out that could not remove the secrets says so', async () => {
  await signIn();
  // Fails for each attempt, not just the first, so trying again does not help the sign-out.
  jest.spyOn(secureStore, 'removeItem').mockRejectedValue(new Error('locked'));
  await store.dispatch(signOutUser());
  expect(store.getState().error).toMatchObject({
    isVisible: true,
    errorMessage: expect.stringMatching(/kept your sign-in/),
  });
  expect(navigate).toHaveBeenLastCalledWith('Login');
  // Otherwise the sign-out before the next test would fail in the same way.
  jest.mocked(secureStore.removeItem).mockRestore();
});

// Child 1 gives centre 10 + 1 and level 3, both as strings. Child 2 has an empty `currentLevel`
// and must add nothing, not even an "undefined". Neither has a class, so that list is empty.
test('the flag service learns ids as texts, and only those that there are', async () => {
  const { me } = user(1, relation(1), relation(2, { level: 0 })).data;
  jest.spyOn(device, 'getDeviceId').mockResolvedValue('phone-1');
  expect(await featureFlagAttributes(me)).toMatchObject({
    deviceId: 'phone-1',
    classIds: [],
    centreIds: ['11'],
    levelIds: ['3'],
  });
});

test('an answer without a token lets nobody in, and says so', async () => {
  // A success by its status and without errors: only the empty token tells that nobody was let in.
  answers.login = () => token('login', '');
  await signIn();
  expect(await getAuthToken()).toBeFalsy();
  expect(store.getState().error).toMatchObject({ isVisible: true, errorMessage: 'Something went wrong' });
});
