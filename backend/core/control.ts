import { Hono } from 'hono';
import QRCode from 'qrcode';
import { domains } from './domains';
import { mergePatch } from './mergePatch';
import { tellApps } from './socket';
import { setAhead } from './time';
import type { Backend, Data } from './types';
import { centreCode } from '../family';

/** The door through which a test, or a curious person, arranges the world. */
export function controlDoor(backend: Backend) {
  return (
    new Hono()
      .post('/reset', c => {
        setAhead(0);
        backend.data = backend.fresh();
        backend.requests = [];
        backend.faults = [];
        return c.json({ ok: true });
      })
      .get('/data', c => c.json(backend.data))
      .patch('/data', async c => {
        backend.data = mergePatch(backend.data, await c.req.json()) as Data;
        for (const domain of domains) domain.changed?.(backend);
        return c.json(backend.data);
      })
      // `{ahead}`: so many milliseconds before this machine's clock. The app's own clock is the page's.
      .post('/clock', async c => {
        setAhead((await c.req.json()).ahead);
        return c.json({ ok: true });
      })
      .get('/requests', c => c.json(backend.requests))
      // `{match, status, body, delayMs, loseReply, times}`: what each does stands at `Fault`.
      .post('/faults', async c => {
        const { match = '', times = 1, ...fault } = await c.req.json();
        backend.faults.push({ match, times, ...fault });
        return c.json(backend.faults);
      })
      // `{message, as}`: the open app gets the push message, as "foreground" or "background" (received there) or "opened".
      .post('/push', async c => {
        const { message, as } = await c.req.json();
        if (!['foreground', 'background', 'opened'].includes(as)) return c.json({ message: 'as what?' }, 400);
        const reached = await tellApps(backend, 'push', { message, as });
        return reached ? c.json({ reached }) : c.json({ message: 'no app is open' }, 409);
      })
      .get('/qr/:centre', async c => {
        const picture = await QRCode.toBuffer(centreCode(Number(c.req.param('centre'))), { width: 480 });
        return c.body(new Uint8Array(picture), 200, { 'content-type': 'image/png' });
      })
  );
}
