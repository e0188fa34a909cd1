/*
 * Lists the announcements that `useMessages` holds for the active child, leaving out those whose
 * sending time is still ahead. Each row is a `Card` in a touchable area, and a press hands the
 * whole record to the detail screen, which then needn't fetch it. Paging and loading state go from
 * the hook straight into the list.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useGuard } from '../../../frame/useGuard';
import { useNow } from '../../../core/clock';
import { readDate, schoolClock } from '../../../core/dates';
import { getFullName } from '../../../core/text';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { BroadcastListCard } from '../../../kit/cards/BroadcastListCard';
import { PagedList } from '../../../kit/lists/PagedList';
import { SharedConfig } from '../../../kit/theme';
import type { BroadcastRecord } from '../types';
import { useMessages } from './useMessages';

/** The announcements for the child in view. */
export default function Message() {
  useGuard('Message:view');
  const navigation = useNavigation();
  const messages = useMessages();
  useNow();
  // Taken anew at each render, so the filter below judges by the current time. With `from` at
  // 09:00 an entry is hidden at 08:59 and shown from 09:00 on, since `isAfter` is strict; one
  // without `from` is shown at once.
  const clock = schoolClock();
  // One that is to be sent later comes with the others.
  const shown = messages.data?.filter(({ from }) => !from || !readDate(from).isAfter(clock));

  // `shown` stays undefined until there is data, which is not the same as an empty array.
  return (
    <View style={styles.page}>
      <Header routeName={t('message.broadcasts')} />
      <PagedList
        data={shown}
        keyExtractor={({ ID }) => String(ID)}
        renderItem={({ item }) => (
          <Touch
            // One without a word of its own needs a name still.
            label={item.subject || item.description ? undefined : t('message.broadcasts')}
            onPress={() => navigation.navigate('MessageDetail', { message: item })}
          >
            <Card broadcast={item} />
          </Touch>
        )}
        empty={t('message.noBroadcastsYet')}
        emptyStyle={styles.empty}
        paging={messages}
      />
    </View>
  );
}

/**
 * A broadcast with a sending time is dated by it rather than by its creation. A missing attachment
 * count is taken as 0, so no attachment is marked.
 */
const Card = ({ broadcast }: { broadcast: BroadcastRecord }) => (
  <BroadcastListCard
    isParentApp
    desc=""
    isRead={broadcast.isRead}
    title={broadcast.subject}
    message={broadcast.description}
    createdAt={broadcast.from || broadcast.createdAt}
    publishedDate={broadcast.publishedDate}
    roleColor={SharedConfig.Colors.primaryTextColor}
    hasAttachment={(broadcast.broadcastingAttachments?.totalCount ?? 0) > 0}
    fromUserName={getFullName(
      broadcast.user?.firstname,
      broadcast.user?.lastname,
      broadcast.creator?.displayName,
    )}
  />
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  empty: { marginTop: 180 },
});
