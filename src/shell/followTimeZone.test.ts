/*
 * Plays a return from a flight against mocked modules and counts the restarts. The zone has always
 * changed here, so the outcome hangs on the pages, the begun form and the typing alone.
 */
import { followTimeZone } from './followTimeZone';

/**
 * Jest lifts the mocks above this line and lets their factories name outer variables only if these
 * begin with "mock". The listeners that followTimeZone hands over are kept here, to be called by
 * the test.
 */
const mockPhone = {
  comeBack: () => {},
  type: (_isShown: boolean) => {},
  restart: jest.fn(),
  state: {},
  begun: '',
};
jest.mock('../platform/returns', () => ({
  onReturn: (hear: () => void) => ((mockPhone.comeBack = hear), () => {}),
}));
jest.mock('../platform/keyboard', () => ({
  onKeyboard: (hear: () => void) => ((mockPhone.type = hear), () => {}),
}));
jest.mock('../platform/timeZone', () => ({ hasZoneChanged: () => true, restart: () => mockPhone.restart() }));
jest.mock('../state/store', () => ({ saved: async () => {} }));
jest.mock('../frame/useChildOfOpening', () => ({
  formOf: (key: string) => ({ isBegun: key === mockPhone.begun }),
}));
jest.mock('./navigation/NavigationService', () => ({
  NavigationService: { getState: () => mockPhone.state },
}));

const stack = (...keys: string[]) => ({ state: { routes: keys.map(key => ({ key })) } });
/**
 * Tab 0 holds only feed; tab 1 holds menu with the given pages above it, so show(1, 'leave') has
 * leave in front.
 */
function show(tab: number, ...more: string[]) {
  const routes = [stack('feed'), stack('menu', ...more)];
  mockPhone.state = { routes: [{ state: { index: tab, routes } }] };
}

test.each([
  ['a page that is only read', ['calendar'], '', false, 1],
  ['a form in which something is chosen', ['calendar', 'leave'], 'leave', false, 0],
  ['a form below another page', ['leave', 'calendar'], 'leave', false, 0],
  ['a page that was typed on', ['password'], '', true, 0],
  ['a first page that was searched', [], '', true, 1],
])('after a flight, with %s in another tab', async (_, pages, begun, isTyped, restarts) => {
  jest.useFakeTimers();
  mockPhone.restart.mockClear();
  mockPhone.begun = begun;
  followTimeZone();
  show(1, ...pages);
  // Typing is noted for the page in front, so it must come before the change to tab 0. In the last
  // row that is menu, a tab's first page, which doesn't hold up the restart.
  mockPhone.type(isTyped);
  show(0, ...pages);
  mockPhone.comeBack();
  await jest.runAllTimersAsync();
  expect(mockPhone.restart).toHaveBeenCalledTimes(restarts);
});
