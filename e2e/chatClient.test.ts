import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { waitFor } from '@testing-library/react-native';
import { WebSocket as Socket, WebSocketServer } from 'ws';
import { connectSendbird } from '../src/platform/chat/sendbirdService';
import type { RoomState } from '../src/platform/chat/types';
import { phoneFetch } from './phoneFetch';

jest.mock('../src/platform/chat/cache', () => ({ chatCache: () => undefined }));
let tellNetwork: (isOnline: boolean) => void;
jest.mock('../src/platform/connectivity', () => ({
  onConnectivityChange: (listen: typeof tellNetwork) => ((tellNetwork = listen), listen(true), () => {}),
}));

const channel = {
  channel_url: 'c1',
  name: 'Chat',
  members: [{ user_id: 'me', nickname: 'Mei Tan' }],
  member_count: 1,
  created_at: 1,
};
const patient = { timeout: 10_000 };
const pause = (ms: number) => new Promise(resolve => void setTimeout(resolve, ms));
const expired = { error: true, code: 400302, message: 'The token has expired' };

/** Speaks as the chat service does, as far as a parent's chat needs it. */
function chatServer() {
  const sent: string[] = [];
  const entered: string[] = [];
  const tokens = new Set(['first']);
  const http = createServer((request, reply) => {
    const answer = request.url!.includes('session_key')
      ? expired
      : /messages/.test(request.url!)
        ? { messages: [], updated: [], deleted: [], next: '', has_more: false }
        : channel;
    reply.writeHead(answer === expired ? 400 : 200, { 'content-type': 'application/json' });
    reply.end(JSON.stringify(answer));
  });
  const sockets = new WebSocketServer({ server: http });
  const say = (socket: Socket, code: string, body: object) => socket.send(`${code}${JSON.stringify(body)}\n`);
  sockets.on('connection', (socket: Socket, { headers }: IncomingMessage) => {
    const { token } = JSON.parse(decodeURIComponent(headers['sec-websocket-protocol']!));
    if (token && !tokens.has(token)) return say(socket, 'LOGI', expired);
    entered.push(token);
    // It gives up after two attempts, in place of five.
    const reconnect = { interval: 0.1, max_interval: 1, mul: 1, retry_cnt: 2 };
    say(socket, 'LOGI', { user_id: 'me', nickname: 'Mei Tan', key: 'key', login_ts: Date.now(), reconnect });
    socket.on('message', raw => {
      const [, code, text] = /^(\w{4})(.*)/.exec(String(raw))!;
      const body = JSON.parse(text);
      if (code === 'PING') say(socket, 'PONG', {});
      if (code === 'LOGI') say(socket, 'LOGI', { ...expired, req_id: body.req_id });
      if (code === 'MESG') {
        sent.push(body.message);
        say(socket, 'MESG', { ...body, msg_id: sent.length, ts: Date.now(), user: { user_id: 'me' } });
      }
    });
  });
  return {
    sent,
    entered,
    tokens,
    start: (at = 0) =>
      new Promise<number>(resolve =>
        http.listen(at, '127.0.0.1', () => resolve((http.address() as AddressInfo).port)),
      ),
    break() {
      sockets.clients.forEach(socket => socket.terminate());
      http.closeAllConnections();
      http.close();
    },
    expire() {
      tokens.clear();
      sockets.clients.forEach(socket => say(socket, 'EXPR', { expires_in: 0, reason: 400309 }));
    },
  };
}

const server = chatServer();
let port: number;
let attempts = 0;

beforeAll(async () => {
  port = await server.start();
  const local = (url: string) => url.replace(/^(http|ws)s:\/\/[^/]+/, `$1://127.0.0.1:${port}`);
  globalThis.fetch = ((url: string, init: object) => phoneFetch(local(url), init)) as never;
  globalThis.WebSocket = class extends Socket {
    constructor(url: string, protocol: string) {
      super(local(url), protocol);
      attempts++;
    }
  } as never;
  // Whoever waits for long doesn't wait here.
  const { setTimeout } = globalThis;
  const soon = (run: () => void, ms = 0) => setTimeout(run, ms === 15_000 ? 100 : ms);
  // Not a mock: `waitFor` would take it for fake timers, and run through all its turns at once.
  globalThis.setTimeout = soon as never;
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
// The client never stops looking who has stopped typing.
const intervals = jest.spyOn(globalThis, 'setInterval');
afterAll(() => {
  server.break();
  intervals.mock.results.forEach(({ value }) => clearInterval(value));
});

test('an open chat outlives a long time without network, and a token that could not be renewed', async () => {
  let next = '';
  const renewToken = jest.fn(async () => next);
  const service = await connectSendbird('APP', { id: 'me', nickname: 'Mei Tan', token: 'first', renewToken });
  let state: RoomState | undefined;
  const room = await service.open('c1', [''], shown => (state = shown));
  const statuses = () => state?.messages.map(({ text, status }) => `${text} ${status}`);
  await room.send({ text: 'One' });

  server.break();
  tellNetwork(false);
  await waitFor(() => expect(attempts).toBe(3), patient);
  await pause(1500);
  await expect(room.send({ text: 'Two' })).rejects.toThrow();
  expect(statuses()).toContain('Two failed');
  await server.start(port);
  await pause(1000);
  // The client had given up.
  expect(server.entered).toHaveLength(1);
  tellNetwork(true);
  await waitFor(() => expect(server.entered).toHaveLength(2), patient);
  await room.sendAgain(state!.messages.at(-1)!);
  expect(server.sent).toEqual(['One', 'Two']);

  server.expire();
  await waitFor(() => expect(renewToken).toHaveBeenCalled(), patient);
  next = 'second';
  server.tokens.add(next);
  await waitFor(() => expect(server.entered.at(-1)).toBe('second'), patient);
  await room.send({ text: 'Three' });
  expect(server.sent.at(-1)).toBe('Three');
  await service.disconnect();
});
