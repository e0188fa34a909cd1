/*
 * Wraps a ScrollView that calls loadMoreData when scrolling ends near the bottom. It keeps no page
 * and no loading state, so the owner has to cope with repeated calls. A caller's
 * onMomentumScrollEnd replaces the asking, and its onScroll replaces passOnScroll.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';
import { getNavHeaderHeight } from './HeaderUtils';
import { passOnScroll, type ScrollFollower } from './passOnScroll';
import { isNearBottom } from './scrollPosition';
import { useScreenEvents } from './useScreenEvents';
import { useScrollEnd } from './useScrollEnd';

const headerHeight = getNavHeaderHeight();

export type ScrollViewWithLoadMoreProps = ScrollViewProps &
  ScrollFollower & { loadMoreData?: () => void; defaultStyle?: boolean };

/** Asks for more when it comes to rest near the end; its owner counts the pages. */
export function ScrollViewWithLoadMore({
  onScroll,
  onMomentumScrollEnd,
  ...props
}: ScrollViewWithLoadMoreProps) {
  const view = useRef<ScrollView>(null);
  useScreenEvents({
    // Under a header that hides itself, a screen that is left goes back to its top, at once and
    // without animation.
    blur: () => props.isHeaderAutoHide && view.current?.scrollTo({ y: 0, animated: false }),
  });
  const scrolling = useScrollEnd(
    onMomentumScrollEnd ?? (({ nativeEvent }) => isNearBottom(nativeEvent) && props.loadMoreData?.()),
    onScroll ?? passOnScroll(props, headerHeight),
  );
  // A contentContainerStyle among the props replaces the default one, which lays the content out
  // as a row pushed to its end; defaultStyle leaves that out.
  return (
    <ScrollView
      ref={view}
      scrollEventThrottle={16}
      contentContainerStyle={!props.defaultStyle && styles.content}
      {...props}
      {...scrolling}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', justifyContent: 'flex-end', flexGrow: 1 },
});
