import type { GestureResponderEvent } from 'react-native';
import type { PressPlace } from './pressPlace';

/** A browser doesn't tell the place inside, and of a press by key none at all: take the control's middle. */
export function pressPlace(event: GestureResponderEvent): PressPlace {
  const { left, top, width, height } = (
    event.currentTarget as unknown as HTMLElement
  ).getBoundingClientRect();
  const [locationX, locationY] = [width / 2, height / 2];
  return { pageX: left + locationX, pageY: top + locationY, locationX, locationY };
}

/** Where inside a control a finger fell; a press by key falls in the middle. */
export function tapPlace(event: GestureResponderEvent) {
  const { left, top, width, height } = (
    event.currentTarget as unknown as HTMLElement
  ).getBoundingClientRect();
  const { clientX, clientY, detail } = event.nativeEvent as unknown as MouseEvent;
  return detail ? { x: clientX - left, y: clientY - top } : { x: width / 2, y: height / 2 };
}
