import { getStateFromPath, type NavigationState, type PartialState } from '@react-navigation/native';
import type { NavigatorNode } from './resolveNavigate';
import { tree } from './routes';

type PathConfig = { path: string; screens?: Record<string, PathConfig> };

/** A link's path names each navigator on the way by its key. */
const pathsOf = (node: NavigatorNode): Record<string, PathConfig> =>
  Object.fromEntries(
    Object.entries(node.routes).map(([key, child]) => [
      key,
      typeof child === 'string' ? { path: child } : { path: key, screens: pathsOf(child) },
    ]),
  );

const config = { screens: pathsOf(tree) } as Parameters<typeof getStateFromPath>[1];

export interface LinkTarget {
  /** The routes from the top of the tree down to the screen. */
  path: string[];
  params: Record<string, unknown>;
}

/** They say that something has happened, and no link makes it so. */
const OUTCOMES = ['CheckInCheckOutSuccess', 'GuardianSuccess', 'SubmissionSuccess', 'Maintenance'];

/** The screen that a link names, or undefined when there is none. */
export function matchLink(link: string, prefix: string): LinkTarget | undefined {
  if (!link.startsWith(prefix)) return undefined;
  // Only what a path pattern names may reach a screen, so the query goes.
  const path = link.slice(prefix.length).replace(/[?#].*$/s, '');
  const routes: string[] = [];
  let params = {};
  let state: PartialState<NavigationState> | undefined = getStateFromPath(path, config);
  let node: NavigatorNode | string = tree;
  while (state && typeof node !== 'string') {
    const route: PartialState<NavigationState>['routes'][number] = state.routes[state.routes.length - 1];
    routes.push(route.name);
    params = route.params ?? {};
    node = node.routes[route.name];
    state = route.state;
  }
  if (typeof node !== 'string' || OUTCOMES.includes(routes[routes.length - 1])) return undefined;
  const given = Object.entries(params).filter(([, value]) => value !== undefined);
  return { path: routes, params: Object.fromEntries(given) };
}
