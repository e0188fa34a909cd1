/*
 * Lays items side by side in a horizontal list that snaps to whole pages. The view around it is
 * measured first, since the page size comes from that. Scroll positions are then turned into an
 * index, and the owner hears of it only when it changes.
 */
import { useState, type ReactElement } from 'react';
import { FlatList, View, type StyleProp, type ViewStyle } from 'react-native';

export interface PagerProps<Item> {
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactElement;
  initialIndex?: number;
  onChangeIndex?: (index: number) => void;
  isLocked?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One item a page, swiped sideways. Only the pages near the one on screen exist. */
export function Pager<Item>({
  items,
  renderItem,
  initialIndex = 0,
  onChangeIndex,
  isLocked,
  style,
}: PagerProps<Item>) {
  // Zero until the first layout, and no list is drawn before that.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  // A new width mounts a new list, which starts at this index: page 2 lies at 600 when pages are
  // 300 wide, but at 800 when they are 400.
  const [index, setIndex] = useState(initialIndex);

  // Browsers don't tell when a swipe has come to rest, so the page is read from the position.
  const follow = (offset: number) => {
    // With pages 300 wide, 440 gives page 1 and 460 page 2; a pull past the start, say -40, stays
    // at 0.
    const next = Math.min(items.length - 1, Math.max(0, Math.round(offset / width)));
    if (next === index) return;
    setIndex(next);
    onChangeIndex?.(next);
  };

  return (
    <View style={style} onLayout={event => setSize(event.nativeEvent.layout)}>
      {width > 0 && (
        <FlatList
          key={width}
          horizontal
          tabIndex={0}
          pagingEnabled
          data={items}
          keyExtractor={(_, at) => String(at)}
          initialScrollIndex={index}
          getItemLayout={(_, at) => ({ length: width, offset: width * at, index: at })}
          initialNumToRender={1}
          windowSize={3}
          scrollEnabled={!isLocked}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={event => follow(event.nativeEvent.contentOffset.x)}
          renderItem={({ item, index: at }) => <View style={{ width, height }}>{renderItem(item, at)}</View>}
        />
      )}
    </View>
  );
}
