import type { GestureResponderEvent } from 'react-native';

export interface PressPlace {
  /** On the screen. */
  pageX?: number;
  pageY?: number;
  /** Inside what was pressed. */
  locationX?: number;
  locationY?: number;
}

/** Where a press fell, to open a menu there. An Android's screen reader and keyboard name no place: take the middle. */
export function pressPlace({ nativeEvent, currentTarget }: GestureResponderEvent): PressPlace {
  if (nativeEvent.pageX !== undefined) return nativeEvent;
  let place: PressPlace = {};
  // It answers at once.
  currentTarget.measureInWindow((x, y, width, height) => {
    const [locationX, locationY] = [width / 2, height / 2];
    place = { pageX: x + locationX, pageY: y + locationY, locationX, locationY };
  });
  return place;
}
