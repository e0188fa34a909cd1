import { useRef, useState, type ReactNode, type Ref } from 'react';
import {
  FlatList,
  StyleSheet,
  type FlatListProps,
  type RefreshControlProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { t } from '../../i18n/t';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { retryPictures } from '../pictures/retryPictures';
import { baseStylesV2 } from '../theme';
import { EmptyList, type EmptyListProps } from './EmptyList';
import { FlatListLoader } from './FlatListLoader';
import { RefreshControl } from './RefreshControl';
import { isNearBottom } from './scrollPosition';
import { useFilledWindow, type NextPage } from './useFilledWindow';
import { useScrollEnd } from './useScrollEnd';

/** What `useLoaded` tells of a list. */
export interface Paging extends NextPage {
  state: EmptyListProps['state'];
  isReloading: boolean;
  isLoadingMore: boolean;
  reload: () => unknown;
}

interface Props<Item> extends Omit<FlatListProps<Item>, 'ListEmptyComponent'> {
  ref?: Ref<FlatList<Item>>;
  /** Without it the list is all there. */
  paging?: Paging;
  /** What to say, or to draw, when there are truly no entries. */
  empty?: ReactNode;
  emptyStyle?: StyleProp<ViewStyle>;
  /** Where the spinner of a refresh turns, under a header that lies over the list. */
  progressViewOffset?: RefreshControlProps['progressViewOffset'];
}

/** So many screens' rows exist: the one that shows, and three on either side. */
const WINDOW = 7;

/** A page may bring nothing of what the list shows: it is empty once there are no more. */
export const emptyState = ({ state, nextPage }: Paging) =>
  state !== 'known' || nextPage === 'none' ? state : nextPage === 'failed' ? 'failed' : 'loading';

/**
 * A list of which only the rows near the screen exist: pull for page 1; the next page comes as its end comes near, and
 * by itself while there is nothing to scroll.
 */
export function PagedList<Item>({
  paging,
  empty,
  emptyStyle,
  progressViewOffset,
  onScroll,
  ...props
}: Props<Item>) {
  const hasScrolled = useRef(false);
  const [isPulled, setPulled] = useState(false);
  const isEmpty = !props.data?.length;
  const filling = useFilledWindow(paging ?? {}, isEmpty);
  const scrolling = useScrollEnd(
    ({ nativeEvent }) => isNearBottom(nativeEvent) && paging?.loadMore(),
    event => {
      hasScrolled.current = true;
      onScroll?.(event);
    },
  );

  const refresh = async () => {
    setPulled(true);
    await paging?.reload();
    setPulled(false);
    retryPictures();
  };

  if (!paging) return <FlatList windowSize={WINDOW} onScroll={onScroll} {...props} />;
  const { loadMore, isLoadingMore, nextPage } = paging;
  return (
    <FlatList
      windowSize={WINDOW}
      ListEmptyComponent={
        <EmptyList state={emptyState(paging)} onRetry={paging.reload} style={emptyStyle}>
          {empty}
        </EmptyList>
      }
      ListFooterComponent={
        nextPage === 'failed' && !isEmpty ? (
          <Touch label={t('error.defaultError')} style={styles.again} onPress={() => void loadMore()}>
            <Icon set="material" name="refresh" size={32} color={baseStylesV2.baseColor.neutral.grey} />
          </Touch>
        ) : (
          <FlatListLoader isVisible={isLoadingMore && !isEmpty} />
        )
      }
      // As high without its spinner: a list that changes its length believes that there is a new end to reach.
      ListFooterComponentStyle={styles.foot}
      refreshControl={
        <RefreshControl
          refreshing={isPulled && paging.isReloading}
          onRefresh={() => void refresh()}
          progressViewOffset={progressViewOffset}
        />
      }
      {...scrolling}
      {...filling}
      scrollEventThrottle={16}
      // The next page is there before a scrolling parent gets to the end. A list that merely opens asks for nothing.
      onEndReached={() => hasScrolled.current && loadMore()}
      onEndReachedThreshold={1.5}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  foot: { height: 60 },
  again: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
