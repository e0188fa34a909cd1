import { CommonActions, type NavigationContainerRef } from '@react-navigation/native';

export type TopLevelNavigator = NavigationContainerRef<any>;

let navigator: TopLevelNavigator | null = null;

/** Moves between screens for code that is no screen. Before the container exists, requests are dropped. */
export const NavigationService = {
  setTopLevelNavigator(container: TopLevelNavigator | null) {
    navigator = container;
  },
  navigate(routeName: string, params: Record<string, unknown> = {}) {
    if (navigator?.isReady()) navigator.dispatch(CommonActions.navigate(routeName, params));
  },
  goBack() {
    if (navigator?.isReady()) navigator.dispatch(CommonActions.goBack());
  },
};
