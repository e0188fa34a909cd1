import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useGuard } from '../../../frame/useGuard';
import { now, readDate } from '../../../core/dates';
import { getFullName } from '../../../core/text';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { BroadcastListCard } from '../../../kit/cards/BroadcastListCard';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { FlatListLoader } from '../../../kit/lists/FlatListLoader';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { isNearBottom } from '../../../kit/lists/scrollPosition';
import { useScrollEnd } from '../../../kit/lists/useScrollEnd';
import { SharedConfig } from '../../../kit/theme';
import type { BroadcastRecord } from '../types';
import { useMessages } from './useMessages';

/** The announcements for the child in view. */
export default function Message() {
  useGuard('Message:view');
  const navigation = useNavigation();
  const messages = useMessages();
  const [isPulled, setPulled] = useState(false);
  const scrolling = useScrollEnd(
    ({ nativeEvent }) => isNearBottom(nativeEvent) && messages.loadMore(),
    undefined,
  );

  const refresh = async () => {
    setPulled(true);
    await messages.reload();
    setPulled(false);
  };
  // One that is to be sent later comes with the others.
  const shown = messages.data?.filter(({ from }) => !from || !readDate(from).isAfter(now()));

  return (
    <View style={styles.page}>
      <Header routeName={t('message.broadcasts')} />
      <FlatList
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
        ListEmptyComponent={
          <EmptyList state={messages.state} onRetry={messages.reload} style={styles.empty}>
            {messages.data?.length === 0 && t('message.noBroadcastsYet')}
          </EmptyList>
        }
        ListFooterComponent={<FlatListLoader isVisible={messages.isLoadingMore} />}
        ListFooterComponentStyle={styles.foot}
        refreshControl={<RefreshControl refreshing={isPulled && messages.isReloading} onRefresh={refresh} />}
        {...scrolling}
        scrollEventThrottle={16}
      />
    </View>
  );
}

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
  foot: { height: 60 },
});
