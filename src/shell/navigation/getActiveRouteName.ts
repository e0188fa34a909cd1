import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

/** The route that shows, whatever navigators lie around it. */
export function getActiveRouteName(state: State | undefined): string | undefined {
  if (!state) return undefined;
  const route = state.routes[state.index ?? state.routes.length - 1];
  return getActiveRouteName(route.state) ?? route.name;
}
