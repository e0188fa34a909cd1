/*
 * Ties the paging of useCustomScrollView to a ScrollView. Pulling down and coming to rest near the
 * end go to the paging, as do the focus and blur of the screen.
 */
import { ScrollView, type ScrollViewProps } from 'react-native';
import { useCustomScrollView, type PagingOptions } from './useCustomScrollView';
import { getNavHeaderWithSearchBarHeight } from './HeaderUtils';
import { passOnScroll, type ScrollFollower } from './passOnScroll';
import { RefreshControl } from './RefreshControl';
import { isNearBottom } from './scrollPosition';
import { useScreenEvents } from './useScreenEvents';
import { useScrollEnd } from './useScrollEnd';

const headerHeight = getNavHeaderWithSearchBarHeight();

export type CustomScrollViewProps = ScrollViewProps & PagingOptions & ScrollFollower;

/** Pull for page 1, come to rest near the end for the next. */
export function CustomScrollView({ onScroll, onMomentumScrollEnd, ...props }: CustomScrollViewProps) {
  const { scrollRef, isRefreshing, ...paging } = useCustomScrollView(props);
  useScreenEvents({ focus: paging.resetPagination, blur: paging.onComponentWillBlur });
  // A handler from the caller replaces the built-in one: with an onMomentumScrollEnd of its own,
  // the caller must ask for the next page itself.
  const scrolling = useScrollEnd(
    onMomentumScrollEnd ?? (({ nativeEvent }) => isNearBottom(nativeEvent) && paging.onPageChange()),
    onScroll ?? passOnScroll(props, headerHeight),
  );
  // Order matters here: props may override the defaults above them, but not the handlers that
  // useScrollEnd returns.
  return (
    <ScrollView
      ref={scrollRef}
      tabIndex={0}
      scrollEventThrottle={16}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={paging.onPullToRefresh} />}
      {...props}
      {...scrolling}
    />
  );
}
