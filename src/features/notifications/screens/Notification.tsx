import { useRef, useState } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useGuard } from '../../../frame/useGuard';
import { t } from '../../../i18n/t';
import { AutoHideAnimated } from '../../../kit/lists/AutoHideAnimated';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { FlatListLoader } from '../../../kit/lists/FlatListLoader';
import { getNavHeaderHeight } from '../../../kit/lists/HeaderUtils';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { isNearBottom } from '../../../kit/lists/scrollPosition';
import { useScreenEvents } from '../../../kit/lists/useScreenEvents';
import { useScrollEnd } from '../../../kit/lists/useScrollEnd';
import { StyledText } from '../../../kit/StyledText';
import type { NotificationRecord } from '../types';
import { NotificationHandler } from './NotificationHandler';
import { NotificationRow } from './NotificationRow';

const RECENT = 3;

type Row = NotificationRecord | { heading: string };

const rowsOf = (all: NotificationRecord[]): Row[] =>
  all.length
    ? [
        { heading: 'common.recent' },
        ...all.slice(0, RECENT),
        { heading: 'common.earlier' },
        ...all.slice(RECENT),
      ]
    : [];

export default function Notification() {
  useGuard('Notifications:view');
  const page = NotificationHandler();
  const list = useRef<FlatList>(null);
  const [scrollY] = useState(() => new Animated.Value(0));
  const [headerHeight, setHeaderHeight] = useState(getNavHeaderHeight);
  useScreenEvents({ blur: () => list.current?.scrollToOffset({ offset: 0, animated: false }) });
  const scrolling = useScrollEnd(
    ({ nativeEvent }) => isNearBottom(nativeEvent) && page.loadMore(),
    ({ nativeEvent }) => scrollY.setValue(Math.max(0, nativeEvent.contentOffset.y)),
  );

  return (
    <View style={styles.page}>
      <FlatList
        ref={list}
        data={rowsOf(page.data ?? [])}
        keyExtractor={row => ('heading' in row ? row.heading : String(row.ID))}
        renderItem={({ item }) =>
          'heading' in item ? (
            <StyledText role="heading" h3 style={styles.heading}>
              {t(item.heading)}
            </StyledText>
          ) : (
            <NotificationRow notification={item} onPress={page.onPressNotification} />
          )
        }
        contentContainerStyle={{ paddingTop: headerHeight }}
        ListEmptyComponent={
          <EmptyList state={page.state} onRetry={page.reload} style={styles.empty}>
            {t('common.noNotificationsUnderThisCategory')}
          </EmptyList>
        }
        ListFooterComponent={<FlatListLoader isVisible={page.isLoadingMore} />}
        ListFooterComponentStyle={styles.foot}
        refreshControl={
          <RefreshControl
            refreshing={page.isRefreshing}
            onRefresh={page.onRefresh}
            progressViewOffset={headerHeight}
          />
        }
        {...scrolling}
        scrollEventThrottle={16}
      />
      <AutoHideAnimated
        scrollY={scrollY}
        onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
      >
        <Header routeName={t('common.notifications')} onRefresh={page.onRefresh} />
      </AutoHideAnimated>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  heading: { paddingHorizontal: 15, paddingTop: 16, paddingBottom: 8 },
  empty: { marginTop: 120 },
  foot: { height: 60 },
});
