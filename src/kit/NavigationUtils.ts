import type { NavigationState } from '@react-navigation/native';
import { onBackPress } from '../platform/backPress';

interface Navigation {
  getState(): NavigationState | undefined;
  goBack(): void;
  isFocused(): boolean;
  navigate(route: string, params?: object): void;
  popToTop?(): void;
}

/** Leaves a screen: for the route that its opener named in `backNavigation`, else for the one before. */
export function goBack(navigation: Navigation): void {
  const state = navigation.getState();
  const { backNavigation, params = {} } = (state?.routes[state.index].params ?? {}) as {
    backNavigation?: string;
    params?: object;
  };
  if (!backNavigation) return navigation.goBack();
  navigation.popToTop?.();
  navigation.navigate(backNavigation, params);
}

/** Lets the phone's back key leave the screen while it shows; `remove()` the subscription when it unmounts. */
export const handleBackPress = (navigation: Navigation): { remove: () => void } => ({
  remove: onBackPress(() => {
    if (!navigation.isFocused()) return false;
    goBack(navigation);
    return true;
  }),
});
