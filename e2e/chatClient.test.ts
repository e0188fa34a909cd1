/*
 * Runs the app's chat code against a chat server on this machine, and checks what a room shows and
 * what the server receives through refusals, lost networks, expired tokens and a full phone store.
 * One server and one mocked store serve all tests, so `open` empties the server's lists before a
 * chat, and `beforeEach` lifts the refusal and the full flag. A room reports into `state`, which
 * the assertions read, mostly through `texts` and `statuses`. Losing the network takes two steps,
 * stopping the server and telling the app through `tellNetwork`; getting it back takes both again,
 * on the same port.
 */
import { waitFor } from '@testing-library/react-native';
import { keepUnarchived, sendUnarchived } from '../src/features/chat/actions/archive';
import { connectSendbird } from '../src/platform/chat/sendbirdService';
import { Refusal, type ChatService, type RoomState } from '../src/platform/chat/types';
import { chatChannel, chatMessage, chatService, phoneStore, reachChatService } from './chatService';

/**
 * The name has to begin with `mock`: Jest lifts `jest.mock` calls above the other code, and lets
 * their factories refer only to outer variables named like that.
 */
const mockStore = phoneStore();
jest.mock('react-native-blob-util', () => ({}));
jest.mock('react-native-mmkv', () => ({ createMMKV: () => mockStore }));
let tellNetwork: (isOnline: boolean) => void;
// The comma expression keeps the listener for the tests, reports the phone as online at once, and
// returns an unsubscribe function that does nothing.
jest.mock('../src/platform/connectivity', () => ({
  onConnectivityChange: (listen: typeof tellNetwork) => ((tellNetwork = listen), listen(true), () => {}),
}));

const patient = { timeout: 10_000 };
const pause = (ms: number) => new Promise(resolve => void setTimeout(resolve, ms));

const server = chatService();
let port: number;
/**
 * Never set back, so tests compare it with a value noted earlier.
 */
let attempts = 0;

beforeAll(async () => {
  port = await server.start();
  reachChatService(port, () => attempts++);
  // Whoever waits for long doesn't wait here.
  const { setTimeout } = globalThis;
  // Only a wait of exactly 15,000 ms is cut, to 100 ms; the pauses of the tests stay real. It
  // calls the function saved above, as the global one would by then be itself.
  const soon = (run: () => void, ms = 0) => setTimeout(run, ms === 15_000 ? 100 : ms);
  // Not a mock: `waitFor` would take it for fake timers, and run through all its turns at once.
  globalThis.setTimeout = soon as never;
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
// The client never stops looking who has stopped typing.
const intervals = jest.spyOn(globalThis, 'setInterval');
afterAll(() => {
  server.break();
  // The spy still calls the real `setInterval`, so its results are the handles to clear; a running
  // interval would keep the process busy.
  intervals.mock.results.forEach(({ value }) => clearInterval(value));
});

let service: ChatService;
let state: RoomState | undefined;
const texts = () => state?.messages.map(({ text }) => text);
const statuses = () => state?.messages.map(({ text, status }) => `${text} ${status}`);

/** Opens the one chat as a parent who has just come in. */
async function open(more: object = {}) {
  server.channels.c1 = chatChannel();
  // Emptied in place, because the server reads the same array through its own variable and would
  // not see a new one.
  server.messages.length = 0;
  server.sent.length = 0;
  state = undefined;
  service = await connectSendbird('APP', { id: 'me', nickname: 'Mei Tan', ...more });
  return enter();
}
/**
 * Comes in again on the same connection and leaves the server's data alone, so a test can see what
 * a second opening shows.
 */
const enter = () => service.open('c1', ['', 'parentOnly'], shown => (state = shown));

beforeEach(() => {
  mockStore.isFull = false;
  server.refusal = undefined;
});
afterEach(() => service.disconnect());

test('a chat that the phone has never listed knows its child, and shows what answers a message', async () => {
  const room = await open();
  expect(state?.channel.metadata.childId).toBe('2');
  room.close();
  const asked = chatMessage({ from: 'me', text: 'Is she well?' });
  const answer = { from: 'teacher', text: 'She is.', parent_message_id: asked.message_id };
  // Pushing tells no socket, so the reopened room has to load both messages itself, and has to ask
  // for answers to get the second.
  server.messages.push(asked, chatMessage(answer));
  await enter();
  await waitFor(() => expect(texts()).toEqual(['Is she well?', 'She is.']), patient);
});

test('what was not sent stays in the order in which it was written, photos with their picture', async () => {
  let room = await open();
  const tried = attempts;
  server.break();
  tellNetwork(false);
  // What is written before the client knows of it goes after all the rest.
  await waitFor(() => expect(attempts).toBeGreaterThan(tried), patient);
  const written = ['Ann has a fever', '5 ml at noon', 'No: 2 ml, sorry'];
  for (const text of written) {
    // These sends may fail while the network is gone; the empty catch keeps that from ending the
    // test as an unhandled rejection.
    void room.send({ text }).catch(() => {});
    await pause(5);
  }
  const photo = { content: 'file:///ann.jpg', name: 'ann.jpg', type: 'image/jpeg', size: 5 };
  void room.send({ file: photo }).catch(() => {});
  await waitFor(() => expect(state?.messages).toHaveLength(4), patient);
  expect(state?.messages[3].file?.url).toBe('file:///ann.jpg');
  room.close();
  room = await enter();
  // The photo carries no text, hence the empty fourth entry.
  await waitFor(() => expect(texts()).toEqual([...written, '']), patient);
  await server.start(port);
  tellNetwork(true);
  await waitFor(() => expect(server.sent).toEqual(written), patient);
});

test('a refused message says why, and can be sent again', async () => {
  const room = await open();
  server.refusal = 'You are muted in this channel.';
  const refused = await room.send({ text: 'Hello' }).catch((error: Error) => error);
  expect(refused).toBeInstanceOf(Refusal);
  expect((refused as Error).message).toBe(server.refusal);
  await waitFor(() => expect(statuses()).toEqual(['Hello failed']), patient);
  server.refusal = undefined;
  await room.sendAgain(state!.messages[0]);
  expect(server.sent).toEqual(['Hello']);
  // One entry, not two: sending again turns the failed message into the sent one.
  await waitFor(() => expect(statuses()).toEqual(['Hello sent']), patient);
});

test('a text that the client sends by itself leaves no chat in the archive', async () => {
  const room = await open();
  keepUnarchived(service);
  server.channels.c1.metadata.archived = '1';
  server.break();
  tellNetwork(false);
  // Started without network, so the text goes out later by the client's own doing, and the archive
  // flag must still change from 1 to 0.
  sendUnarchived(service, 'c1', () => room.send({ text: 'Ann has a fever' }).catch(() => {}));
  // The client has given up by then.
  await pause(3000);
  await server.start(port);
  tellNetwork(true);
  await waitFor(() => expect(server.sent).toEqual(['Ann has a fever']), patient);
  await waitFor(() => expect(server.channels.c1.metadata.archived).toBe('0'), patient);
});

test('a phone that is full keeps no chat from opening', async () => {
  (await open()).close();
  mockStore.isFull = true;
  server.messages.push(chatMessage({ from: 'teacher', text: 'Hello' }));
  const room = await enter();
  await waitFor(() => expect(texts()).toEqual(['Hello']), patient);
  await room.send({ text: 'Hi' });
  room.close();
  await enter();
  expect(texts()).toEqual(['Hello', 'Hi']);
});

test('an open chat outlives a long time without network, and a token that could not be renewed', async () => {
  let next = '';
  // Returns whatever `next` holds at that moment, so the test decides from when a renewal yields a
  // token that the server knows.
  const renewToken = jest.fn(async () => next);
  const room = await open({ token: 'first', renewToken });
  await room.send({ text: 'One' });

  const entered = server.entered.length;
  const tried = attempts;
  server.break();
  tellNetwork(false);
  // The server's login allows two retries: if `attempts` stood at 5, it stops at 7.
  await waitFor(() => expect(attempts).toBe(tried + 2), patient);
  await pause(1500);
  const late = room.send({ text: 'Two' });
  late.catch(() => {});
  await server.start(port);
  await pause(1000);
  // The client had given up.
  expect(server.entered).toHaveLength(entered);
  tellNetwork(true);
  await waitFor(() => expect(server.sent).toEqual(['One', 'Two']), patient);

  server.expire();
  await waitFor(() => expect(renewToken).toHaveBeenCalled(), patient);
  next = 'second';
  server.tokens.add(next);
  await waitFor(() => expect(server.entered.at(-1)).toBe('second'), patient);
  await room.send({ text: 'Three' });
  expect(server.sent.at(-1)).toBe('Three');
});
