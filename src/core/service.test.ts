/*
 * Runs the REST client against a fake `fetch` and checks both what it sends and what it makes of
 * the reply. The bearer token comes from the real `storage` module, so tests change the session by
 * writing or clearing it there. Calls that find their token expired also pass through the sign-in
 * of `graphql.ts`, which uses the same fake.
 */
import { makeServiceClient } from './service';
import { SessionEnded } from './session';
import { clearAll, setAuthToken, setLogCred } from './storage';

jest.mock('./log', () => ({ log: jest.fn() }));
jest.mock('./analytics', () => ({ firebaseLogEvent: async () => {} }));

const fetched = jest.fn();
/**
 * The body is given as text even where it is JSON, because telling JSON, an empty body and a page
 * apart is the client's work.
 */
const answer = (status: number, text: string) =>
  fetched.mockResolvedValue({ status, headers: new Map([['x-page', '1']]), text: async () => text });
global.fetch = fetched;

const client = makeServiceClient({ baseURL: 'https://child/v1' });

beforeEach(async () => {
  // A reset drops the canned reply as well as the recorded calls. The token is set anew because
  // some tests clear the storage.
  fetched.mockReset();
  await setAuthToken('token');
});

// The first case covers the query text: an array repeats its name with `[]`, `&` inside a value
// becomes `%26`, and an undefined parameter is left out.
test.each([
  [
    'get',
    () => client.get('/a', { page: 1, ids: [4, 5], q: 'a&b', none: undefined }),
    'GET',
    '/a?page=1&ids[]=4&ids[]=5&q=a%26b',
    undefined,
  ],
  ['post', () => client.post('/a', { child_ids: [1] }), 'POST', '/a', '{"child_ids":[1]}'],
  ['put', () => client.put('/a'), 'PUT', '/a', undefined],
  ['delete', () => client.delete('/a', { data: { id: 1 } }), 'DELETE', '/a', '{"id":1}'],
])('%s sends JSON with the bearer and resolves to the whole reply', async (_, call, method, path, body) => {
  answer(200, '{"data":[],"totalCount":0}');
  const reply = { status: 200, headers: { 'x-page': '1' }, data: { data: [], totalCount: 0 } };
  expect(await call()).toEqual(reply);
  const headers = {
    'Content-Type': 'application/json',
    Accept: 'application/json',
    authorization: 'Bearer token',
  };
  const url = `https://child/v1${path}`;
  expect(fetched).toHaveBeenCalledWith(url, expect.objectContaining({ method, headers, body }));
});

test('a refusal is raised with the reply, and never with the bearer', async () => {
  answer(409, '{"message":"taken"}');
  const failure = await client.post('/a', { id: 1 }).catch(e => e);
  expect(failure).toMatchObject({
    message: 'Network error: Response not successful: Received status code 409',
    config: { method: 'post', url: '/a', data: { id: 1 } },
    response: { status: 409, data: { message: 'taken' } },
  });
  // `config` and `response` are fields of the error and end up in its JSON, so the token must not
  // get into `config`; `call` adds it only to the headers it sends.
  expect(JSON.stringify(failure)).not.toContain('Bearer');
  // `request` raises the bare body of the refusal, where the other methods raise a
  // `ServiceFailure`.
  await expect(client.request({ url: '/a' })).rejects.toEqual({ message: 'taken' });
});

// Status 200 alone proves nothing: with an HTML body the service may or may not have acted, so the
// failure is marked unclear.
test('a page in the place of an answer is none; an empty answer is one', async () => {
  answer(200, '<html>We are being updated</html>');
  await expect(client.post('/read/1')).rejects.toMatchObject({
    message: 'Network error: Network request failed',
    isUnclear: true,
  });
  answer(200, '');
  expect((await client.post('/read/1')).data).toBe('');
});

test('a call whose token had expired is sent once more with a new one, any other only once', async () => {
  // The sign-in for a new token needs these credentials.
  await setLogCred({ userMail: 'a@example.com', userPass: 'secret' });
  const reply = (status: number, text: string) => ({ status, headers: new Map(), text: async () => text });
  fetched.mockImplementation(async (url: string, { headers }: { headers: Record<string, string> }) => {
    // Whatever does not go to the service counts as the sign-in and is answered with the new
    // token.
    if (!url.startsWith('https://child')) return reply(200, '{"data":{"login":"new"}}');
    return headers.authorization === 'Bearer new' ? reply(200, '{"data":[1]}') : reply(401, '{}');
  });
  expect((await client.post('/a', { id: 1 })).data).toEqual({ data: [1] });
  // The refused call, the sign-in and the repeated call.
  expect(fetched).toHaveBeenCalledTimes(3);

  fetched.mockClear();
  // Without a token a 401 cannot mean an expired one, so the client raises it after a single
  // request.
  await clearAll();
  await expect(client.get('/a')).rejects.toMatchObject({ response: { status: 401 } });
  expect(fetched).toHaveBeenCalledTimes(1);
});

test('a service that does not answer in time fails', async () => {
  // This promise never resolves and fails only on abort, so the test ends only if the client's own
  // timeout, here 10 ms, fires.
  fetched.mockImplementation(
    (_, { signal }: RequestInit) =>
      new Promise((_resolve, reject) =>
        signal!.addEventListener('abort', () => reject(new Error('aborted'))),
      ),
  );
  const hasty = makeServiceClient({ timeout: 10 });
  await expect(hasty.get('/a')).rejects.toThrow('Network error: Network request failed');
});

test('an answer for a parent who has left is dropped', async () => {
  fetched.mockImplementation(async () => {
    // The parent leaves while the reply is under way. The check after `send` then throws, although
    // the status is 200.
    await clearAll();
    return { status: 200, headers: new Map(), text: async () => '{}' };
  });
  await expect(client.get('/a')).rejects.toThrow(SessionEnded);
});
