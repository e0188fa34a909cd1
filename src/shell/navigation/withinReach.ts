import type { NavigationState } from '@react-navigation/native';
import { AppConstants } from '../../core/constants/app';
import type { AppState } from '../../core/types';
import { Can } from '../../frame/Can';
import { isCompanionsPage } from '../../frame/childOfPage';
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

/** Whether a page opens without the other tabs. */
function isOpenAlone(tab: string, page?: string) {
  const isCompanion = store.getState().userRole === AppConstants.CHECK_IN_OUT_ACCESS;
  if (isCompanion) return isCompanionsPage(page);
  // A single announcement is read wherever the child is, and the way back from it leads home.
  const isRead = page === 'MessageDetail' && Can({ action: 'MessageDetail:view', yes: () => true });
  return tab === MENU || isRead;
}

/** Leads a link, or a request for a screen, home from a page that isn't open to this parent, or on which she would be stuck. */
export function withinReach(tree: NavigatorNode, state: NavigationState): NavigationState {
  const tabs = state.routes[state.index].state as NavigationState | undefined;
  if (tabs?.type !== 'tab') return state;
  const home = limitedHome(store.getState());
  if (!home || isOpenAlone(tabs.routes[tabs.index].name, getActiveRouteName(tabs))) return state;
  return resolveNavigate(tree, state, home.route, home.params) ?? state;
}
