import { Keyboard } from 'react-native';

/** For an area around inputs: a tap that no control takes puts the keyboard away. */
export const tapAway = {
  onStartShouldSetResponder: () => true,
  onResponderRelease: () => Keyboard.dismiss(),
};
