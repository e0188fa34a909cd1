/*
 * Plays the chat service over real HTTP and WebSockets, and gives tests the phone's network and
 * store. `chatService` keeps channels, messages and tokens in memory: HTTP requests are answered
 * from them, and a text that arrives on a socket is added to them, so the next page of messages
 * contains it. Tests hold the same objects and change them directly. `reachChatService` needs the
 * port that `start` resolves to, and has to run before the client connects, since it replaces the
 * globals through which the client reaches the network.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocket as Socket, WebSocketServer } from 'ws';
import { phoneFetch } from './phoneFetch';

type Fields = Record<string, any>;

const ME = 'me';
const EXPIRED = { error: true, code: 400302, message: 'The token has expired' };

/**
 * Builds a new object each time, because a metadata request changes the channel's metadata in
 * place.
 */
export const chatChannel = (more: Fields = {}) => ({
  channel_url: 'c1',
  name: 'General',
  members: [
    { user_id: ME, nickname: 'Mei Tan', state: 'joined' },
    { user_id: 'teacher', nickname: 'Miss Lim', state: 'joined' },
  ],
  member_count: 2,
  read_receipt: { me: 1, teacher: 1 },
  created_at: 1,
  metadata: { childId: '2', archived: '0' },
  ...more,
});

let lastMessage = 0;
let lastTime = 0;

/**
 * Times strictly rise even within one millisecond: if the last was 1000 and the clock still reads
 * 1000, this one gets 1001. `more` comes last, so it can add fields such as `parent_message_id` or
 * replace the ones above.
 */
export const chatMessage = ({ from, text, ...more }: Fields) => ({
  message_id: ++lastMessage,
  type: 'MESG',
  message: text,
  channel_url: 'c1',
  channel_type: 'group',
  custom_type: '',
  user: { user_id: from, nickname: from },
  created_at: (lastTime = Math.max(lastTime + 1, Date.now())),
  ...more,
});

/**
 * Speaks as the chat service does, as far as a parent's chat needs it, and is no kinder: a channel's metadata come with
 * a list that asks for them, and an answer to a message only for who asks for answers.
 */
export function chatService() {
  const channels: Record<string, Fields> = {};
  const messages: Fields[] = [];
  const tokens = new Set(['first']);
  const service = {
    channels,
    messages,
    tokens,
    /** Texts that it has taken. */
    sent: [] as string[],
    /** With which tokens the parent came in. */
    entered: [] as string[],
    /** Why it takes no message, if it doesn't. */
    refusal: undefined as string | undefined,

    // Port 0 lets the system pick a free one. After `break`, a test passes the old port, because
    // the client's addresses have been bound to it.
    start: (at = 0) =>
      new Promise<number>(resolve =>
        http.listen(at, '127.0.0.1', () => resolve((http.address() as AddressInfo).port)),
      ),
    // Sockets are terminated one by one, without a closing handshake, because
    // `closeAllConnections` leaves upgraded connections open. Channels, messages and tokens
    // survive.
    break() {
      sockets.clients.forEach(socket => socket.terminate());
      http.closeAllConnections();
      http.close();
    },
    // The tokens go first, so a client that reconnects with its old one on hearing this is
    // refused.
    expire() {
      tokens.clear();
      sockets.clients.forEach(socket => say(socket, 'EXPR', { expires_in: 0, reason: 400309 }));
    },
  };

  const shown = ({ metadata, ...channel }: Fields, query: URLSearchParams) => ({
    ...channel,
    ...(query.get('show_metadata') === 'true' && { metadata }),
  });

  function page(query: URLSearchParams) {
    const at = Number(query.get('message_ts'));
    const before = Number(query.get('prev_limit'));
    const asked = messages.filter(
      message => query.get('include_reply_type') !== 'none' || !message.parent_message_id,
    );
    // Takes the newest messages up to a time: with messages at 10, 20 and 30, a time of 25 and a
    // limit of 1 give the one at 20. Without a limit the page is empty; `slice(-0)` would return
    // everything. `slice` also copies, so `reverse` leaves the stored order alone.
    const found = before ? asked.filter(message => message.created_at <= at).slice(-before) : [];
    return { messages: query.get('reverse') === 'true' ? found.reverse() : found };
  }

  function answer(path: string, query: URLSearchParams, body: Fields): Fields {
    // A path ending in `/group_channels/c1/messages` gives `c1` and `/messages`.
    // `my_group_channels` doesn't match, for lack of a slash right before `group_channels`.
    const [, url, rest = ''] = /\/group_channels\/(\w+)(.*)/.exec(path) ?? [];
    if (path.includes('session_key')) return EXPIRED;
    // Stands before the checks on `rest`, or a channel's change log would be answered with the
    // channel itself.
    if (/changelogs/.test(path)) return { updated: [], deleted: [], next: 'next', has_more: false };
    if (/my_group_channels/.test(path))
      return {
        channels: Object.values(channels).map(channel => shown(channel, query)),
        next: '',
        ts: Date.now(),
      };
    if (!url) return {};
    if (rest === '/messages') return page(query);
    if (rest === '/metadata') {
      Object.assign(channels[url].metadata, body.metadata);
      return { metadata: body.metadata };
    }
    return shown(channels[url], query);
  }

  const http = createServer((request: IncomingMessage, reply: ServerResponse) => {
    let text = '';
    request.on('data', chunk => (text += chunk));
    request.on('end', () => {
      const { pathname, searchParams } = new URL(request.url!, 'http://chat');
      const body = answer(pathname, searchParams, JSON.parse(text || '{}'));
      reply.writeHead(body.error ? 400 : 200, { 'content-type': 'application/json' });
      reply.end(JSON.stringify(body));
    });
  });

  const sockets = new WebSocketServer({ server: http });
  const say = (socket: Socket, code: string, body: object) => socket.send(`${code}${JSON.stringify(body)}\n`);

  function hear(socket: Socket, code: string, body: Fields) {
    if (code === 'PING') say(socket, 'PONG', {});
    // A login over an open socket is refused as expired, so a new token gets in only with a new
    // connection.
    if (code === 'LOGI') say(socket, 'LOGI', { ...EXPIRED, req_id: body.req_id });
    if (code !== 'MESG') return;
    if (service.refusal) {
      const reason = { error: true, code: 900041, message: service.refusal };
      return say(socket, 'EROR', { ...reason, req_id: body.req_id });
    }
    // Recorded before the reply goes out, so a test whose `send` has resolved can read `sent` at
    // once.
    service.sent.push(body.message);
    const taken = chatMessage({ from: ME, text: body.message, req_id: body.req_id });
    messages.push(taken);
    say(socket, 'MESG', { ...body, msg_id: taken.message_id, ts: taken.created_at, user: { user_id: ME } });
  }

  sockets.on('connection', (socket: Socket, { headers }: IncomingMessage) => {
    // The client hands over its token as URI-encoded JSON in the protocol header. A connection
    // without a token is let in.
    const { token } = JSON.parse(decodeURIComponent(headers['sec-websocket-protocol'] ?? '{}'));
    if (token && !tokens.has(token)) return say(socket, 'LOGI', EXPIRED);
    service.entered.push(token);
    // The client gives up after two attempts, in place of five.
    const reconnect = { interval: 0.1, max_interval: 1, mul: 1, retry_cnt: 2 };
    say(socket, 'LOGI', { user_id: ME, nickname: 'Mei Tan', key: 'key', login_ts: Date.now(), reconnect });
    socket.on('message', raw => {
      const [, code, text] = /^(\w{4})(.*)/s.exec(String(raw))!;
      hear(socket, code, JSON.parse(text));
    });
  });
  return service;
}

/** Has whatever the phone sends to the chat service arrive at this one. */
export function reachChatService(port: number, onAttempt = () => {}) {
  // So the client knows a phone.
  Object.defineProperty(globalThis, 'navigator', { value: { product: 'ReactNative' }, configurable: true });
  // Swaps the host for the local port and drops the `s` of https or wss, as this server speaks
  // neither; path and query stay.
  const local = (url: string) => url.replace(/^(http|ws)s:\/\/[^/]+/, `$1://127.0.0.1:${port}`);
  globalThis.fetch = ((url: string, init: object) => phoneFetch(local(url), init)) as never;
  // A phone's takes files by their place.
  globalThis.FormData = class {
    append() {}
  } as never;
  globalThis.WebSocket = class extends Socket {
    constructor(url: string, protocol: string) {
      super(local(url), protocol);
      // Counts an attempt when it starts, whether or not it gets through.
      onAttempt();
    }
  } as never;
}

/** Keeps texts as the phone's store does, and like it refuses them when the phone is full. */
export function phoneStore() {
  const held = new Map<string, string>();
  const store = {
    held,
    isFull: false,
    getString: (key: string) => held.get(key),
    set(key: string, value: string) {
      // Throws before anything is written, so the old value stays, and reading and removing go on
      // working.
      if (store.isFull) throw new Error(`Failed to set value for key "${key}"!`);
      held.set(key, value);
    },
    remove: (key: string) => held.delete(key),
    getAllKeys: () => [...held.keys()],
    clearAll: () => held.clear(),
    trim() {},
  };
  return store;
}
