/*
 * A pick, during which the system may end the app, is played through whilePicking, and the form
 * that keepForms writes down is read back with takeKeptForm. Secure storage is a plain map and the
 * navigation state a fixed tree, so what is stored and which pages come back can be compared
 * exactly. The steps share one store and run in order, each leaving it empty for the next.
 */
import { getSignOutSteps } from '../../core/registry';
import { takeLostPick, whilePicking } from '../../platform/picking';
import { keepForms, takeKeptForm } from './keepForms';
import { NavigationService } from './NavigationService';

const mockSecrets = new Map<string, string>();
jest.mock('../../platform/secureStore', () => ({
  secureStore: {
    getItem: async (key: string) => mockSecrets.get(key) ?? null,
    setItem: async (key: string, value: string) => void mockSecrets.set(key, value),
    removeItem: async (key: string) => void mockSecrets.delete(key),
  },
}));

const mockToken = jest.fn(async () => 'token' as string | null);
jest.mock('../../core/storage', () => ({
  ...jest.requireActual('../../core/storage'),
  // The arrow puts off reading mockToken until a call, because the mock is set up before that
  // constant has its value.
  getAuthToken: () => mockToken(),
}));

jest.mock('../../frame/useKeptState', () => ({
  heldBy: (key: string) => (key === 'covered' ? {} : undefined),
}));

const HOUR = 60 * 60_000;
/**
 * Of these only the upper Guardians and AddGuardian come back: the stack's first page is left out,
 * the covered form is held by key, and the lower Guardians has a namesake above it.
 */
const pages = [
  { name: 'Menu' },
  { name: 'Guardians' },
  { name: 'GiroOtherBank', key: 'covered' },
  { name: 'Guardians' },
  { name: 'AddGuardian', params: { mode: 'new' } },
];
const state = { index: 0, routes: [{ name: 'Tab', state: { index: pages.length - 1, routes: pages } }] };

test('a form is written down for as long as a pick lasts, and opened by the next start within an hour, once', async () => {
  jest.spyOn(NavigationService, 'getState').mockReturnValue(state as never);
  keepForms();
  await whilePicking({ place: 'card' }, async () => {});
  expect(await takeKeptForm()).toBeUndefined();

  // The system ends the app: no pick ever answers.
  const isEnded = () => void whilePicking({ place: 'card' }, () => new Promise(() => {}));
  // By the next turn of the event loop the pending promises have run, so the form is written.
  const settled = () => new Promise(resolve => setImmediate(resolve));
  isEnded();
  await settled();
  const form = (await takeKeptForm())!;
  expect(form.pages.map(({ path }) => path.join())).toEqual(['Tab,Guardians', 'Tab,AddGuardian']);
  expect(form.pages[1].params).toEqual({ mode: 'new' });
  expect(await takeKeptForm()).toBeUndefined();

  // The next parent gets neither the form nor its picture.
  isEnded();
  await settled();
  await Promise.all(getSignOutSteps().map(({ run }) => run()));
  expect(takeLostPick('card')).toBeUndefined();
  expect(await takeKeptForm()).toBeUndefined();

  isEnded();
  await settled();
  // The stored form is removed before the token is asked for, so a signed-out start uses it up
  // without resuming the pick.
  mockToken.mockResolvedValueOnce(null);
  expect(await takeKeptForm()).toBeUndefined();
  expect(takeLostPick('card')).toBeUndefined();

  isEnded();
  await settled();
  // One second past the hour's life; the form is dropped, and the store below is empty all the
  // same.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + HOUR + 1000);
  expect(await takeKeptForm()).toBeUndefined();
  expect(mockSecrets.size).toBe(0);
});
