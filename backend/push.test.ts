/*
 * Plays the app's side of the push socket against a real backend and checks what arrives there and
 * what the sender is told.
 */
import WebSocket from 'ws';
import { testBackend } from './testing';

const { send, url } = testBackend();

it('sends a push message to the open app, also to one that is only just starting', async () => {
  const message = { messageId: 'm1', data: { link: 'x' } };
  // Not awaited yet: the push goes out before the socket is opened, as for an app still starting.
  // Its reply is read once the message was heard.
  const reply = send('POST', '/_control/push', { message, as: 'opened' });
  const app = new WebSocket(`${url().replace('http', 'ws')}/socket`);
  const heard = await new Promise(resolve => app.once('message', data => resolve(JSON.parse(String(data)))));
  expect(heard).toEqual({ topic: 'push', body: { message, as: 'opened' } });
  expect((await reply).body).toEqual({ reached: 1 });
  // "tapped" is refused with 400, even while the app is connected.
  expect((await send('POST', '/_control/push', { message, as: 'tapped' })).status).toBe(400);
  app.close();
});
