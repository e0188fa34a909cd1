/*
 * Brings two lists together on one page: upcoming events as slides and as a short grid, and below
 * them a preview of all events. Each list loads by itself, but their states are merged into one
 * for the placeholder, and a refresh reloads both. The buttons under the previews lead to the
 * screens with the full lists.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useBackKey } from '../../../frame/useBackKey';
import { t } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { goBack } from '../../../kit/NavigationUtils';
import { baseStylesV2 } from '../../../kit/theme';
import type { EventRoute } from '../screens';
import { EventGrid } from './EventGrid';
import { statusOf } from '../statusOf';
import { EventHeading } from './EventHeading';
import { EventSlides } from './EventSlides';
import { useActiveChildName, useAllEvents, useUpcomingEvents } from './useEventLists';

/**
 * Four cards fill two rows of the two-column grid. A list that has no more than this gets no
 * button to the full one.
 */
const PREVIEW = 4;
const SLIDES = 3;
const VIEW = 'Event:view';

export default function Events() {
  const navigation = useNavigation();
  const userName = useActiveChildName();
  useBackKey();
  const upcoming = useUpcomingEvents(VIEW);
  const all = useAllEvents(VIEW);

  // Feeds both the slides and the upcoming grid, so the first events appear twice: with six to
  // come, three are slides, four are in the grid, and the button counts 6.
  const toCome = upcoming.data?.data ?? [];
  const events = all.data?.data ?? [];
  // Pages added in the full list take the count along: the preview waits for its own first page.
  const hasAll = !!all.data?.totalCount;
  // Needs both lists to be empty. A failure shows the placeholder as well, then below the events
  // that are there, so that a retry stays within reach.
  const isEmpty = !toCome.length && !events.length;
  const states = [upcoming.state, all.state];
  // The first state other than `known` speaks for both lists, with the upcoming one taking
  // precedence: `known` and `failed` give `failed`. Only when both are `known` is the whole
  // `known`.
  const state = states.find(each => each !== 'known') ?? 'known';
  // Starts both reloads at once, and its promise resolves when both have finished.
  const reload = () => Promise.all([upcoming.reload(), all.reload()]);

  // Turns a null description into undefined, so that the card gets either a text or no type at
  // all. The grid of all events adds the reply status on top of this.
  const typed = (event: (typeof events)[number]) => ({ eventType: event.code?.description ?? undefined });
  // `count` only goes into the caption; `route` decides which list opens.
  const showAll = (count: number, route: EventRoute) => (
    <CommonButton
      type="secondary"
      name={t('event.showAllCount', { count })}
      containerStyle={styles.showAll}
      handleClick={() => navigation.navigate(route)}
    />
  );

  return (
    <View style={styles.page}>
      <Header routeName={t('event.events')} backButton={() => goBack(navigation)} />
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={
          <RefreshControl refreshing={upcoming.isReloading || all.isReloading} onRefresh={reload} />
        }
      >
        {toCome.length > 0 && (
          <>
            <EventHeading>{t('event.latestEvents')}</EventHeading>
            <EventSlides events={toCome.slice(0, SLIDES)} more={typed} />
          </>
        )}
        <View style={styles.line} />
        {toCome.length > 0 && (
          <>
            <EventHeading>{t('event.nameUpcomingEvents', { userName })}</EventHeading>
            <EventGrid events={toCome.slice(0, PREVIEW)} from="Event" more={typed} />
            {toCome.length > PREVIEW && showAll(toCome.length, 'EventList')}
          </>
        )}
        {hasAll && (
          <>
            <EventHeading>{t('event.allEvents')}</EventHeading>
            <EventGrid
              events={events.slice(0, PREVIEW)}
              from="Event"
              more={event => ({ ...typed(event), eventStatus: statusOf(event) })}
            />
            {(all.data?.totalCount ?? 0) > PREVIEW && showAll(events.length, 'EventDetail')}
          </>
        )}
        {(isEmpty || state === 'failed') && (
          <EmptyList state={state} onRetry={reload} style={isEmpty && styles.empty}>
            {t('event.noEventsYet')}
          </EmptyList>
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, paddingBottom: 20 },
  line: { height: 1, marginTop: 10, backgroundColor: baseStylesV2.baseColor.neutral.lighterGrey },
  showAll: { width: 'auto', marginHorizontal: 17, marginBottom: 10 },
  empty: { flexGrow: 1 },
});
