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

/** Where inside a control a finger fell. What is drawn in the control must let touches through. */
export const tapPlace = ({ nativeEvent }: GestureResponderEvent) => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
});
