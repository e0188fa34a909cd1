/*
 * Runs the app's own chat client against a test backend, to see that the two agree on rights, lost
 * replies and paging. The tests change the backend's data and make its network fail through the
 * /_control routes, then watch the state that the client reports. Since that state changes on its
 * own time, they poll for it with until instead of expecting it at once.
 */
import { WebSocket } from 'ws';
import type { ChatMessage, RoomState } from '../../../src/platform/chat/types';
import { testBackend } from '../../testing';

/**
 * Jest moves jest.mock calls above the imports and lets their factories use outer variables whose
 * names start with mock. The object is shared, so an address written to it later is seen by the
 * mocked module.
 */
const mockSettings = { BACKEND_URL: '' };
jest.mock('expo-constants', () => ({
  __esModule: true,
  default: { expoConfig: { extra: mockSettings } },
}));
jest.mock('../../../src/platform/upload', () => jest.requireActual('../../../src/platform/upload.web'));

/**
 * Remembers the sockets that the app opens, so that their onclose can be taken off at the end.
 */
const opened: WebSocket[] = [];
class AppSocket extends WebSocket {
  constructor(address: string) {
    super(address);
    opened.push(this);
  }
}
beforeAll(() => void Object.assign(globalThis, { WebSocket: AppSocket }));
// The app would go on looking for a backend that has ended; so this stands before what ends it.
afterAll(() => opened.forEach(socket => (socket.onclose = null)));

const { send, signIn, url } = testBackend();
const mei = 'parent-101';

async function connect(id = mei, token?: string) {
  mockSettings.BACKEND_URL = url();
  // Imported here and not at the top, so that the mocks, the global WebSocket and the address are
  // in place before the module loads.
  const { connectLocalChat } = await import('../../../src/platform/chat/localService');
  return connectLocalChat('', { id, nickname: 'Mei Tan', token });
}

/** What a parent sees of an open channel, and how to wait for it. */
async function openAnn(types = ['', 'parentOnly']) {
  const service = await connect();
  let state: RoomState | undefined;
  const room = await service.open('chat-ann', types, next => (state = next));
  // Reads the state anew on each call, so it gives the newest message at that moment.
  const last = () => state?.messages.at(-1) as ChatMessage;
  // Looks at once, then about every 20 ms. After some five seconds it throws with the state as
  // text, which shows what the client had got to.
  const until = async (isSo: (state: RoomState) => unknown) => {
    for (let waited = 0; !isSo(state!); waited += 20) {
      if (waited > 5000) throw new Error(JSON.stringify(state));
      await new Promise(resolve => setTimeout(resolve, 20));
    }
  };
  const end = async () => {
    room.close();
    await service.disconnect();
  };
  return { room, service, last, until, end, state: () => state! };
}

const patchAnn = (channel: object) =>
  send('PATCH', '/_control/data', { chat: { channels: { 'chat-ann': channel } } });

test('lets in whoever the parents’ service vouches for, to their own channels only', async () => {
  await signIn();
  const { token } = (await send('GET', '/pim/v1/get-sendbird-user-session-token')).body;
  const service = await connect(mei, token);
  // The seed has the parent's reading end at the first message, and two from the teacher follow,
  // hence 2.
  expect((await service.channels({}).next())?.map(({ unreadCount }) => unreadCount)).toEqual([2]);
  await service.disconnect();
  // A token is bound to one chat user, so this one does not fit another id.
  await expect(connect('parent-102', token)).rejects.toThrow('401');
  // Without a token the id is enough to come in, but this user is no member of the channel: the
  // list is empty and opening it gives 404.
  const jun = await connect('parent-102');
  expect(await jun.channels({}).next()).toEqual([]);
  await expect(jun.open('chat-ann', [''], () => {})).rejects.toThrow('404');
  await jun.disconnect();
});

test('a message comes far, however the network is', async () => {
  const { room, last, until, end, state } = await openAnn();
  await send('POST', '/_control/faults', { match: 'messages', loseReply: true });
  // What became of a message is its status, too.
  const write = (text: string) => void room.send({ text }).catch(() => {});
  write('Hello');
  // No await stands between the sending and this check, so the message must show before the
  // backend has replied.
  expect(last()).toMatchObject({ text: 'Hello', status: 'sending', isOwn: true });
  await until(() => last().status === 'sent');

  await send('POST', '/_control/faults', { match: 'messages', status: 500 });
  write('Again');
  await until(() => last().status === 'failed');
  room.sendAgain(last());
  await until(() => last().status === 'sent');
  // A second copy of 'Again' would push 'Hello' out of the last two.
  expect(
    state()
      .messages.map(({ text }) => text)
      .slice(-2),
  ).toEqual(['Hello', 'Again']);

  // The time of reading lies a second ahead, so that it is later than the message even if the
  // service gave that a time slightly past the clock.
  await patchAnn({ read: { 'staff-901': Date.now() + 1000 }, typing: { 'staff-901': true } });
  await until(({ typing }) => last().status === 'read' && typing[0] === 'Miss Lim');
  await end();
});

test('older messages come when they are asked for, and none that are meant for others', async () => {
  const at = Date.now();
  // The times differ by a millisecond each, which fixes the order.
  const many = Array.from({ length: 70 }, (_, i) => [
    `m${i}`,
    { from: 'staff-901', text: `${i}`, at: at + i },
  ]);
  await patchAnn({
    messages: { ...Object.fromEntries(many), secret: { from: mei, text: 'x', type: 'staffOnly' } },
  });
  const { room, end, state } = await openAnn();
  expect(state().messages).toHaveLength(30);
  await room.loadOlder();
  await room.loadOlder();
  expect(state()).toMatchObject({ hasOlder: false });
  // The 70 patched messages and the 3 seeded ones. The staffOnly one is left out, because openAnn
  // asks for the types '' and 'parentOnly'.
  expect(state().messages).toHaveLength(73);
  await end();
});
