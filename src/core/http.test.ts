/*
 * Runs `send` against a stubbed `globalThis.fetch` and checks either the data it hands back or the
 * error it raises. No test puts the real `fetch` back, so each one sets its own stub before it
 * sends. The last group reads `now()` as well, because a reply to `send` can also correct the
 * app's clock.
 */
import { now } from './dates';
import { NO_ANSWER, send } from './http';

test('what is null in a reply is left out, but a list of answers keeps its places', async () => {
  const body = {
    data: {
      posts: [null, { ID: 1, type: null, images: { data: null } }],
      drafts: [null],
      addresses: [null, 'b.jpg'],
      seen: null,
    },
    count: 0,
  };
  globalThis.fetch = (async () => new Response(JSON.stringify(body))) as typeof fetch;
  // `addresses` keeps its null because it holds a string; `posts` and `drafts` hold no plain value
  // and lose theirs. The strict comparison also fails on a member left as undefined.
  expect((await send({ url: 'https://backend' })).data).toStrictEqual({
    data: { posts: [{ ID: 1, images: {} }], drafts: [], addresses: [null, 'b.jpg'] },
    count: 0,
  });
});

/**
 * Ignores the abort signal, so only the timer in `send` can end the wait.
 */
const never = () => new Promise<never>(() => {});

test.each([
  ['no reply', never],
  ['a reply that breaks off', async () => ({ status: 200, headers: new Map(), text: never })],
])('%s ends in time, though the phone never says so', async (_, fetched) => {
  globalThis.fetch = fetched as any;
  await expect(send({ url: 'https://backend', timeout: 20 })).rejects.toThrow(NO_ANSWER);
});

test('half an answer is none, and no page that speaks of maintenance', async () => {
  globalThis.fetch = (async () => new Response('{"data": {"posts": [{"ID"')) as typeof fetch;
  await expect(send({ url: 'https://backend' })).rejects.toThrow(NO_ANSWER);
});

test.each([
  [503, 503],
  [200, NO_ANSWER],
])('a page is an answer only where it says that the backend is away: %i', async (status, answer) => {
  globalThis.fetch = (async () => new Response('<html>Back soon</html>', { status })) as typeof fetch;
  const sent = send({ url: 'https://backend' });
  // Folds both outcomes into one value: the status of a reply, or the message of an error.
  expect(
    await sent.then(
      reply => reply.status,
      error => error.message,
    ),
  ).toBe(answer);
});

test('a null that is named stays', async () => {
  const body = { events: [{ ID: 1, deadline: null, place: null }, { ID: 2 }] };
  globalThis.fetch = (async () => new Response(JSON.stringify(body))) as typeof fetch;
  const { data } = await send({ url: 'https://backend', nulls: ['deadline'] });
  expect(data).toStrictEqual({ events: [{ ID: 1, deadline: null }, { ID: 2 }] });
});

describe('a phone whose clock is wrong', () => {
  const answer = async (body: string, date: string, method = 'POST') => {
    globalThis.fetch = (async () => new Response(body, { headers: { date } })) as typeof fetch;
    await send({ url: 'https://backend', method }).catch(() => {});
    return now().format('YYYY-MM-DD HH:mm');
  };
  beforeAll(() => void jest.useFakeTimers({ now: new Date(2024, 0, 10, 12, 5) }));
  afterAll(() => void jest.useRealTimers());

  test('follows the server, and nobody else', async () => {
    // Written as local time, so the expected texts hold in any time zone.
    const told = new Date(2024, 0, 9, 23, 55).toUTCString();
    expect(await answer('<html>Please sign in</html>', told)).toBe('2024-01-10 12:05');
    expect(await answer('{}', told, 'GET')).toBe('2024-01-10 12:05');
    expect(await answer('{}', told)).toBe('2024-01-09 23:55');
    // The phone's clock is now right. A correction kept from before, 12 hours 10 minutes back,
    // would show 11:46.
    jest.setSystemTime(new Date(2024, 0, 9, 23, 56));
    expect(await answer('{}', new Date(2024, 0, 9, 23, 56).toUTCString())).toBe('2024-01-09 23:56');
  });
});
