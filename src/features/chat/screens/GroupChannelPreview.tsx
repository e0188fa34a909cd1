/*
 * Draws one row of the chat list, with its picture or an icon, names, date, last message and
 * unread count. The channel and today's date go through getChannelPreviewData, and that one result
 * is both drawn and logged. It is worked out again only for another channel object or another day,
 * while a new theme or onPress just draws the row again.
 */
import { memo, useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useToday } from '../../../core/clock';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { getChannelPreviewData } from '../channels';
import { ChatLogger } from '../chatLog';
import type { ChatTheme } from '../theme';
import type { ChatChannel } from '../types';

/**
 * The highest count written out: 99 shows as "99", 100 as "99+". The label for a screen reader
 * keeps the full number.
 */
const MOST = 99;

interface GroupChannelPreviewProps {
  /**
   * Compared by identity, so a channel that has changed must come as a new object to be drawn
   * anew.
   */
  channel: ChatChannel;
  theme: ChatTheme;
  /**
   * A new function at each render of the list would make memo draw the row again each time.
   */
  onPress: () => void;
}

/** One chat of the list. */
export const GroupChannelPreview = memo(function GroupChannelPreview(props: GroupChannelPreviewProps) {
  const { channel, theme } = props;
  // Reaches the row through a hook, so a change of day can draw it again although memo sees the
  // same props.
  const today = useToday();
  const preview = useMemo(() => getChannelPreviewData(channel, today), [channel, today]);
  // Hangs on the memoised preview, so a redraw for another theme isn't logged again.
  useEffect(() => ChatLogger.logChannelPreviewData(preview), [preview]);
  // Without an imageUrl the icon is shown. The badge tests unread > 0 rather than unread itself,
  // since a bare 0 would be drawn as text outside a text element, which React Native doesn't
  // allow.
  const { unreadMessageCount: unread, imageUrl } = preview;
  // The date leaves this colour for theme.text in a dark theme; the class and the last message
  // keep it.
  const color = theme.caption;
  return (
    <Touch style={[styles.row, { borderBottomColor: theme.separator }]} onPress={props.onPress}>
      <View style={[styles.cover, { backgroundColor: theme.field }]}>
        {imageUrl ? (
          <CachedImage source={imageUrl} style={styles.cover} />
        ) : (
          <Icon set="material" name="chat" size={24} color={theme.primary} />
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <StyledText numberOfLines={1} style={[styles.title, { color: theme.text }]}>
            {preview.name}
          </StyledText>
          <StyledText style={[styles.date, { color: theme.isDark ? theme.text : color }]}>
            {preview.messageDate}
          </StyledText>
        </View>
        <StyledText numberOfLines={1} style={[styles.child, { color }]}>
          {preview.childClassName}
        </StyledText>
        <View style={styles.line}>
          <StyledText numberOfLines={1} style={[styles.message, { color }]}>
            {preview.lastMessage}
          </StyledText>
          {unread > 0 && (
            <View style={[styles.badge, { backgroundColor: theme.badge.background }]}>
              <StyledText
                aria-label={`${unread} unread`}
                style={[styles.count, { color: theme.badge.color }]}
              >
                {unread > MOST ? `${MOST}+` : unread}
              </StyledText>
            </View>
          )}
        </View>
      </View>
    </Touch>
  );
});

/**
 * The cover's radius is half its width, which makes a circle. The badge is at least 22 wide and
 * grows into a pill for "99+". The title takes the room that the date leaves, so a long name is
 * cut and the date stays whole.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 14, borderBottomWidth: 1 },
  cover: { width: 52, height: 52, borderRadius: 26, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, ...baseStylesV2.font.h6 },
  date: baseStylesV2.font.h10,
  child: baseStylesV2.font.h8,
  message: { flex: 1, ...baseStylesV2.font.h8, fontStyle: 'italic' },
  badge: { minWidth: 22, height: 22, borderRadius: 11, paddingHorizontal: 6, justifyContent: 'center' },
  count: { ...baseStylesV2.font.h9, textAlign: 'center' },
});
