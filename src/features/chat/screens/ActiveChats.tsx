/*
 * Lists the chats of the active child, with a search field above them. The categories have to be
 * known first, since their names are handed to `useActiveChats` together with the search text. A
 * press on a row opens `GroupChannel` with that channel's url.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { t } from '../../../i18n/t';
import { SearchField } from '../../../kit/base/SearchField';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { useChatTheme } from '../useChatTheme';
import { useActiveChats } from '../useActiveChats';
import { highTouchNamesOf, useCategories } from '../useCategories';
import { GroupChannelPreview } from './GroupChannelPreview';
import { useConnected } from './useConnected';

/** The active child's chats with the centre. */
export default function ActiveChats() {
  const navigation = useNavigation();
  const theme = useChatTheme();
  const [search, setSearch] = useState('');
  useConnected();
  const categories = useCategories();
  const areKnown = categories.state === 'known';
  // Until the categories are known the hook gets `undefined` instead of a list, which keeps "not
  // known yet" apart from "no such categories".
  const chats = useActiveChats(areKnown ? highTouchNamesOf(categories.data) : undefined, search);
  // The empty list shows the state of whichever step is holding things up, and its retry reloads
  // that same step: the categories first, then the chats.
  const part = areKnown ? chats : categories;

  return (
    <View style={[styles.page, { backgroundColor: theme.background }]}>
      <Header routeName={t('common.activeChats')} backButton={() => navigation.goBack()} />
      <SearchField autoFocus onSearch={setSearch} style={styles.search} />
      <FlatList
        data={chats.data ?? []}
        keyExtractor={({ url }) => url}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <GroupChannelPreview
            channel={item}
            theme={theme}
            onPress={() => navigation.navigate('GroupChannel', { channelUrl: item.url, showTabBar: false })}
          />
        )}
        ListEmptyComponent={
          <EmptyList state={part.state} onRetry={part.reload}>
            {t('common.noActiveChannels')}
          </EmptyList>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, search: { margin: 12 } });
