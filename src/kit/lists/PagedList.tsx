import { useRef } from 'react';
import { FlatList, StyleSheet, type FlatListProps } from 'react-native';
import { retryPictures } from '../pictures/retryPictures';
import { FlatListLoader } from './FlatListLoader';
import { RefreshControl } from './RefreshControl';
import { isNearBottom } from './scrollPosition';
import { useScrollEnd } from './useScrollEnd';

export interface Paging {
  isReloading: boolean;
  isLoadingMore: boolean;
  reload: () => unknown;
  loadMore: () => unknown;
}

/** So many screens' rows exist: the one that shows, and three on either side. */
const WINDOW = 7;

/**
 * A list of which only the rows near the screen exist: pull for page 1; the next page comes as its end comes near.
 * Without `paging` it is all there.
 */
export function PagedList<Item>({ paging, ...props }: FlatListProps<Item> & { paging?: Paging }) {
  const hasScrolled = useRef(false);
  const size = useRef({ list: 0, content: 0 });
  const scrolling = useScrollEnd(
    ({ nativeEvent }) => isNearBottom(nativeEvent) && paging?.loadMore(),
    () => void (hasScrolled.current = true),
  );
  const measure = (part: Partial<typeof size.current>) => {
    const { list, content } = Object.assign(size.current, part);
    if (list && content && content <= 1.3 * list) void paging?.loadMore();
  };

  const refresh = async () => {
    await paging?.reload();
    retryPictures();
  };

  if (!paging) return <FlatList windowSize={WINDOW} {...props} />;
  return (
    <FlatList
      windowSize={WINDOW}
      ListFooterComponent={<FlatListLoader isVisible={paging.isLoadingMore} />}
      // As high without its spinner: a list that changes its length believes that there is a new end to reach.
      ListFooterComponentStyle={styles.foot}
      refreshControl={<RefreshControl refreshing={paging.isReloading} onRefresh={() => void refresh()} />}
      {...scrolling}
      scrollEventThrottle={16}
      // The next page is there before a scrolling parent gets to the end. A list that merely opens asks for nothing…
      onEndReached={() => hasScrolled.current && paging.loadMore()}
      onEndReachedThreshold={1.5}
      // …unless its end is as good as reached from the start.
      onLayout={({ nativeEvent }) => measure({ list: nativeEvent.layout.height })}
      onContentSizeChange={(_, content) => measure({ content })}
      {...props}
    />
  );
}

const styles = StyleSheet.create({ foot: { height: 60 } });
