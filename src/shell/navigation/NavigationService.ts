import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
} from '@react-navigation/native';
import type { Navigate, RouteName } from '../../core/routes';
import type { LinkTarget } from './matchLink';

type TopLevelNavigator = NavigationContainerRef<any>;

let navigator: TopLevelNavigator | null = null;

const dispatch = (action: NavigationAction) => {
  if (navigator?.isReady()) navigator.dispatch(action);
};

/** Moves between screens for code that is no screen. Before the container exists, requests are dropped. */
export const NavigationService = {
  setTopLevelNavigator(container: TopLevelNavigator | null) {
    navigator = container;
  },
  navigate: ((routeName: RouteName, params: object = {}) =>
    dispatch(CommonActions.navigate(routeName, params))) as Navigate,
  goBack: () => dispatch(CommonActions.goBack()),
  // The library's `getRootState` leaves out the navigators whose code is still loading.
  getState: (): NavigationState | undefined => navigator?.getState() ?? navigator?.getRootState(),
  canGoBack: () => navigator?.canGoBack() ?? false,
  openLink: (target: LinkTarget) => dispatch({ type: 'OPEN_LINK', payload: target }),
  restoreTabBar: () => dispatch({ type: 'RESTORE_TAB_BAR' }),
  /** Leads home from a tab that is no longer open to the parent. */
  comeWithinReach: () => dispatch({ type: 'COME_WITHIN_REACH' }),
};
