/*
 * Serves channels, messages, reading and typing over HTTP, straight from the chat part of the
 * backend's data. A request first passes a check of its user, and one for a single channel also a
 * check of membership, so the handlers behind them can take the channel as given. Handlers change
 * the stored objects in place; those that alter an existing channel end in done, which tells the
 * open apps to fetch again. The checks are registered before the routes, because Hono runs
 * handlers in that order.
 */
import { createHmac, randomBytes, randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { presignedURL, uploadInfo } from '../../core/presign';
import type { App, Backend } from '../../core/types';
import { complete, messagesOf, nameOf, unreadIn, type Channel } from './records';
import { present } from '../../core/time';

/**
 * Made anew at each start, so tokens from an earlier run no longer match.
 */
const secret = randomBytes(32);

/** Lets somebody in as one chat user, and as no other. */
export const sessionToken = (user: string) => createHmac('sha256', secret).update(user).digest('hex');

const base = '/chat-service';
const PAGE = 20;

const userOf = (c: Context) => c.req.header('chat-user') ?? '';

/** Every open app looks at the channel again. */
export function tellOfChannel({ lines }: Backend, url?: string) {
  // Carries the url and no content; what has changed comes with the app's next request.
  for (const line of lines) line.send('chat', { url });
}

/**
 * A channel as one user sees it: the unread count depends on who asks. An empty channel has null
 * as its last message.
 */
const channelFor = (user: string, url: string, channel: Channel) => ({
  url,
  name: channel.name,
  data: channel.data ?? '',
  metadata: channel.metadata,
  members: channel.members,
  unreadCount: unreadIn(channel, user),
  lastMessage: messagesOf(channel).at(-1) ?? null,
});

/** The chat service as it stands in for the real one. Whoever is no member of a channel finds none there. */
export function chatService(app: App, backend: Backend) {
  app.use(`${base}/*`, async (c, next) => {
    // Some backends issue no tokens, and their parents come in without one.
    const [user, token] = [userOf(c), c.req.header('chat-token')];
    if (!user || (token && token !== sessionToken(user))) return c.json({ message: 'not authorized' }, 401);
    // Data may have been patched since the last request. Without this, a message with no text
    // would make the search throw.
    complete(backend.data);
    await next();
  });

  // A function, so that backend.data is read afresh each time and a replaced one is noticed.
  const channels = () => backend.data.chat.channels;
  const own = (c: Context): [string, Channel] => {
    const url = c.req.param('url') ?? '';
    return [url, channels()[url]];
  };
  app.use(`${base}/channels/:url/*`, async (c, next) => {
    // An unknown channel and one that the user does not belong to get the same answer.
    if (!own(c)[1]?.members[userOf(c)]) return c.json({ message: 'no such channel' }, 404);
    await next();
  });
  const done = (c: Context, url?: string) => {
    tellOfChannel(backend, url);
    return c.json({ ok: true });
  };

  app.put(`${base}/me`, c => c.json({ userId: userOf(c) }));
  app.get(`${base}/unread`, c =>
    c.json({
      count: Object.values(channels())
        .filter(({ members }) => members[userOf(c)])
        .reduce((sum, channel) => sum + unreadIn(channel, userOf(c)), 0),
    }),
  );

  app.get(`${base}/channels`, c => {
    // A key and value narrow the list by metadata, such as childId and 1; without a key no such
    // filter applies.
    const { key, value, from = '0' } = c.req.query();
    const found = Object.entries(channels())
      .filter(([, { members, metadata }]) => members[userOf(c)] && (!key || metadata[key] === value))
      .map(([url, channel]) => channelFor(userOf(c), url, channel))
      .sort((a, b) => (b.lastMessage?.at ?? 0) - (a.lastMessage?.at ?? 0));
    // With 45 channels, from 0 gives 20 and next 20, while from 40 gives the last 5 and next null.
    // Exactly 40 channels end after the second page, without an empty third.
    const next = Number(from) + PAGE;
    return c.json({ channels: found.slice(Number(from), next), next: next < found.length ? next : null });
  });

  app.get(`${base}/search`, c => {
    const text = (c.req.query('text') ?? '').toLowerCase();
    // Upper and lower case count as equal. An empty text matches every channel that has a message.
    const found = Object.entries(channels()).filter(
      ([, channel]) =>
        channel.members[userOf(c)] && messagesOf(channel).some(one => one.text.toLowerCase().includes(text)),
    );
    return c.json({ urls: found.map(([url]) => url) });
  });

  app.post(`${base}/channels`, async c => {
    const { name, data, invitedUserIds } = await c.req.json();
    const me = userOf(c);
    // The user who creates the channel is always a member. Being invited as well does no harm,
    // since the same id gives one key.
    const members = Object.fromEntries([me, ...invitedUserIds].map(id => [id, nameOf(backend.data, id)]));
    const url = `chat-${randomUUID()}`;
    channels()[url] = { name, data, members, metadata: {}, messages: {}, typing: {}, read: {} };
    return c.json(channelFor(userOf(c), url, channels()[url]));
  });

  app.patch(`${base}/channels/:url/metadata`, async c => {
    const [url, channel] = own(c);
    // Merges: keys that are not sent keep their values.
    Object.assign(channel.metadata, await c.req.json());
    return done(c, url);
  });

  app.get(`${base}/channels/:url`, c => {
    const [url, channel] = own(c);
    const { limit = '30', types } = c.req.query();
    // No types at all means no filter. An empty one still splits into a list with '', which stands
    // for messages without a type, so ',parentOnly' asks for those and the parentOnly ones.
    const wanted = types === undefined ? undefined : types.split(',');
    const all = messagesOf(channel).filter(({ type = '' }) => !wanted || wanted.includes(type));
    // Gives the newest messages, oldest first. Of 73 with limit 30 the last 30 come and hasOlder
    // is true; a limit of 90 gives them all. A file that has just a key gets its address on each
    // read, and the user's own typing is left out.
    return c.json({
      channel: channelFor(userOf(c), url, channel),
      messages: all.slice(-Number(limit)).map(({ file, ...message }) => ({
        ...message,
        ...(file && { file: { ...file, url: file.url ?? presignedURL(c.get('caller').origin, file.key) } }),
      })),
      hasOlder: all.length > Number(limit),
      typing: Object.keys(channel.typing).filter(user => channel.typing[user] && user !== userOf(c)),
      read: channel.read,
      delivered: channel.delivered ?? {},
    });
  });

  app.post(`${base}/channels/:url/messages`, async c => {
    const [url, channel] = own(c);
    const message = await c.req.json();
    // A client that lost the reply may send again with the same reqId. Nothing is stored the
    // second time, but the answer is still ok. Messages without a reqId are never taken for
    // repeats.
    const isKnown = Object.values(channel.messages).some(({ reqId }) => reqId && reqId === message.reqId);
    if (!isKnown) {
      // Later than the last message by at least 1 ms, so sorting by time keeps the order of
      // arrival: if the clock says 1000 and the last message has 1000, this one gets 1001.
      const at = Math.max(present().getTime(), (messagesOf(channel).at(-1)?.at ?? 0) + 1);
      // Sender and time come after the spread, so they win over the same keys in the body.
      channel.messages[randomUUID()] = { ...message, from: userOf(c), at };
      delete channel.typing[userOf(c)];
      // Whoever writes has read up to their own message, so earlier ones stop counting as unread
      // for them.
      channel.read[userOf(c)] = at;
    }
    return done(c, url);
  });

  app.put(`${base}/channels/:url/typing`, async c => {
    const [url, channel] = own(c);
    channel.typing[userOf(c)] = (await c.req.json()).isTyping;
    return done(c, url);
  });

  app.put(`${base}/channels/:url/read`, c => {
    const [url, channel] = own(c);
    channel.read[userOf(c)] = present().getTime();
    return done(c, url);
  });

  app.post(`${base}/files`, async c =>
    c.json(uploadInfo(c.get('caller').origin, 'chat', (await c.req.json()).name)),
  );

  app.put(`${base}/push/:token`, c => {
    // A token belongs to one user at a time: registering it again under another user moves it
    // there.
    backend.data.chat.pushTokens[c.req.param('token')] = userOf(c);
    return c.json({ state: 'success' });
  });
  app.delete(`${base}/push/:token`, c => {
    // Removing a token that is not there succeeds too.
    delete backend.data.chat.pushTokens[c.req.param('token')];
    return c.json({ state: 'success' });
  });
}
