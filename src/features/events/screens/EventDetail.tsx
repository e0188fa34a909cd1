/*
 * Lists all events in two columns, loaded page by page: the object from `useAllEvents` supplies
 * both the records and the paging of the list.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { t } from '../../../i18n/t';
import { EventCard } from '../../../kit/cards/EventCard';
import { PagedList } from '../../../kit/lists/PagedList';
import { useEventCard } from './useEventCard';
import { useGridCard } from './useGridCard';
import { EventHeading } from './EventHeading';
import { useAllEvents } from './useEventLists';

/** All events of the active child. One of them opens as `DetailScreen`. */
export default function EventDetail() {
  const navigation = useNavigation();
  // Each list key joins the ID with the position, so an event that turns up in two pages still has
  // distinct keys, such as `7 0` and `7 4`.
  const events = useAllEvents('EventDetail:view');
  const cardOf = useEventCard('EventDetail');
  // Spread before the result of `cardOf`, so the card's own properties win wherever both set the
  // same one.
  const look = useGridCard();
  return (
    <View style={styles.page}>
      <Header backButton={() => navigation.goBack()} />
      <PagedList
        data={events.data?.data ?? []}
        numColumns={2}
        keyExtractor={(event, at) => `${event.ID} ${at}`}
        renderItem={({ item }) => <EventCard {...look} {...cardOf(item)} />}
        ListHeaderComponent={<EventHeading>{t('event.allEvents')}</EventHeading>}
        empty={t('event.noEventsYet')}
        emptyStyle={styles.empty}
        paging={events}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  empty: { paddingTop: 120 },
});
