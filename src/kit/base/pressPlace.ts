import type { GestureResponderEvent } from 'react-native';

export interface PressPlace {
  /** On the screen. */
  pageX?: number;
  pageY?: number;
  /** Inside what was pressed. */
  locationX?: number;
  locationY?: number;
}

/** Where a press fell, to open a menu there. */
export const pressPlace = ({ nativeEvent }: GestureResponderEvent): PressPlace => nativeEvent;
