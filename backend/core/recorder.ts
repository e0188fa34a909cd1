/*
 * Wraps the handling of a request: it logs the call, then looks for a waiting fault. A fault with
 * a status or body answers at once and the handlers never run; otherwise they run, and the reply
 * may still be cut off afterwards.
 */
import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { MiddlewareHandler } from 'hono';
import { takeFault } from './faults';
import { operationName } from './operation';
import { pause } from './time';
import type { Backend } from './types';

async function readBody(request: Request): Promise<unknown> {
  // Reads a clone, because a request body can be consumed only once and the handlers still need
  // it.
  const bytes = Buffer.from(await request.clone().arrayBuffer());
  const type = request.headers.get('content-type') ?? '';
  if (!bytes.length) return null;
  if (!/json|text|urlencoded/.test(type)) return `${bytes.length} bytes`;
  try {
    return JSON.parse(bytes.toString());
  } catch {
    return bytes.toString();
  }
}

/** Begins like any answer: a browser would quietly send a request again that got none at all. */
async function breakOff({ outgoing }: HttpBindings) {
  outgoing.writeHead(200).write('{');
  // The pause gives the first byte time to leave before the connection is destroyed.
  await pause(20);
  outgoing.destroy();
}

/** Writes down each call and, where a fault waits for it, answers in the backend's place. */
export const recorder =
  (backend: Backend): MiddlewareHandler =>
  async (c, next) => {
    const body: any = await readBody(c.req.raw);
    const operation = operationName(body);
    const entry = {
      method: c.req.method,
      path: c.req.path,
      query: c.req.query(),
      operation,
      variables: operation ? (body.variables ?? {}) : null,
      body,
      headers: c.req.header(),
      status: null as number | null,
    };
    // Pushed before the answer exists; the same object gets its status later, so null means still
    // unanswered.
    backend.requests.push(entry);

    const fault = takeFault(backend.faults, c.req.path, operation);
    if (fault?.delayMs) await pause(fault.delayMs);
    // A fault with only `delayMs` or `loseReply` passes on to the real handlers.
    if (fault && (fault.status !== undefined || fault.body !== undefined)) {
      const text = typeof fault.body === 'string' ? fault.body : JSON.stringify(fault.body ?? null);
      entry.status = fault.status ?? 200;
      c.res = new Response(fault.body === undefined || entry.status === 204 ? null : text, {
        status: entry.status,
        headers: { 'content-type': typeof fault.body === 'string' ? 'text/html' : 'application/json' },
      });
      return;
    }
    await next();
    entry.status = c.res.status;
    // Checked after `next()`, so the work is done although the reply gets lost.
    if (fault?.loseReply) {
      await breakOff(c.env as HttpBindings);
      c.res = RESPONSE_ALREADY_SENT;
    }
  };
