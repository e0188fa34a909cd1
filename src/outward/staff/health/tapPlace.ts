import type { GestureResponderEvent } from 'react-native';

/** Where inside a control a finger fell. What is drawn in the control must let touches through. */
export const tapPlace = ({ nativeEvent }: GestureResponderEvent) => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
});
