import type { GestureResponderEvent } from 'react-native';

/** Where inside a control a finger fell; a press by key falls in the middle. */
export function tapPlace(event: GestureResponderEvent) {
  const { left, top, width, height } = (
    event.currentTarget as unknown as HTMLElement
  ).getBoundingClientRect();
  const { clientX, clientY, detail } = event.nativeEvent as unknown as MouseEvent;
  return detail ? { x: clientX - left, y: clientY - top } : { x: width / 2, y: height / 2 };
}
