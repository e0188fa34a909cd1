/*
 * Starts the backend as a child process, signs a parent in through the rendered app, then walks
 * through a table of routes and looks for a text on each. The backend gets a free port from the
 * system and prints its address, which goes into the environment. The app's modules are imported
 * inside the test, after that address is known. Store, session and backend are shared by all
 * steps, so their order matters.
 */
import { spawn, type ChildProcess } from 'node:child_process';
import path from 'node:path';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { PlainRoute } from '../src/core/routes';
import { phoneFetch } from './phoneFetch';

/**
 * Browser journeys see the twins of the phone's parts. This one draws the app as a phone does, with React Native's own
 * components, against a real local backend.
 */
jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock'),
);

jest.mock('react-native-blob-util', () => jest.requireActual('../src/platform/fakePhoneFiles'));
// The phone's own database.
jest.mock('../src/platform/chat/cache', () => ({}));

let backend: ChildProcess;

/**
 * The spy still calls the real function, so intervals run as usual. It also records the handles,
 * by which the teardown clears the timers that would otherwise go on after the test.
 */
const intervals = jest.spyOn(globalThis, 'setInterval');

beforeAll(async () => {
  // Native parts that are missing here say so, each in its own way.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // So does the chat, wherever it has got to.
  jest.spyOn(console, 'info').mockImplementation(() => {});
  backend = spawn(process.execPath, ['--import', 'tsx', 'backend/main.ts'], {
    cwd: path.join(__dirname, '..'),
    env: { ...process.env, PORT: '0', QUIET: '' },
  });
  process.env.BACKEND_URL = await new Promise<string>((resolve, reject) => {
    // Output can come in pieces, so it is gathered and searched as a whole. If the process exits
    // before it listens, the same text becomes the error; once the promise has resolved, a later
    // reject does nothing.
    let output = '';
    backend.stdout?.on('data', chunk => {
      output += chunk;
      const url = output.match(/listening on (http:\S+)/)?.[1];
      if (url) resolve(url);
    });
    backend.on('exit', () => reject(new Error(output)));
  });
});

afterAll(() => {
  cleanup();
  intervals.mock.results.forEach(({ value }) => clearInterval(value));
  backend.kill();
});

const patient = { timeout: 15_000 };
/**
 * Accepts several matches, where a search for a single one would throw, and takes the last, since
 * screens visited earlier may still be mounted with the same text.
 */
const seen = async (text: string | RegExp) => (await screen.findAllByText(text, {}, patient)).at(-1)!;

const screens: [route: PlainRoute, text: string | RegExp][] = [
  ['HomeFeed', "Ann's Activities"],
  ['MoreOptions', 'Explore'],
  ['ClassAttendance', /^All \(/],
  ['Health', 'Temperatures'],
  ['Temperature', /ºC/],
  ['PastHealthRecords', 'Health Records'],
  ['ActiveChats', 'Chat with Class Teachers'],
  ['Event', 'Latest Events'],
  ['Calendar', 'Staff training'],
  ['LeaveScreen', 'When will your child be away?'],
  ['AccountSettings', 'Sign Out'],
  ['CreateNewPassword', 'Reset password'],
  ['EditPhoneNumber', 'Contact No.'],
  ['UserSettings', 'Contact Details'],
  ['MyOmnigate', 'Omnigate Settings'],
  ['AboutUs', 'About Us'],
  ['ForgotPassword', 'Send Password Reset Link'],
  ['PageNotFound', 'Page Not found'],
  ['Maintenance', /Site Under/],
];

test('a parent signs in on a phone and finds every part of the app', async () => {
  const { store } = await import('../src/state/store');
  const { App } = await import('../src/shell/App');
  const { registerApp } = await import('../src/shell/registerApp');
  registerApp();
  Object.defineProperty(globalThis, 'fetch', { value: phoneFetch });
  render(
    <Provider store={store as any}>
      <App />
    </Provider>,
  );
  fireEvent.press(await seen('Log In with Email'));
  fireEvent.changeText(screen.getByLabelText('Login ID'), 'parent@example.com');
  fireEvent.changeText(screen.getByLabelText('Password'), 'sandpit');
  fireEvent.press(screen.getByText('Proceed'));
  await seen('Mei Tan');

  const { NavigationService } = await import('../src/shell/navigation/NavigationService');
  for (const [route, text] of screens) {
    act(() => NavigationService.navigate(route));
    expect(await seen(text)).toBeTruthy();
    // The awaited text may also stand on a screen that is still mounted from before, so the notice
    // of a failed page is ruled out separately.
    expect(screen.queryByText("This page couldn't load.")).toBeNull();
  }
}, 90_000);
