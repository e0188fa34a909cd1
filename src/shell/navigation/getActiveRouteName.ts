import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

/** The routes that show, from the top of the tree down to the screen. */
export function getActiveRoutes(state: State | undefined): State['routes'][number][] {
  if (!state) return [];
  const route = state.routes[state.index ?? state.routes.length - 1];
  return [route, ...getActiveRoutes(route.state)];
}

/** The route that shows, whatever navigators lie around it. */
export const getActiveRouteName = (state: State | undefined): string | undefined =>
  getActiveRoutes(state).at(-1)?.name;
