/*
 * Drives `graphQLQueryOrMutation` against a backend in memory, mostly to check the silent renewal
 * of a session. The replaced `fetch` records every request in `sent` and has it answered by
 * `login` or by `backend`, two variables that a test swaps for its case. Each test starts with the
 * token "old", stored credentials and a backend that accepts only "new", so a plain call is
 * refused, signs in and is repeated. What the parent would notice is read from the recorded
 * actions and the registered callbacks.
 */
import { firebaseLogEvent } from './analytics';
import { AppConstants, ERR_UNAUTHORISED_OMNIGATE } from './constants/app';
import { bannerChanged, loaderChanged, ShowErrorWithLog } from './errors';
import { ExtraHeaderStore, graphQLQueryOrMutation } from './graphql';
import { log } from './log';
import { register } from './registry';
import { session, SessionEnded } from './session';
import { clearAll, followMail, getAuthToken, setAuthToken, setLogCred } from './storage';
import type { Dispatch } from './types';

// Jest lifts this above the imports, so the modules under test get the mock as well; a later test
// searches its calls for secrets.
jest.mock('./log', () => ({ log: jest.fn() }));
jest.mock('./analytics', () => ({ firebaseLogEvent: jest.fn(async () => {}) }));

interface Sent {
  query: string;
  variables?: Record<string, unknown>;
  token?: string;
  headers: Record<string, string>;
}
type Answer = { status?: number; body: unknown };

const refused = (message: string, extensions = {}): Answer => ({
  body: { data: null, errors: [{ message, extensions }] },
});
/**
 * Waits in real time, which works because fake timers are switched on only inside the tests that
 * need them.
 */
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

const sent: Sent[] = [];
const actions: { type: string; payload?: any }[] = [];
const navigate = jest.fn();
const endSession = jest.fn();
const signOut = jest.fn(async () => {});
let backend: (request: Sent) => Answer | Promise<Answer>;
let login: (request: Sent) => Answer | Promise<Answer>;

/**
 * Runs thunks at once and records plain actions. The registered `signOutUser` returns a function,
 * so `signOut` is reached through here.
 */
const dispatch = ((action: any) =>
  typeof action === 'function' ? action(dispatch, () => ({})) : actions.push(action)) as Dispatch;
const banners = () =>
  actions.filter(({ type }) => type === bannerChanged.type).map(a => a.payload.errorMessage);
const logins = () => sent.filter(({ query }) => query === 'LOGIN');
const others = () => sent.filter(({ query }) => query !== 'LOGIN');

global.fetch = (async (
  _url: string,
  { headers, body }: { headers: Record<string, string>; body: string },
) => {
  // `token` stays undefined when a request has no `authorization` header, which lets tests tell
  // "no bearer" from a wrong one.
  const request = { ...JSON.parse(body), headers, token: headers.authorization?.replace('Bearer ', '') };
  sent.push(request);
  // A rejected promise from either answerer makes `fetch` itself reject, which is how a test plays
  // a lost connection.
  const answer = await (request.query === 'LOGIN' ? login : backend)(request);
  // A string goes out as it is, so that a test can send a web page or text that isn't JSON.
  const text = typeof answer.body === 'string' ? answer.body : JSON.stringify(answer.body);
  return { status: answer.status ?? 200, headers: new Map(), text: async () => text };
}) as any;

beforeEach(async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0);
  // Has to come before the token and the credentials are stored, since it would wipe them.
  await clearAll();
  await setAuthToken('old');
  await setLogCred({ userMail: 'mei@example.com', userPass: 'sandpit' });
  register({ navigate, signOutUser: () => signOut, endSession, loginQuery: 'LOGIN' });
  // Forgets the calls made so far but keeps the implementations, so `Math.random` still gives 0.
  jest.clearAllMocks();
  // Empties both arrays in place, because the helpers above hold on to these very arrays.
  sent.length = actions.length = 0;
  login = () => ({ body: { data: { login: 'new' } } });
  backend = ({ token }) =>
    token === 'new' ? { body: { data: { ok: true } } } : refused('invalid or expired token');
});

/**
 * By default a query resolves with the errors in its result, while `change` rejects with them.
 */
const ask = (options = {}) => graphQLQueryOrMutation({ dispatch, params: { query: 'Q' }, ...options });
const change = (options = {}) =>
  graphQLQueryOrMutation({ dispatch, params: { mutation: 'M' }, query: false, ...options });

test.each([
  ['queries refused in their result', ask, 'invalid or expired token'],
  ['mutations refused with a failure', change, 'unauthorized'],
  ['mutations that come too late', change, 'invalid or expired token'],
])('twenty %s need one login, and every repeat carries the new token', async (_, call, message) => {
  let number = 0;
  // Counts the refused requests: the first 15 are answered at once, the last five after 40 ms,
  // when the login is over. Those five have to take the stored token instead of signing in again.
  backend = async ({ token }) => {
    if (token === 'new') return { body: { data: { ok: true } } };
    // The last refusals arrive when the new token is long stored.
    if (++number > 15) await pause(40);
    return refused(message);
  };
  const results = await Promise.all(Array.from({ length: 20 }, () => call()));
  expect(results).toEqual(Array(20).fill({ data: { ok: true } }));
  expect(logins()).toHaveLength(1);
  expect(logins()[0]).toMatchObject({ variables: { email: 'mei@example.com', password: 'sandpit' } });
  // The login itself goes out without the expired bearer.
  expect(logins()[0].token).toBeUndefined();
  // All twenty first attempts precede the first repeat, and each is repeated just once: 20 + 20
  // requests.
  expect(others().map(({ token }) => token)).toEqual([...Array(20).fill('old'), ...Array(20).fill('new')]);
  expect(await getAuthToken()).toBe('new');
  expect(banners()).toEqual([]);
  expect(firebaseLogEvent).toHaveBeenCalledWith(true, 'mei@example.com', '');
});

// `told` is how often `endSession` should run. It is 0 where the parent left of her own accord: a
// login that answers late must neither bring back a token after sign-out nor remove the one of the
// next parent.
test.each<[string, () => unknown, string | null, told?: number]>([
  ['the login is refused', () => (login = () => refused('incorrect password')), null, 1],
  ['no credentials are stored', () => setLogCred(null as any), null, 1],
  [
    'the parent signs out meanwhile',
    () => (login = async () => (await clearAll(), { body: { data: { login: 'new' } } })),
    null,
  ],
  [
    'another parent signs in meanwhile',
    () => (login = () => (void clearAll(), void setAuthToken('theirs'), refused('incorrect password'))),
    'theirs',
  ],
])('what is left of the token when %s', async (_, arrange, token, told = 0) => {
  await arrange();
  backend = () => refused('unauthorized');
  // Turns each failure into a value, so that all three outcomes can be checked. Three calls fail
  // together, yet the app is told only once.
  const calls = [change(), ask(), change()].map(call => call.catch(e => e));
  for (const outcome of await Promise.all(calls)) expect(outcome).toBeInstanceOf(SessionEnded);
  expect(await getAuthToken()).toBe(token);
  expect(banners()).toEqual([]);
  expect(endSession).toHaveBeenCalledTimes(told);
});

// Without stored credentials the app can't renew the session, so ending it by mistake would force
// a sign-in. A missing role, a sentence that merely contains "unauthorized", an error beside
// usable data and a status of 422 must all leave the token alone.
test.each([
  ['a role', refused('insufficient role to access this endpoint')],
  ['a change', refused('You are unauthorized to change this')],
  ['one part', { body: { data: { child: { ID: 1 } }, errors: [{ message: 'unauthorized' }] } }],
  ['a request', { status: 422, body: {} }],
])('the refusal of %s ends no session that only the parent can renew', async (_, answer) => {
  await setLogCred(null as any);
  backend = () => answer;
  const outcome = await ask().catch(e => e);
  expect(outcome).not.toBeInstanceOf(SessionEnded);
  expect([await getAuthToken(), banners().length]).toEqual(['old', 1]);
  expect(endSession).not.toHaveBeenCalled();
});

// None of these says that the password is wrong, not even the 401, whose body is a web page. The
// call fails, but the session has to survive.
test.each<[string, () => Answer | Promise<Answer>, string]>([
  ['cannot be reached', () => Promise.reject(new Error('offline')), 'Network request failed'],
  ['answers nothing', () => ({ body: { data: { login: null } } }), 'Unexpected end of JSON input'],
  [
    "gets a portal's page",
    () => ({ status: 401, body: '<!DOCTYPE html><p>Sign in to the Wi-Fi' }),
    'Network request failed',
  ],
  ['is one too many', () => ({ status: 429, body: 'Slow down' }), 'Response not successful'],
])('a login that %s sends nobody to the door', async (_, answer, message) => {
  login = answer;
  await expect(ask()).rejects.toThrow(`Network error: ${message}`);
  expect(endSession).not.toHaveBeenCalled();
  login = () => ({ body: { data: { login: 'new' } } });
  // Succeeds only if the failed login has left the credentials in place and doesn't block a later
  // one.
  expect(await ask()).toEqual({ data: { ok: true } });
});

// The backend refuses `userPass` here, so the renewal has to go on to `nextPass` before it gives
// up.
test('a renewal tries the password whose change nobody has confirmed yet', async () => {
  await setLogCred({ userMail: 'mei@example.com', userPass: 'sandpit', nextPass: 'next' });
  login = ({ variables }) =>
    variables?.password === 'next' ? { body: { data: { login: 'new' } } } : refused('incorrect password');
  expect(await ask()).toEqual({ data: { ok: true } });
  expect(endSession).not.toHaveBeenCalled();
});

test('a renewal tries the address that the centre has given the parent since she typed hers', async () => {
  await followMail('mei.tan@example.com');
  // Accepts only the newer address and answers the typed one like an unknown user, so that refusal
  // must not end the session yet.
  login = ({ variables }) =>
    variables?.email === 'mei.tan@example.com'
      ? { body: { data: { login: 'new' } } }
      : refused(AppConstants.INVALID_LOGIN);
  expect(await ask()).toEqual({ data: { ok: true } });
  expect(endSession).not.toHaveBeenCalled();
});

// All three go through `change`, so it is the text of the operation that tells a query from a
// mutation. A mutation is sent once, since its first send may have taken effect, unless
// `isRepeatable` allows more.
test.each([
  ['a query', 'query { a }', {}, 3],
  ['a change', 'mutation { a }', {}, 1],
  ['a change that may happen twice', 'mutation { a }', { isRepeatable: true }, 3],
])('%s whose reply is lost', async (_, mutation, options, times) => {
  backend = () => Promise.reject(new Error('lost'));
  await expect(change({ params: { mutation }, ...options })).rejects.toMatchObject({ isUnclear: true });
  expect(sent).toHaveLength(times);
});

test.each([
  ['a query', 'query { a }', 2],
  ['a change', 'mutation { a }', 1],
])('%s that nobody answers ends within half a minute', async (_, mutation, times) => {
  jest.useFakeTimers();
  const answering = global.fetch;
  // Settles only when its signal is aborted, so the request ends by the caller's own time limit or
  // not at all.
  global.fetch = jest.fn(
    (_url, { signal }: any) =>
      new Promise((_resolve, reject) => signal.addEventListener('abort', () => reject(new Error('aborted')))),
  ) as any;
  const failure = change({ params: { mutation } }).catch(e => e);
  // Within these 30 seconds a query gets a second attempt, while a mutation gets none.
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await failure).toMatchObject({ isUnclear: true });
  expect(global.fetch).toHaveBeenCalledTimes(times);
  global.fetch = answering;
  jest.useRealTimers();
});

// One first run and three repeats, each after a login of its own, make four requests and three
// logins. The limit keeps a backend that refuses even fresh tokens from causing an endless loop.
test('a query that stays refused runs four times, signs in three times, then says so', async () => {
  backend = () => refused('unauthorized');
  expect(await ask()).toMatchObject({ errors: [{ message: 'unauthorized' }] });
  expect(others()).toHaveLength(4);
  expect(logins()).toHaveLength(3);
  expect(banners()).toHaveLength(1);
});

// The last column counts all requests: three attempts at the call, or one refused call followed by
// three attempts at the login.
test.each([
  ['the call', () => (backend = () => ({ status: 503, body: 'down' })), 3],
  ['the silent login', () => (login = () => ({ status: 502, body: 'down' })), 1 + 3],
])('%s that finds the backend down leads to the maintenance screen', async (_, arrange, requests) => {
  arrange();
  const result = await ask({ shouldShowLoader: true });
  expect(navigate).toHaveBeenCalledWith('Maintenance');
  // The caller gets false instead of an exception, so it has to check the result before reading
  // data from it.
  expect(result).toBe(false);
  expect(sent).toHaveLength(requests);
  const loader = actions.filter(({ type }) => type === loaderChanged.type);
  expect(loader[0].payload.isVisible).toBe(true);
  // The loader has to be hidden on this path too, or it would cover the maintenance screen.
  expect(loader.at(-1)?.payload.isVisible).toBe(false);
});

// `shown` is the number of banners. A web page counts as no connection even with status 200, while
// other unreadable text is reported as broken JSON. An invalid login is raised without a banner.
test.each<[string, () => Answer | Promise<Answer>, string, number]>([
  ['no connection', () => Promise.reject(new Error('x')), 'Network error: Network request failed', 1],
  ['a page', () => ({ body: '<html>' }), 'Network error: Network request failed', 1],
  ['an unreadable reply', () => ({ body: 'Hello' }), 'Network error: Unexpected end of JSON input', 1],
  [
    'a refused request',
    () => ({ status: 400, body: {} }),
    'Network error: Response not successful: Received status code 400',
    1,
  ],
  ['a server error', () => refused('no such child'), 'no such child', 1],
  ['an invalid login', () => refused(AppConstants.INVALID_LOGIN), AppConstants.INVALID_LOGIN, 0],
])('%s is raised in known words', async (_, answer, message, shown) => {
  backend = answer;
  await expect(change()).rejects.toMatchObject({ message });
  expect(banners()).toHaveLength(shown);
});

test('a call without the bearer sends none, raises errors, and a signed-out app shows no banner', async () => {
  await clearAll();
  await ExtraHeaderStore.setAdditionalHeader('X-App', Promise.resolve('org.parents'));
  backend = () => refused('unauthorized');
  // With `auth: false` even a query rejects, and "unauthorized" starts no login, as the single
  // request shows.
  await expect(ask({ auth: false })).rejects.toMatchObject({ graphQLErrors: [{ message: 'unauthorized' }] });
  expect(sent).toHaveLength(1);
  expect(sent[0].token).toBeUndefined();
  expect(sent[0].headers).toMatchObject({ 'X-App': 'org.parents' });
  expect(banners()).toEqual([]);
});

// An error rejects such a call only when no data came with it; here the list and the error are
// both handed over.
test('what came beside an error is the answer to a question without the bearer, too', async () => {
  const body = { data: { list: [1] }, errors: [{ message: 'no colours' }] };
  backend = () => ({ body });
  expect(await ask({ auth: false })).toEqual(body);
  expect(sent).toHaveLength(1);
});

// The message is replaced inside `graphQLErrors`, so a caller has to compare with the `_FE`
// wording and not with the backend's.
test('a repeated password reaches the caller in words that a parent understands', async () => {
  backend = () => refused(AppConstants.CHANGE_PASSWORD_ERROR);
  const graphQLErrors = [{ message: AppConstants.CHANGE_PASSWORD_ERROR_FE }];
  await expect(change()).rejects.toMatchObject({ graphQLErrors });
});

test('a deleted sign-on association signs the parent out', async () => {
  backend = () => refused('gone', { errorCode: ERR_UNAUTHORISED_OMNIGATE });
  jest.useFakeTimers();
  expect(await ask()).toBeUndefined();
  expect(banners()).toHaveLength(1);
  // The banner is there at once, but the sign-out follows after 1500 ms: not yet at 1499, and then
  // with one more.
  jest.advanceTimersByTime(1499);
  expect(signOut).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(signOut).toHaveBeenCalled();
  jest.useRealTimers();
});

// One secret lies inside `giro` and the other at the top, so names are masked at any depth shown
// here. The failure has to carry the names along, because `ShowErrorWithLog` reads them from
// `e.secrets`.
test('variables named as secret stay out of the log, also when the caller reports the failure', async () => {
  backend = () => refused('failed');
  const variables = { giro: { accountNo: '123-456', bank: 7 }, holder: 'Mei Tan' };
  await change({ params: { mutation: 'M', variables }, secrets: ['accountNo', 'holder'] }).catch(e =>
    ShowErrorWithLog({ e, extraData: { params: variables } }),
  );
  // Masking must work on a copy: the backend still gets the real values.
  expect(sent[0].variables).toEqual(variables);
  const logged = JSON.stringify(jest.mocked(log).mock.calls);
  // The harmless neighbour appears in both log entries, which proves that the variables were
  // logged at all and not just left out.
  expect(logged.match(/"bank":7/g)).toHaveLength(2);
  expect(logged).not.toMatch(/123-456|Mei Tan/);
});

test.each([
  ['has left', 'answered', clearAll, { body: { data: { child: 'Ann' } } }],
  ['has left', 'refused', clearAll, refused('unauthorized')],
  // Nor is it asked again in the other one's name.
  ['another one follows', 'refused', async () => void session.signIns++, refused('unauthorized')],
])('what was asked for a parent who %s is dropped when it is %s', async (_, _how, leave, answer) => {
  // The parent changes while the request is under way, so the reply arrives in a session that
  // isn't the one that asked.
  backend = async () => {
    await leave();
    await setAuthToken('theirs');
    return answer;
  };
  await expect(change()).rejects.toThrow(SessionEnded);
  // Neither a login nor a repeat may follow, as either would act with the token "theirs".
  expect(sent).toHaveLength(1);
  expect(banners()).toEqual([]);
});
