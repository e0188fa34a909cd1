/*
 * Lays out one chat: header, messages, the line that tells who is typing, and the composer. State
 * and actions come from useGroupChannel; what is added here is the order of the list, the day
 * headings and the scrolling. The messages are reversed for an inverted list, so index 0 is the
 * newest and index + 1 is the older neighbour. EmptyList stands in until the list is known, and
 * the composer appears once there is a channel.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { FlatList, Platform, StatusBar, StyleSheet, View } from 'react-native';
import { useToday } from '../../../core/clock';
import { readDate } from '../../../core/dates';
import { t } from '../../../i18n/t';
import { useBriefly } from '../../../kit/base/useBriefly';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { FlatListLoader } from '../../../kit/lists/FlatListLoader';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import type { ChatMessage } from '../../../platform/chat/types';
import { channelTitle } from '../channels';
import { ClipboardService } from '../services';
import { useChatTheme } from '../useChatTheme';
import { ChannelHeader } from './ChannelHeader';
import { Composer } from './Composer';
import { MessageRow } from './MessageRow';
import { useGroupChannel } from './useGroupChannel';

/** An iPhone reads the list as it is seen, others begin where it does: at the newest message. */
const IS_HEARD_AS_SEEN = Platform.OS === 'ios';

/** One chat with the centre. */
export default function GroupChannel() {
  const navigation = useNavigation();
  const theme = useChatTheme();
  const chat = useGroupChannel();
  // The composer is keyed by channel.url, so a change of chat mounts a new one with its own focus,
  // sheet and recorder state.
  const { channel, isDeleted, listState } = chat;
  const [toast, showToast] = useBriefly<string>(2000);

  // A link doesn't say so: the room belongs to the keyboard.
  useEffect(() => navigation.setParams({ showTabBar: false }), [navigation]);

  const isFocused = useIsFocused();
  // Waits for focus: a chat deleted while another screen lies on top leads away only when the
  // parent comes back to it.
  useEffect(() => {
    if (isDeleted && isFocused) navigation.navigate('ActiveChats');
  }, [isDeleted, isFocused, navigation]);

  // The rows are memoised, so this must stay the same function between renders or each of them
  // would be drawn again.
  const copy = useCallback(
    (text: string) => void ClipboardService.copy(text).then(() => showToast('Copied')),
    [showToast],
  );

  // Whoever writes wants to see it, however far up they have read.
  const list = useRef<FlatList>(null);
  // Offset 0 of an inverted list is its foot. Nothing happens while EmptyList is shown, as the ref
  // is empty then.
  const toNewest = () => list.current?.scrollToOffset({ offset: 0, animated: false });

  const title = channel && channelTitle(channel);
  const members = channel?.members;
  // Gives the rows the same array as long as members is the same object; a fresh one at each
  // render would defeat their memo.
  const people = useMemo(() => Object.values(members ?? {}), [members]);
  // The newest lies at the foot, where the list begins.
  const messages = [...chat.messages].reverse();
  // Days are compared as formatted text, so the hour plays no part.
  const today = readDate(useToday()).format(DAY);
  // An index beyond either end gives undefined, which differs from any day, so the outermost
  // message gets its heading too.
  const dayOf = (message?: ChatMessage) => {
    const day = message && readDate(message.at).format(DAY);
    return day === today ? t('common.today') : day;
  };
  /** The heading of the day that a message begins, seen from the one beside it. */
  const headingOf = (at: number, beside: number) => {
    // Take [Tue 10:00, Tue 09:00, Mon 18:00], newest first. Against index + 1, Tuesday's heading
    // falls on index 1 and Monday's on index 2, above the oldest of each day. Against index - 1
    // they fall on 0 and 2, the first of each day for a reader that begins at the newest.
    const day = dayOf(messages[at]);
    return day === dayOf(messages[beside]) ? undefined : day;
  };

  return (
    <View style={[styles.page, { backgroundColor: theme.background }]}>
      {theme.isDark && isFocused && <StatusBar barStyle="light-content" />}
      <ChannelHeader
        title={title?.name}
        caption={title?.childClassName}
        theme={theme}
        onBack={() => navigation.goBack()}
      />
      {listState === 'known' ? (
        <FlatList
          ref={list}
          inverted
          data={messages}
          keyExtractor={({ id }) => id}
          keyboardShouldPersistTaps="handled"
          maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 80 }}
          onEndReached={chat.loadOlder}
          renderItem={({ item, index }) => (
            <MessageRow
              message={item}
              name={members?.[item.from] ?? ''}
              people={people}
              seenDay={headingOf(index, index + 1)}
              heardDay={headingOf(index, IS_HEARD_AS_SEEN ? index + 1 : index - 1)}
              theme={theme}
              onCopy={copy}
              onSendAgain={chat.sendAgain}
            />
          )}
          ListFooterComponent={<FlatListLoader isVisible={chat.hasOlder} />}
          style={styles.list}
          contentContainerStyle={styles.content}
        />
      ) : (
        <View style={styles.list}>
          <EmptyList state={listState} onRetry={chat.retry} />
        </View>
      )}
      <View role="status" style={styles.typing}>
        {!!chat.typing.length && (
          <StyledText style={[styles.typingText, { color: theme.caption }]}>
            {`${chat.typing.join(', ')} ${chat.typing.length > 1 ? 'are' : 'is'} typing…`}
          </StyledText>
        )}
      </View>
      {channel && (
        <Composer
          key={channel.url}
          channelUrl={channel.url}
          others={chat.others}
          theme={theme}
          onSend={text => {
            // Comes before the sending: the list holds its place when rows are added, unless it is
            // within 80 of the newest. The jump brings it there, so the new message scrolls into
            // view.
            toNewest();
            chat.sendText(text);
          }}
          onFiles={files => {
            toNewest();
            chat.sendFiles(files);
          }}
          onTyping={chat.setTyping}
        />
      )}
      {toast && <ToastMessage desc={toast} bottomOffset={90} />}
    </View>
  );
}

/**
 * Read only when the component runs, after the module has loaded, so it may stand below its use.
 * With the year in it, the same date of two years counts as two days.
 */
const DAY = 'DD MMMM YYYY';

/**
 * The typing line keeps its height of 20 while nobody types, so the list doesn't jump as names
 * come and go.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flex: 1 },
  content: { paddingVertical: 8 },
  typing: { minHeight: 20, paddingHorizontal: 24 },
  typingText: baseStylesV2.font.h10,
});
