/*
 * Draws the top line of a message's card, which differs by tab and status. A sent message shows
 * its sender and, while unread, a dot; a draft or a scheduled one shows a label in place of the
 * sender. The right end holds the time, except for scheduled messages, and an arrow. It takes the
 * same props as the card, which passes them on.
 */
import { StyleSheet, View } from 'react-native';
import { KitConstants } from '../../core/constants/kit';
import { Icon } from '../Icon';
import { SendEmailIcon } from '../icons/SendEmailIcon';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2, scaledFont } from '../theme';
import { broadcastTime } from './broadcast';
import type { BroadcastListCardProps } from './BroadcastListCard';
import { sign } from '../base/screenReader';

/** Who sent a message and when; of one that isn't sent yet, how it stands. */
export function BroadcastHeader(props: BroadcastListCardProps) {
  // `sendEmail` shows in two places: beside the label of a scheduled message, with a note, and for
  // staff at the right end of a sent one.
  const { t, isRead, isStaff, sendEmail, broadcastStatus } = props;
  // Without a tab the message counts as sent, so a list that has no tabs still gets the unread
  // dot.
  const tab = props.tabIndex ?? KitConstants.SENT_TAB_INDEX;
  const isSent = tab === KitConstants.SENT_TAB_INDEX;
  const isScheduled = tab === KitConstants.SCHEDULE_TAB_INDEX;
  // A draft is told by its status and not by its tab, so this can be true together with `isSent`
  // or `isScheduled`.
  const isDraft = broadcastStatus === KitConstants.DRAFT;
  // Used for the sender and the time, so both turn lighter once the message is read.
  const colour = isRead ? neutral.darkGrey : neutral.darkestGrey;

  // Without a translator the labels fall back to the raw status and to "Scheduled"; the note on
  // email has no such fallback and leaves only its icon. The last group grows to fill the row,
  // which keeps the time and the arrow at the right even when nothing stands before them.
  return (
    <View style={styles.row}>
      {isSent && !isRead && (
        <View
          {...sign('Unread')}
          style={[styles.unread, { backgroundColor: props.roleColor || baseStyles.textLightOrange }]}
        />
      )}
      {!!props.fromUserName && !isDraft && !isScheduled && (
        <StyledText numberOfLines={1} ellipsizeMode="tail" style={[styles.sender, { color: colour }]}>
          {props.fromUserName}
        </StyledText>
      )}
      {isDraft && <StyledText style={styles.label}>{t?.('common.draft') ?? broadcastStatus}</StyledText>}
      {isScheduled && (
        <>
          {isStaff && <Icon set="feather" name="clock" size={20} color={neutral.darkGrey} />}
          <StyledText style={styles.label}>
            {t?.('message.scheduled') ?? 'Scheduled'}
            {!!props.creatorRole && ` [${props.creatorRole}]`}
          </StyledText>
          {sendEmail && (
            <>
              <SendEmailIcon />
              <StyledText style={styles.note}>{t?.('message.alsoSendEmail')}</StyledText>
            </>
          )}
        </>
      )}
      <View style={styles.end}>
        {isSent && isStaff && (
          <>
            {!!props.from && <Icon set="feather" name="clock" size={14} color={neutral.grey} />}
            {sendEmail && <SendEmailIcon />}
          </>
        )}
        {!isScheduled && (
          <StyledText style={[styles.time, { color: colour }]}>{broadcastTime(props)}</StyledText>
        )}
        <Icon set="material" name="keyboard-arrow-right" size={25} color={neutral.navy} />
      </View>
    </View>
  );
}

/**
 * Read by the styles as the module loads, so it must be declared before them.
 */
const { neutral } = baseStylesV2.baseColor;
/**
 * Width and height follow the scaled font size, and the radius is half of it, which makes the dot
 * round at whatever scale.
 */
const DOT = scaledFont(12);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  unread: { width: DOT, height: DOT, borderRadius: DOT / 2 },
  sender: { width: 130, fontSize: 12, fontFamily: baseStyles.latoRegular },
  label: {
    fontFamily: baseStyles.latoBold,
    fontStyle: 'italic',
    fontWeight: '700',
    fontSize: 14,
    color: neutral.darkGrey,
  },
  note: {
    flexShrink: 1,
    fontSize: 12,
    fontFamily: baseStyles.latoRegular,
    fontStyle: 'italic',
    color: neutral.grey,
  },
  end: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
  time: { fontSize: 12, fontFamily: baseStyles.latoRegular },
});
