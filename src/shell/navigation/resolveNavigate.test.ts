/*
 * Navigation is tested as plain state: a list of moves is folded over the initial state of the
 * real route tree, without rendering anything. Presses go through resolveNavigate and links
 * through resolveLink, and the results are compared as a line of route names, as parameters or by
 * identity. Identity matters because an unchanged state has to come back as the same object.
 */
import type { NavigationState } from '@react-navigation/native';
import { getActiveRouteName } from './getActiveRouteName';
import { initialState, resolveLink, resolveNavigate, restoreTabBar } from './resolveNavigate';
import { tree } from './routes';

type Move = string | [name: string, params: Record<string, unknown>];

const go = (state: NavigationState, move: Move) => {
  const [name, params] = typeof move === 'string' ? [move] : move;
  // An unknown name gives undefined; falling back to the old state lets a list of moves go on.
  return resolveNavigate(tree, state, name, params) ?? state;
};

const after = (...moves: Move[]) => moves.reduce(go, initialState(tree));

/** The routes on the way to the one that shows: "OVAuth Login>ForgotPassword". */
function shown(state: NavigationState): string {
  // A stack shows its covered routes too, as they are the way back; of a switch or tabs only the
  // active route counts.
  if (state.type === 'stack') return state.routes.map(route => route.name).join('>');
  const route = state.routes[state.index];
  return route.state ? `${route.name} ${shown(route.state as NavigationState)}` : route.name;
}

/**
 * Undefined for a tab that hasn't been opened yet, since only the navigators that show have their
 * state filled in.
 */
const tabStack = (state: NavigationState, tab: string) => {
  const tabs = state.routes.find(route => route.name === 'OVTabNavigator')!.state!;
  return tabs.routes.find(route => route.name === tab)!.state as NavigationState;
};

const top = (state: NavigationState): Record<string, unknown> | undefined => {
  const route = state.routes[state.index];
  return route.state ? top(route.state as NavigationState) : (route.params as Record<string, unknown>);
};

// Maintenance shows the order of the search: from the sign-in stack, which has that name itself,
// it is pushed there, while from the tabs, which lack it, the switch's own route is taken.
test.each<[string, Move[], string]>([
  ['starts on the start screen', [], 'OVAuthValidator'],
  ['opens the sign-in stack by its screen', ['Login'], 'OVAuth Login'],
  ['pushes above the stack that shows', ['Login', 'Maintenance'], 'OVAuth Login>Maintenance'],
  ['takes the single screen elsewhere', ['CheckInOutHome', 'Maintenance'], 'Maintenance'],
  ['lands on the first tab', ['CheckInOutHome'], 'OVTabNavigator OVCheckInOutNavigator CheckInOutHome'],
  [
    'finds a name in another tab, the first that has it',
    ['CheckInOutHome', 'UserProfileView'],
    'OVTabNavigator OVHomeNavigator HomeFeed>UserProfileView',
  ],
  [
    'prefers the tab that shows',
    ['MoreOptions', 'UserProfileView'],
    'OVTabNavigator OVMoreOptionsNavigator MoreOptions>UserProfileView',
  ],
  [
    'takes the first tab with the name when the one that shows lacks it',
    ['HomeFeed', 'ConnectEmailAccount'],
    'OVTabNavigator OVCheckInOutNavigator CheckInOutHome>ConnectEmailAccount',
  ],
  [
    'returns to a route below and drops those above',
    ['AccountSettings', 'UserSettings', 'Otp', 'AccountSettings'],
    'OVTabNavigator OVMoreOptionsNavigator MoreOptions>AccountSettings',
  ],
  [
    'opens one screen for two quick taps',
    ['Event', 'Event'],
    'OVTabNavigator OVMoreOptionsNavigator MoreOptions>Event',
  ],
  [
    'keeps a tab as it was left',
    ['Event', 'OVHomeNavigator', 'OVMoreOptionsNavigator'],
    'OVTabNavigator OVMoreOptionsNavigator MoreOptions>Event',
  ],
  [
    'starts the tabs afresh after another switch route',
    ['Event', 'CheckInOutHome', 'ConnectEmailAccount', 'PageNotFound', 'CheckInOutHome'],
    'OVTabNavigator OVCheckInOutNavigator CheckInOutHome',
  ],
  ['ignores an unknown name', ['HomeFeed', 'Events'], 'OVTabNavigator OVHomeNavigator HomeFeed'],
  [
    'ignores what is no route of its own',
    ['HomeFeed', 'constructor'],
    'OVTabNavigator OVHomeNavigator HomeFeed',
  ],
])('%s', (_, moves, expected) => {
  const state = after(...moves);
  expect(shown(state)).toBe(expected);
  // The last name in the expected line is the screen that shows.
  expect(getActiveRouteName(state)).toBe(expected.split(/[ >]/).pop());
});

test('after another switch route every other tab starts afresh too', () => {
  const state = after('Event', 'PageNotFound', 'CheckInOutHome');
  // Leaving for PageNotFound drops the state of the whole tab navigator; coming back fills in only
  // the tab that shows.
  expect(tabStack(state, 'OVMoreOptionsNavigator')).toBeUndefined();
});

test('parameters merge into the route that is there, which stays the same route', () => {
  const before = after(['TransferSteps', { childID: 1, showTabBar: true }]);
  const merged = go(before, ['TransferSteps', { showTabBar: false }]);
  expect(top(merged)).toEqual({ childID: 1, showTabBar: false });
  // A new key would make the navigator mount the screen again and lose what it holds.
  const keys = (state: NavigationState) =>
    tabStack(state, 'OVMoreOptionsNavigator').routes.map(route => route.key);
  expect(keys(merged)).toEqual(keys(before));
});

test('a move that changes nothing returns the same state', () => {
  const state = after(['Event', { childID: 1 }]);
  // Leaving out the parameters isn't a change either: merging keeps childID 1.
  expect(resolveNavigate(tree, state, 'Event')).toBe(state);
  expect(resolveNavigate(tree, state, 'Event', { childID: 1 })).toBe(state);
  expect(resolveNavigate(tree, state, 'OVMoreOptionsNavigator')).toBe(state);
  expect(resolveNavigate(tree, state, 'GuardianProfileView')).toBeUndefined();
});

test("a link follows its own navigators, and its parameters replace the old route's", () => {
  const inTab = ['OVTabNavigator', 'OVMessageNavigator', 'MessageDetail'];
  const listed = after(['MessageDetail', { message: { id: 7 } }]);
  // Merged, the old message 7 would stand beside broadcast 8, and the screen would have two
  // answers to what it shows.
  expect(top(resolveLink(tree, listed, inTab, { broadcastID: '8' }))).toEqual({ broadcastID: '8' });
  const profile = ['OVTabNavigator', 'OVMoreOptionsNavigator', 'UserProfileView'];
  // From HomeFeed a search by name would have stopped at the home tab, which has a UserProfileView
  // of its own.
  expect(shown(resolveLink(tree, after('HomeFeed'), profile, {}))).toBe(
    'OVTabNavigator OVMoreOptionsNavigator MoreOptions>UserProfileView',
  );
});

test('a link closes nothing that the parent is at, and leaves an open screen of the same case as it is', () => {
  const path = ['OVTabNavigator', 'OVMoreOptionsNavigator', 'DetailScreen'];
  // The last argument stands in for what a form reports about itself; by default it is for the
  // child in view and nothing is entered.
  const event = (state: NavigationState, eventId: string, { isForChild = true, isBegun = false } = {}) =>
    resolveLink(tree, state, path, { eventId }, () => ({ isForChild, isBegun }));
  const stack = (state: NavigationState) =>
    tabStack(state, 'OVMoreOptionsNavigator').routes.map(({ name, params }) =>
      [name, (params as { eventId?: unknown })?.eventId].filter(Boolean).join(' '),
    );
  const replying = after('Event', ['DetailScreen', { eventId: 1, eventData: {} }]);
  // The stored eventId is the number 1 and the link's the text "1"; they are compared as text, so
  // the form stays, eventData included.
  expect(event(replying, '1')).toBe(replying);

  // The form in front stays although it is for another case, since the parent may be typing in it.
  const second = event(replying, '2');
  expect(stack(second)).toEqual(['MoreOptions', 'Event', 'DetailScreen 1', 'DetailScreen 2']);
  // The open page for event 1 is moved to the front rather than opened a second time.
  expect(stack(event(second, '1'))).toEqual(['MoreOptions', 'Event', 'DetailScreen 2', 'DetailScreen 1']);
  // They don't pile up.
  expect(stack(event(second, '3'))).toEqual(['MoreOptions', 'Event', 'DetailScreen 2', 'DetailScreen 3']);
  // Something is entered in the covered form for event 1, so it isn't replaced as it was just
  // above.
  expect(stack(event(second, '3', { isBegun: true }))).toEqual([...stack(second), 'DetailScreen 3']);
  // The same case of another child is another one.
  const ofSibling = event(second, '1', { isForChild: false });
  expect(stack(ofSibling)).toEqual([
    'MoreOptions',
    'Event',
    'DetailScreen 1',
    'DetailScreen 2',
    'DetailScreen 1',
  ]);
});

// Each row has a page's name, the parameters of the covered one and those of the press. A leftover
// such as status "verified" would mix two cases.
test.each<[string, Record<string, unknown>, Record<string, unknown>]>([
  ['GiroOtherBank', { isCDA: true, childType: 'child' }, { isCDA: true, childType: 'sibling' }],
  ['OCBCGiroWebview', { isCDA: true }, { isCDA: false }],
  ['WithdrawSteps', { draftID: 1 }, { draftID: 2 }],
  ['AddGuardian', { mode: 'edit', status: 'verified' }, { mode: 'edit' }],
  ['GuardianProfile', { guardianId: 1 }, { guardianId: 2 }],
  ['AlbumDetails', { album: { ID: 1 } }, { eventID: 2 }],
  ['UserProfileView', { userData: { ID: 1 } }, {}],
])('a press for another case takes nothing over from a covered %s', (name, covered, pressed) => {
  const before = after('MoreOptions', [name, covered], 'Health');
  const { routes } = tabStack(go(before, [name, pressed]), 'OVMoreOptionsNavigator');
  // The covered page and the one above it stay as they were, below the new one.
  expect(routes.slice(0, -1)).toEqual(tabStack(before, 'OVMoreOptionsNavigator').routes);
  // A press without parameters leaves the new route without any, hence the fallback.
  expect(routes.at(-1)!.params ?? {}).toEqual(pressed);
});

test('a link leaves a form on its page, and a press for the same case leaves one of each', () => {
  const form: Move = ['GiroOtherBank', { isCDA: true }];
  const path = ['OVTabNavigator', 'OVMoreOptionsNavigator', 'GiroSetup'];
  const linked = resolveLink(tree, after('GiroSetup', form), path, {});
  // The lower GiroSetup stays because GiroOtherBank goes back to it by name; the link's own one is
  // added on top.
  expect(shown(linked)).toMatch(/ MoreOptions>GiroSetup>GiroOtherBank>GiroSetup$/);
  // The form comes to the front and the GiroSetup directly under it goes, as the one that the link
  // opened now serves as its way back.
  expect(shown(go(linked, form))).toMatch(/ MoreOptions>GiroSetup>GiroOtherBank$/);
});

test('a child who attends brings the tab bar back, on the menu and on the screen that shows', () => {
  const hidden = { showTabBar: false, preventFirstBackPress: true };
  // Both routes of the stack hide the tab bar, but only the menu also blocks the first press of
  // back.
  const landed = after(['MoreOptions', hidden], ['AccountSettings', { showTabBar: false, tab: 1 }]);
  const stack = tabStack(restoreTabBar(landed), 'OVMoreOptionsNavigator');
  expect(stack.routes.map(route => route.params)).toEqual([
    { showTabBar: true, preventFirstBackPress: false },
    { showTabBar: true, tab: 1 },
  ]);
  // No route here has parameters, so there is nothing to undo and the same object comes back.
  const open = after('CheckInOutHome');
  expect(restoreTabBar(open)).toBe(open);
});
