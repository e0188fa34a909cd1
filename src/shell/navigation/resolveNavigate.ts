import { StackRouter, TabRouter, type NavigationState, type Router } from '@react-navigation/native';

/** A navigator and its routes: each another navigator, or a screen, given by its link path. */
export interface NavigatorNode {
  kind: 'switch' | 'tabs' | 'stack';
  routes: Record<string, NavigatorNode | string>;
}

type Params = Record<string, unknown>;
type Route = NavigationState['routes'][number];

const routers: Record<NavigatorNode['kind'], Router<any, any>> = {
  switch: TabRouter({ backBehavior: 'none' }),
  tabs: TabRouter({ backBehavior: 'initialRoute' }),
  stack: StackRouter({}),
};

/** For a form: whether it is for the child in view, and whether something is entered in it. */
type LookAt = (route: Route) => { isForChild: boolean; isBegun: boolean };

const noForms: LookAt = () => ({ isForChild: true, isBegun: false });

/**
 * The state after a request for the route `name`; undefined when no navigator has it, the same object when nothing
 * changes. The navigator that shows is asked first, then the tree around it, so a name that several tabs know opens
 * where the parent is.
 */
export function resolveNavigate(
  node: NavigatorNode,
  state: NavigationState,
  name: string,
  params?: Params,
  lookAt = noForms,
): NavigationState | undefined {
  const known = state.routeNames.includes(name);
  if (node.kind === 'stack') return known ? openPressed(state, name, params ?? {}, lookAt) : undefined;

  const openIn = (route: Route): NavigationState | undefined => {
    const child = childNode(node, route.name);
    const inner = child && resolveNavigate(child, innerState(child, route), name, params, lookAt);
    return inner && focus(node, state, withState(route, inner));
  };

  const active = state.routes[state.index];
  const shown = openIn(active);
  if (shown) return shown;
  if (known)
    return focus(
      node,
      state,
      merged(
        state.routes.find(route => route.name === name)!,
        params,
      ),
    );
  for (const route of state.routes) {
    const opened = route === active ? undefined : openIn(route);
    if (opened) return opened;
  }
  return undefined;
}

/**
 * The pages that hold on to one child or record, and the parameters that tell one case of theirs from another; null where
 * none do.
 */
const CASES: Record<string, string[] | null> = {
  CreateCareJournal: [],
  DetailScreen: ['eventId'],
  LeaveScreen: [],
  GiroOtherBank: ['isCDA', 'childType', 'bank'],
  OCBCGiroWebview: ['isCDA'],
  TransferSteps: ['draftID'],
  WithdrawSteps: ['draftID'],
  GroupChannel: ['channelUrl'],
  NotificationOfAbsence: ['categoryID'],
  OperationalMatters: ['categoryID'],
  ChatWithClassTeachers: ['categoryID'],
  ImmunisationRecords: ['categoryID'],
  FoodAllergies: ['categoryID'],
  MedicalConditions: ['categoryID'],
  AddGuardian: null,
  AlbumDetails: null,
  GiroStatus: null,
  GuardianProfile: null,
  GuardianSuccess: null,
  LeaveStatusScreen: null,
  UserProfileView: null,
};

/** Where a page goes back to by name when its work is done: no link takes that one from under it. */
const STANDS_ON: Record<string, string> = {
  GiroOtherBank: 'GiroSetup',
  GiroStatus: 'GiroSetup',
  OCBCGiroWebview: 'GiroSetup',
  GuardianIdentification: 'Guardians',
  GuardianProfile: 'Guardians',
};

/**
 * A request for a page that lies under others is a way back to it. Not so for one of `CASES`, which a link has covered: it
 * comes to the front for the very same child and case, and else stays where it is, below a new one.
 */
function openPressed(state: NavigationState, name: string, params: Params, lookAt: LookAt) {
  const front = state.routes[state.index].name;
  // A link has opened the steps alone. What they go back to takes their place, or its own way back would lead to them.
  if (STANDS_ON[front] === name && !state.routes.some(route => route.name === name)) {
    const left = state.routes.filter(route => STANDS_ON[route.name] !== name);
    return withRoutes(state, [...left, { key: newKey(name), name, params }]);
  }
  const names = CASES[name];
  if (names === undefined || front === name) return openInStack(state, name, route => merged(route, params));
  const open = state.routes.find(
    route => names && route.name === name && lookAt(route).isForChild && isSameCase(names, route, params),
  );
  // It needs the page on which it stood only once.
  const under = open && state.routes[state.routes.indexOf(open) - 1];
  const left = state.routes.filter(route => route !== open && (route !== under || route.name !== front));
  return withRoutes(state, [...left, merged(open ?? { key: newKey(name), name }, params)]);
}

/**
 * Follows a link's own navigators down to its screen: by name alone, a link to the profile in one tab would open that
 * of another. A screen that shows the link's own case already comes to the front as it is, unless it is a form that isn't
 * for the child in view.
 */
export function resolveLink(
  node: NavigatorNode,
  state: NavigationState,
  [name, ...inside]: string[],
  params: Params,
  lookAt = noForms,
): NavigationState {
  if (node.kind === 'stack') return openAbove(node, state, name, params, lookAt);
  const route = state.routes.find(each => each.name === name)!;
  const child = childNode(node, name);
  if (!child) return focus(node, state, { ...route, params });
  const inner = resolveLink(child, innerState(child, route), inside, params, lookAt);
  return focus(node, state, withState(route, inner));
}

/** The screens with a form of which a link can name another case. */
const FORMS = ['DetailScreen', 'CreateCareJournal', 'TransferSteps', 'WithdrawSteps'];

/** Nothing is typed in these, and they keep a day, tab or child of their own: each link opens them anew. */
const AFRESH = ['CareJournal', 'ClassAttendance', 'MessageDetail'];

/**
 * Opens a link's screen above the others, in which the parent may have typed. It takes the place of a former case of the
 * same screen, unless that is a form, and in front or begun. The first screen of a stack stays first, with what it is
 * doing, and is given the parameters.
 */
function openAbove(
  node: NavigatorNode,
  state: NavigationState,
  name: string,
  params: Params,
  lookAt: LookAt,
) {
  const [first, ...rest] = state.routes;
  if (first.name === name) return openInStack(state, name, route => ({ ...route, params }));
  const front = rest.at(-1);
  const form = FORMS.includes(name) ? front : undefined;
  const former = rest.filter(
    (route, at) => route.name === name && lookAt(route).isForChild && STANDS_ON[rest[at + 1]?.name] !== name,
  );
  const names = namesOf(node.routes[name]);
  const open = former.find(route => !AFRESH.includes(name) && isSameCase(names, route, params));
  if (open && open === front) return state;
  const isReplaced = (route: Route) => former.includes(route) && route !== form && !lookAt(route).isBegun;
  const left = rest.filter(route => route !== open && !isReplaced(route));
  return withRoutes(state, [first, ...left, open ?? { key: newKey(name), name, params }]);
}

/** The parameters by which a link names its case. The child is the one in view, whoever is named. */
function namesOf(link: NavigatorNode | string): string[] {
  const names = typeof link === 'string' ? (link.match(/:\w+/g) ?? []).map(part => part.slice(1)) : [];
  return names.filter(name => !/^childid$/i.test(name));
}

const isSameCase = (names: string[], route: Route, params: Params) =>
  names.every(name => String((route.params as Params)?.[name] ?? '') === String(params[name] ?? ''));

/** Undoes what the landing on the limited menu hid, once there is a child whose pages can be opened. */
export function restoreTabBar(state: NavigationState, isShown = true): NavigationState {
  return state.routes.reduce((next, route, index) => {
    const onTop = isShown && index === state.index;
    if (route.state) {
      return replaceRoute(next, withState(route, restoreTabBar(route.state as NavigationState, onTop)));
    }
    if (!route.params) return next;
    const menu = route.name === 'MoreOptions' && { showTabBar: true, preventFirstBackPress: false };
    return replaceRoute(next, merged(route, { ...(onTop && { showTabBar: true }), ...menu }));
  }, state);
}

/** The navigator's state with that of the navigators that show filled in, which the library leaves out at first. */
export function withActiveState<S extends NavigationState>(node: NavigatorNode, state: S): S {
  const active = state.routes[state.index];
  const child = childNode(node, active.name);
  return child && !active.state ? replaceRoute(state, withState(active, initialState(child))) : state;
}

export function initialState(node: NavigatorNode): NavigationState {
  const routeNames = Object.keys(node.routes);
  const state = routers[node.kind].getInitialState({ routeNames, routeParamList: {}, routeGetIdList: {} });
  return withActiveState(node, state);
}

function openInStack(state: NavigationState, name: string, update: (route: Route) => Route): NavigationState {
  const index = state.routes.findLastIndex(route => route.name === name);
  if (index < 0) return withRoutes(state, [...state.routes, update({ key: newKey(name), name })]);
  const route = update(state.routes[index]);
  if (index === state.index && route === state.routes[index]) return state;
  return { ...state, routes: [...state.routes.slice(0, index), route], index };
}

function focus(node: NavigatorNode, state: NavigationState, route: Route): NavigationState {
  const next = routers[node.kind].getStateForRouteFocus(replaceRoute(state, route), route.key);
  const left = next.routes[state.index];
  const leaves = node.kind === 'switch' && next.index !== state.index;
  // What a switch leaves starts afresh the next time.
  return withActiveState(node, leaves ? replaceRoute(next, { key: left.key, name: left.name }) : next);
}

function childNode(node: NavigatorNode, name: string): NavigatorNode | undefined {
  const child = node.routes[name];
  return typeof child === 'string' ? undefined : child;
}

const innerState = (node: NavigatorNode, route: Route) =>
  (route.state as NavigationState | undefined) ?? initialState(node);

const withRoutes = (stack: NavigationState, routes: Route[]): NavigationState => ({
  ...stack,
  routes,
  index: routes.length - 1,
});

const withState = (route: Route, state: NavigationState): Route =>
  route.state === state ? route : { ...route, state };

const replaceRoute = <S extends NavigationState>(state: S, route: Route): S =>
  state.routes.includes(route)
    ? state
    : { ...state, routes: state.routes.map(each => (each.key === route.key ? route : each)) };

function merged(route: Route, params: Params = {}): Route {
  const old = (route.params ?? {}) as Params;
  const changes = Object.keys(params).some(name => !(name in old) || !Object.is(old[name], params[name]));
  return changes ? { ...route, params: { ...old, ...params } } : route;
}

let keys = 0;
const newKey = (name: string) => `${name}-${++keys}`;
