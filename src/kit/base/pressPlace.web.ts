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
