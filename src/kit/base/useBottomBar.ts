import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardShown } from './useKeyboardShown';

/** Whether this part of the page ends above the phone's own bar: by the app's tab bar, or a card's foot. */
export const AboveTabBar = createContext(false);

/** How much of the room below the phone's own bar covers: nothing where the tab bar or the keyboard stands over it. */
export function useBottomBar() {
  const { bottom } = useSafeAreaInsets();
  const isTyping = useKeyboardShown();
  return useContext(AboveTabBar) || isTyping ? 0 : bottom;
}
