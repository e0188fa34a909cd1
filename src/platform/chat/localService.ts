/*
 * Signs in to the local backend over HTTP and offers the chat contract on top of one function,
 * `ask`. Signing in comes first, because the user id in its reply is what the outbox and the rooms
 * work with. A socket then says that something changed, and listeners fetch the news themselves
 * through `ask`.
 */
import Constants from 'expo-constants';
import { localBackendOrigin } from '../localBackend';
import { joinLocalSocket } from '../localSocket';
import { makeOutbox } from './localOutbox';
import { openLocalRoom } from './localRoom';
import { Refusal, type ChatChannel, type ConnectChat } from './types';

const TIMEOUT = 15_000;

export type AskLocally = <Answer = any>(
  path: string,
  options?: { method?: string; body?: unknown },
) => Promise<Answer>;

/** The local backend's chat, for builds that have no application at the chat service. */
export const connectLocalChat: ConnectChat = async (_appId, { id, nickname, token }) => {
  const backend = localBackendOrigin(Constants.expoConfig?.extra?.BACKEND_URL ?? '');
  const headers = {
    'content-type': 'application/json',
    'chat-user': id,
    ...(token && { 'chat-token': token }),
  };

  const ask: AskLocally = async (path, { method = 'GET', body } = {}) => {
    const controller = new AbortController();
    const timer = setTimeout(() => controller.abort(), TIMEOUT);
    try {
      // Without a body JSON.stringify gives undefined, so a GET goes out with none, as fetch
      // requires.
      const init = { method, headers, body: JSON.stringify(body), signal: controller.signal };
      const reply = await fetch(`${backend}/chat-service${path}`, init);
      // A 403 carries a reason in its body, which is passed on as a `Refusal`; other failures
      // become plain errors.
      if (reply.status === 403) throw new Refusal((await reply.json()).message);
      // The status has to stay at the end of this text: the room looks for 404 there to learn that
      // its channel is gone.
      if (!reply.ok) throw new Error(`The chat service answered ${reply.status}`);
      return await reply.json();
    } finally {
      // Cleared after the body has been read too, so the time limit covers the whole reply and not
      // just its headers.
      clearTimeout(timer);
    }
  };

  const listeners = new Set<(url?: string) => void>();
  const onChange = (listen: (url?: string) => void) => {
    listeners.add(listen);
    return () => void listeners.delete(listen);
  };
  const tell = (url?: string) => listeners.forEach(listen => listen(url));

  const { userId } = await ask('/me', { method: 'PUT', body: { nickname } });
  const outbox = makeOutbox(userId, ask);
  // `opened` names no channel, and a room takes a missing url as possibly its own, so open rooms
  // ask again.
  const socket = joinLocalSocket('chat', { hear: ({ url }) => tell(url), opened: () => tell() });

  return {
    userId,
    channels({ metadata }) {
      // Where the next page starts; null from the backend means that there is none, and `next`
      // then gives undefined.
      let from: number | null = 0;
      return {
        async next() {
          if (from === null) return undefined;
          const only = metadata ? `&key=${metadata.key}&value=${encodeURIComponent(metadata.value)}` : '';
          const page: { channels: ChatChannel[]; next: number | null } = await ask(
            `/channels?from=${from}${only}`,
          );
          from = page.next;
          return page.channels;
        },
      };
    },
    findMessages: async text => (await ask(`/search?text=${encodeURIComponent(text)}`)).urls,
    createChannel: params => ask('/channels', { method: 'POST', body: params }),
    setMetadata: (url, values) => ask(`/channels/${url}/metadata`, { method: 'PATCH', body: values }),
    sendText: (url, text, { type }) =>
      ask(`/channels/${url}/messages`, { method: 'POST', body: { text, type } }),
    open: (url, types, show) => openLocalRoom({ userId, url, types, show, ask, outbox, onChange }),
    unreadCount: async () => (await ask('/unread')).count,
    // The wrapper drops the url, which the contract's listeners don't get; rooms use the inner
    // `onChange` and do.
    onChange: listen => onChange(() => listen()),
    registerPush: async (_os, device) => (await ask(`/push/${device}`, { method: 'PUT' })).state,
    unregisterPush: async (_os, device) => (await ask(`/push/${device}`, { method: 'DELETE' })).state,
    async disconnect() {
      socket.leave();
      listeners.clear();
    },
  };
};
