/*
 * Draws one notification as a touchable row: icon, title and body, then the time and, where there
 * is a link or a route key, an arrow. The read flag sets the look throughout: grey when read,
 * darker and with an "Unread" sign on the icon when not. The row keeps no state of its own and
 * hands the whole notification back through onPress.
 */
import { StyleSheet, View } from 'react-native';
import { useNow } from '../../../core/clock';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { NotificationIcon } from '../../../kit/icons/NotificationIcon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { notificationTime } from '../notificationTime';
import type { NotificationRecord } from '../types';
import { sign } from '../../../kit/base/screenReader';

interface Props {
  notification: NotificationRecord;
  onPress: (notification: NotificationRecord) => void;
}

export function NotificationRow({ notification, onPress }: Props) {
  // A record without the flag counts as unread.
  const { content, meta, navigate, read = false, createdAt } = notification;
  // The hook's value isn't used here. notificationTime reads the clock itself, so its text is only
  // as fresh as the last render.
  useNow();
  const time = notificationTime(createdAt);
  // The placeholder appears only when content is missing altogether, not when content merely lacks
  // a title.
  const title = content ? content.title : 'Title';
  return (
    <Touch style={styles.row} onPress={() => onPress(notification)}>
      <View {...(!read && sign('Unread'))} style={styles.icon}>
        <NotificationIcon iconName={meta?.iconType ?? ''} isRead={read} />
      </View>
      <View style={styles.words}>
        <StyledText style={[styles.title, { color: read ? grey : darkestGrey }]}>{title}</StyledText>
        {!!content?.body && (
          <StyledText style={[styles.body, { color: read ? grey : darkGrey }]}>{content.body}</StyledText>
        )}
      </View>
      <View style={styles.end}>
        <StyledText style={[styles.time, { color: read ? grey : darkestGrey }]}>{time}</StyledText>
        {!!(meta?.deepLink || navigate) && (
          <Icon
            set="material"
            name="keyboard-arrow-right"
            size={baseStylesV2.icon.small}
            color={read ? grey : darkGrey}
          />
        )}
      </View>
    </Touch>
  );
}

/**
 * The component above may use these colours because it reads them when it renders, after the
 * module has run. The style sheet below reads lighterGrey while the module loads, so this line has
 * to stay above it.
 */
const { grey, darkGrey, darkestGrey, lighterGrey } = baseStylesV2.baseColor.neutral;

/**
 * The words take whatever width the fixed icon column and the time leave, so a long text wraps
 * within its own column.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    paddingHorizontal: 15,
    paddingVertical: 14,
    borderTopWidth: 1,
    borderTopColor: lighterGrey,
  },
  icon: { width: 24, alignItems: 'center', paddingTop: 1 },
  words: { flex: 1, gap: 4 },
  title: { fontFamily: baseStyles.latoBold, fontWeight: '700', fontSize: baseStylesV2.fontSize.size14 },
  body: baseStylesV2.font.h8,
  end: { alignItems: 'flex-end', gap: 4 },
  time: { fontFamily: baseStyles.latoBold, fontWeight: '700', fontSize: baseStylesV2.fontSize.size12 },
});
