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
): NavigationState | undefined {
  const known = state.routeNames.includes(name);
  if (node.kind === 'stack')
    return known ? openInStack(state, name, route => merged(route, params)) : undefined;

  const openIn = (route: Route): NavigationState | undefined => {
    const child = childNode(node, route.name);
    const inner = child && resolveNavigate(child, innerState(child, route), name, params);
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

/** For a form: whether it is for the child in view, and whether something is entered in it. */
type LookAt = (route: Route) => { isForChild: boolean; isBegun: boolean };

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
  lookAt: LookAt = () => ({ isForChild: true, isBegun: false }),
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
  const former = rest.filter(route => route.name === name && lookAt(route).isForChild);
  const open = former.find(route => isSameCase(node.routes[name], route.params as Params, params));
  if (open && open === front) return state;
  const isReplaced = (route: Route) => former.includes(route) && route !== form && !lookAt(route).isBegun;
  const left = rest.filter(route => route !== open && !isReplaced(route));
  const routes = [first, ...left, open ?? { key: newKey(name), name, params }];
  return { ...state, routes, index: routes.length - 1 };
}

/** Whether two links of one screen name the same thing. The child is the one in view, whoever is named. */
function isSameCase(link: NavigatorNode | string, held: Params = {}, params: Params): boolean {
  const names = typeof link === 'string' ? (link.match(/:\w+/g) ?? []).map(part => part.slice(1)) : [];
  return names
    .filter(name => !/^childid$/i.test(name))
    .every(name => String(held[name] ?? '') === String(params[name] ?? ''));
}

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
  const index = state.routes.findIndex(route => route.name === name);
  if (index < 0) {
    const routes = [...state.routes, update({ key: newKey(name), name })];
    return { ...state, routes, index: routes.length - 1 };
  }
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
