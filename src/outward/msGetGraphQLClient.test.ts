/*
 * Drives the GraphQL clients through a faked fetch that hands out scripted replies, then checks
 * the outcome and the headers that were sent. A test queues its replies first, in the order its
 * requests will go out, since each call takes the next one. Storage is shared too and emptied
 * before each test, so a test that needs a token or an extra header sets it itself. The last cases
 * leave the network aside and check how a list of promises is waited for.
 */
import { ExtraHeaderStore, getGraphQLClient } from './graphqlClient';
import { msGetGraphQLClient } from './msGetGraphQLClient';
import { PromiseUtil } from './PromiseUtil';
import { clearAll, setAuthToken } from '../core/storage';

const answers: { status: number; body: object }[] = [];
/**
 * With the queue empty this returns undefined, and taking that apart below throws, so one request
 * too many fails like a lost connection.
 */
const fetched = jest.fn((_url: string, _init: { headers: object }) => answers.shift()!);
global.fetch = (async (url: string, init: any) => {
  const { status, body } = fetched(url, init);
  return { status, headers: new Map(), text: async () => JSON.stringify(body) };
}) as any;

const down = { status: 500, body: {} };
const good = { status: 200, body: { data: { saved: 1 } } };
const refused = { status: 200, body: { data: {}, errors: [{ message: 'No such child' }] } };

beforeEach(async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0);
  // Replies can be left over: after three failures the success queued fourth is never taken, and
  // the next test would get it first.
  answers.length = 0;
  fetched.mockClear();
  await clearAll();
});

test('asks three times, changes too, and sends no bearer when nobody is signed in', async () => {
  answers.push(down, down, good);
  await expect(msGetGraphQLClient().mutate({ mutation: 'mutation { save }' })).resolves.toEqual(good.body);
  expect(fetched).toHaveBeenCalledTimes(3);
  expect(fetched.mock.calls[0][1].headers).toEqual({ 'content-type': 'application/json' });

  answers.push(down, down, down, good);
  await expect(msGetGraphQLClient().query({ query: '{ save }' })).rejects.toThrow('500');
});

test("the backend's errors come with a query's answer, are raised by a change, and left out of a watch", async () => {
  await setAuthToken('key');
  answers.push(refused, refused, refused);
  const client = msGetGraphQLClient();
  await expect(client.query({ query: '{ child }' })).resolves.toEqual(refused.body);
  await expect(client.mutate({ mutation: 'mutation { child }' })).rejects.toThrow('No such child');
  const told = await new Promise(tell => client.watchQuery({ query: '{ child }' }).subscribe(tell));
  expect(told).toEqual({ data: {} });
  expect(fetched.mock.calls[0][1].headers).toMatchObject({ authorization: 'Bearer key' });
});

test("without the token a query raises the backend's errors too; a change is sent once", async () => {
  await setAuthToken('key');
  await ExtraHeaderStore.setAdditionalHeader('X-App', 'staff');
  answers.push(refused, refused, down);
  await expect(getGraphQLClient().query({ query: '{ child }' })).resolves.toEqual(refused.body);
  await expect(getGraphQLClient(false).query({ query: '{ child }' })).rejects.toThrow('No such child');
  await expect(getGraphQLClient().mutate({ mutation: 'mutation { save }' })).rejects.toThrow('500');
  const headers = fetched.mock.calls.map(([, init]) => init.headers);
  // Arrays match only at equal length, so these three entries also prove that the change went out
  // once.
  expect(headers).toMatchObject([
    { 'X-App': 'staff', authorization: 'Bearer key' },
    { 'X-App': 'staff' },
    {},
  ]);
  // Extra keys pass toMatchObject, so the missing header needs a check of its own.
  expect(headers[1]).not.toHaveProperty('authorization');
});

test('what a REST service should answer is never sent, token and all, to nowhere', async () => {
  await setAuthToken('key');
  const query = '{ person @rest(type: "Person", path: "/people/1") { name } }';
  await expect(msGetGraphQLClient().query({ query })).rejects.toThrow('MS_API_URL');
  expect(fetched).not.toHaveBeenCalled();
});

// The lists are built by functions so that the rejected promise is made inside its test, where it
// is waited for at once.
test.each([
  ['nothing', () => [], {}],
  [
    'a failure among others',
    () => [1, Promise.reject('lost'), Promise.resolve(2)],
    { fulfilled: [1, 2], rejected: ['lost'] },
  ],
  ['what is no list', () => undefined, expect.stringMatching(/undefined/)],
])('waits for %s', async (_, results: () => any, outcome) => {
  expect(await PromiseUtil.allSettled(results())).toEqual(outcome);
});
