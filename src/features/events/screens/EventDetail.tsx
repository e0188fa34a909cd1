import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { t } from '../../../i18n/t';
import { EventCard } from '../../../kit/cards/EventCard';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { FlatListLoader } from '../../../kit/lists/FlatListLoader';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { isNearBottom } from '../../../kit/lists/scrollPosition';
import { useScrollEnd } from '../../../kit/lists/useScrollEnd';
import { useEventCard, useGridCard } from './EventGrid';
import { EventHeading } from './EventHeading';
import { useAllEvents } from './useEventLists';

/** All events of the active child. One of them opens as `DetailScreen`. */
export default function EventDetail() {
  const navigation = useNavigation();
  const events = useAllEvents('EventDetail:view');
  const cardOf = useEventCard('EventDetail');
  const look = useGridCard();
  const scrolling = useScrollEnd(
    ({ nativeEvent }) => isNearBottom(nativeEvent) && events.loadMore(),
    undefined,
  );
  return (
    <View style={styles.page}>
      <Header backButton={() => navigation.goBack()} />
      <FlatList
        data={events.data?.data ?? []}
        numColumns={2}
        keyExtractor={(event, at) => `${event.ID} ${at}`}
        renderItem={({ item }) => <EventCard {...look} {...cardOf(item)} />}
        ListHeaderComponent={<EventHeading>{t('event.allEvents')}</EventHeading>}
        ListEmptyComponent={
          <EmptyList state={events.state} onRetry={events.reload} style={styles.empty}>
            {t('event.noEventsYet')}
          </EmptyList>
        }
        ListFooterComponent={<FlatListLoader isVisible={events.isLoadingMore} />}
        ListFooterComponentStyle={styles.foot}
        refreshControl={<RefreshControl refreshing={events.isReloading} onRefresh={events.reload} />}
        scrollEventThrottle={16}
        {...scrolling}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  empty: { paddingTop: 120 },
  foot: { height: 60 },
});
