import { Dimensions, type NativeScrollEvent } from 'react-native';

const windowHeight = Dimensions.get('window').height;

/** Close enough to the end of the content to want the next page. */
export const isNearBottom = ({ layoutMeasurement, contentOffset, contentSize }: NativeScrollEvent) =>
  layoutMeasurement.height + contentOffset.y >= contentSize.height - 0.3 * windowHeight;
