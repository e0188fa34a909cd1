/*
 * Renders the notifications under a header that moves with the scrolling. useNotifications
 * supplies the entries, the paging and the tap handler; rowsOf sets headings among the entries,
 * and the list draws each row as a heading or as a NotificationRow. The scroll offset goes through
 * scrollY to the header's wrapper, and the wrapper's measured height comes back as the list's top
 * padding, so that the first row starts below the header.
 */
import { useRef, useState } from 'react';
import { Animated, StyleSheet, View, type FlatList } from 'react-native';
import { Header } from '../../../frame/Header';
import { useGuard } from '../../../frame/useGuard';
import { t } from '../../../i18n/t';
import { AutoHideAnimated } from '../../../kit/lists/AutoHideAnimated';
import { getNavHeaderHeight } from '../../../kit/lists/HeaderUtils';
import { PagedList } from '../../../kit/lists/PagedList';
import { useScreenEvents } from '../../../kit/lists/useScreenEvents';
import { StyledText } from '../../../kit/StyledText';
import type { NotificationRecord } from '../types';
import { useNotifications } from './useNotifications';
import { NotificationRow } from './NotificationRow';

const RECENT = 3;

/**
 * The presence of `heading` tells the two kinds apart, so a notification must not get a field of
 * that name.
 */
type Row = NotificationRecord | { heading: string };

/**
 * Five entries become seven rows: a heading, three entries, a heading, two entries. Without
 * entries there are no headings either, which leaves the list empty for its empty text.
 */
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
  const page = useNotifications();
  const list = useRef<FlatList<Row>>(null);
  // Created once and kept across renders; a new value at each render would cut the header off from
  // the scrolling.
  const [scrollY] = useState(() => new Animated.Value(0));
  // The function is passed uncalled, so React calls it for the first render only; onLayout then
  // replaces the estimate with the measured height.
  const [headerHeight, setHeaderHeight] = useState(getNavHeaderHeight);
  useScreenEvents({ blur: () => list.current?.scrollToOffset({ offset: 0, animated: false }) });

  return (
    <View style={styles.page}>
      <PagedList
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
        empty={t('common.noNotificationsUnderThisCategory')}
        emptyStyle={styles.empty}
        paging={page}
        progressViewOffset={headerHeight}
        onScroll={({ nativeEvent }) => scrollY.setValue(Math.max(0, nativeEvent.contentOffset.y))}
      />
      <AutoHideAnimated
        scrollY={scrollY}
        onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
      >
        <Header routeName={t('common.notifications')} onRefresh={page.reload} />
      </AutoHideAnimated>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  heading: { paddingHorizontal: 15, paddingTop: 16, paddingBottom: 8 },
  empty: { marginTop: 120 },
});
