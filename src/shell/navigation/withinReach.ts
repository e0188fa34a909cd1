import type { NavigationState } from '@react-navigation/native';
import { AppConstants } from '../../core/constants/app';
import type { AppState } from '../../core/types';
import { Can } from '../../frame/Can';
import { isChildAway } from '../../state/selectors';
import { store } from '../../state/store';
import { landingOf } from '../landingOf';
import { getActiveRouteName } from './getActiveRouteName';
import { resolveNavigate, type NavigatorNode } from './resolveNavigate';

/** The one tab that serves without a tab bar: each of its screens has a way back to the menu. */
const MENU = 'OVMoreOptionsNavigator';

/** Where this parent starts when only the menu's pages are open to them; nothing when all tabs are. */
function limitedHome(state: AppState) {
  const { userRole } = state;
  const [route, params] =
    userRole === AppConstants.CHECK_IN_OUT_ACCESS
      ? ['PageNotFound', {}]
      : landingOf(userRole, isChildAway(state));
  return route === 'CheckInOutHome' ? undefined : { route, params };
}

export const hasAllTabs = (state: AppState = store.getState()) => !limitedHome(state);

/** Leads a link, or a request for a screen, home from a tab on which this parent would be stuck. */
export function withinReach(tree: NavigatorNode, state: NavigationState): NavigationState {
  const tabs = state.routes[state.index].state as NavigationState | undefined;
  if (tabs?.type !== 'tab' || tabs.routes[tabs.index].name === MENU) return state;
  const home = limitedHome(store.getState());
  // A single announcement is read wherever the child is, and the way back from it leads home.
  if (home && Can({ action: 'MessageDetail:view', yes: () => getActiveRouteName(tabs) === 'MessageDetail' }))
    return state;
  return (home && resolveNavigate(tree, state, home.route, home.params)) ?? state;
}
