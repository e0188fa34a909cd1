import type { ScrollViewProps } from 'react-native';
import { isNearBottom } from './scrollPosition';

type OnScroll = NonNullable<ScrollViewProps['onScroll']>;

export interface ScrollFollower {
  /** Tells `onScrollAnimated` of the scrolling below the header, for a header that hides. */
  isHeaderAutoHide?: boolean;
  /** Tells it of all scrolling. */
  isContentScroll?: boolean;
  onScrollAnimated?: OnScroll;
}

export const passOnScroll =
  ({ isHeaderAutoHide, isContentScroll, onScrollAnimated }: ScrollFollower, headerHeight: number): OnScroll =>
  event => {
    const { nativeEvent } = event;
    const isBelowHeader = nativeEvent.contentOffset.y >= headerHeight && !isNearBottom(nativeEvent);
    if (isContentScroll || (isHeaderAutoHide && isBelowHeader)) onScrollAnimated?.(event);
  };
