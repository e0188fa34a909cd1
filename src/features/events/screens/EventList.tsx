/*
 * Shows all upcoming events in one scrolling grid under a heading with the child's name. The one
 * `reload` from `useUpcomingEvents` serves both the pull to refresh and the retry of the
 * placeholder.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { t } from '../../../i18n/t';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { EventGrid } from './EventGrid';
import { EventHeading } from './EventHeading';
import { useActiveChildName, useUpcomingEvents } from './useEventLists';

/** Every event to come for the active child. */
export default function EventList() {
  const navigation = useNavigation();
  const userName = useActiveChildName();
  const { data, state, isReloading, reload } = useUpcomingEvents('EventList:view');
  // Empty until data arrives, so the placeholder shows with the current `state` and makes way once
  // there is at least one event.
  const events = data?.data ?? [];
  return (
    <View style={styles.page}>
      <Header routeName={t('event.events')} backButton={() => navigation.goBack()} />
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={isReloading} onRefresh={reload} />}
      >
        <EventHeading>{t('event.nameUpcomingEvents', { userName })}</EventHeading>
        <EventGrid events={events} from="EventList" />
        {!events.length && (
          <EmptyList state={state} onRetry={reload} style={styles.empty}>
            {t('event.noEventsYet')}
          </EmptyList>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * `flexGrow` on both the content and the placeholder lets the latter fill the height that is left,
 * while longer content can still scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, paddingBottom: 20 },
  empty: { flexGrow: 1 },
});
