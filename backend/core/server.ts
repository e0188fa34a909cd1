/*
 * Assembles the HTTP app and starts it together with its socket. Hono runs middleware in the order
 * of registration, so the sequence in `createApp` decides what is recorded, delayed, refused or
 * emptied. All parts share one `Backend` object and read its `data` anew on each request, which
 * lets a changed world take effect without a restart.
 */
import type { Server, ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { GraphQLError } from 'graphql';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { identify } from './auth';
import { controlDoor } from './control';
import { domains, freshData } from './domains';
import { yoga } from './graphql';
import { serviceNulls } from './nulls';
import { signFor } from './presign';
import { recorder } from './recorder';
import { openSocket } from './socket';
import { pause } from './time';
import type { App, Backend, Caller } from './types';

/** The nine REST services stand at `/NAME/v1`, and none answers a stranger. */
const services = '/:service/v1';

const callerOf = (backend: Backend, request: Request): Caller => {
  const me = identify(backend.data, request.headers.get('authorization'));
  const { origin } = new URL(request.url);
  // Repeated on every call, so a changed lifetime counts for the next address signed; without one,
  // the entry is removed.
  signFor(origin, backend.data.presignedSeconds);
  // The cast hides from the types that `me` is missing here, so `refused` must be checked before
  // `me` is used.
  const known = me instanceof GraphQLError ? { refused: me, me: undefined as never } : { me };
  return { data: backend.data, origin, ...known };
};

export function createApp(backend: Backend, staticDir?: string): App {
  const app: App = new Hono();
  // While developing, the app's page comes from another port.
  app.use(cors());
  // Mounted ahead of the delay and the recorder, so its answers are neither held up nor written
  // down.
  app.route('/_control', controlDoor(backend));
  if (staticDir) app.get('*', serveStatic({ root: staticDir }));
  app.use(async (_, next) => {
    await next();
    if (backend.data.delayMs) await pause(backend.data.delayMs);
  });
  // Inside the delay and outside the sign-in check, so refused calls are recorded too.
  app.use(recorder(backend));
  app.use(async (c, next) => {
    const caller = callerOf(backend, c.req.raw);
    c.set('caller', caller);
    await next();
  });
  app.use(`${services}/*`, async (c, next) => {
    const { refused } = c.get('caller');
    if (refused) return c.json({ message: refused.message }, 401);
    await next();
  });
  app.use(
    `${services}/*`,
    serviceNulls(() => backend.data),
  );
  // The second argument becomes the context that resolvers receive as their `caller`.
  app.post('/api/common', c => yoga.fetch(c.req.raw, c.get('caller')));
  // Routes come last: registered earlier, they would answer before the caller is set and the
  // refusal checked.
  for (const domain of domains) domain.routes?.(app, backend);
  app.onError((error, c) => {
    if (error instanceof GraphQLError)
      return c.json({ message: error.message, code: error.extensions.errorCode }, 400);
    console.error(error);
    return c.json({ message: error.message }, 500);
  });
  return app;
}

export interface Options {
  port?: number;
  host?: string;
  staticDir?: string;
  quiet?: boolean;
  /** How late every answer comes; `delayMs` of the data changes it until the next reset. */
  delayMs?: number;
}

/** Starts one backend with a world of its own; port 0 takes any that is free. */
export async function startBackend({
  port = 4000,
  host = '127.0.0.1',
  staticDir,
  quiet,
  delayMs = 0,
}: Options = {}) {
  // The delay is put into every fresh world, so a reset returns to the starting option.
  const fresh = () => ({ ...freshData(), delayMs });
  const backend: Backend = { data: fresh(), fresh, requests: [], faults: [], lines: new Set() };
  const { fetch } = createApp(backend, staticDir);
  const server = serve({ fetch, port, hostname: host });
  // Must run before the listener that answers, since the Date header is settled once headers are
  // written.
  server.prependListener('request', (_: unknown, reply: ServerResponse) => {
    reply.sendDate = Boolean(backend.data.tellsTime);
  });
  // Waits for the port to be bound, as the address is known only then; a port in use rejects.
  await new Promise((resolve, reject) => server.once('listening', resolve).once('error', reject));
  const url = `http://${host}:${(server.address() as AddressInfo).port}`;
  if (!quiet) console.log(`backend listening on ${url}`);
  const closeSocket = openSocket(server as Server, backend);
  const close = () =>
    new Promise<void>(resolve => {
      // Sockets are ended separately, because `closeAllConnections` leaves upgraded connections
      // open.
      closeSocket();
      server.close(() => resolve());
      if ('closeAllConnections' in server) server.closeAllConnections();
    });
  return { url, backend, close };
}
