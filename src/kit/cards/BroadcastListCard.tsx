/*
 * Draws one message as a card in a list, from the recall notice down to the time a scheduled
 * message goes out. `BroadcastHeader` draws the line with sender, label and time from the same
 * props, so a prop added here reaches it too. Read messages are set in lighter type and colour
 * than unread ones. The card keeps no state.
 */
import { StyleSheet, View } from 'react-native';
import { KitConstants } from '../../core/constants/kit';
import { formatDate, type DateValue } from '../../core/dates';
import type { Translate } from '../../i18n/t';
import { HtmlWords } from '../html/HtmlText';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2, scaledFont, SharedConfig } from '../theme';
import type { BroadcastTimes } from './broadcast';
import { BroadcastHeader } from './BroadcastHeader';
import { sign } from '../base/screenReader';

/**
 * Serves the header as well as the card: several of these fields are used only there.
 */
export interface BroadcastListCardProps extends BroadcastTimes {
  /**
   * The coloured line under the header; it is left out when empty or when `multipleReceiver` is
   * false.
   */
  desc: string;
  title?: string;
  /**
   * HTML, shown as words and cut after two lines.
   */
  message?: string;
  /**
   * When missing, the message counts as unread and gets the bolder type.
   */
  isRead?: boolean;
  /**
   * Colours the `desc` line and the header's unread dot. Without it the two differ: the line takes
   * the primary colour, the dot a light orange.
   */
  roleColor?: string;
  hasAttachment?: boolean;
  /**
   * The header leaves it out for drafts and on the schedule tab.
   */
  fromUserName?: string;
  /** Already written as the card shows it. */
  recalledTime?: string;
  /**
   * Without it the recall notice says "Recalled" in English, while the line on a scheduled message
   * keeps only its time.
   */
  t?: Translate;
  /**
   * The time written at the foot of a card on the schedule tab. In the header it adds a clock for
   * staff to a sent message.
   */
  from?: DateValue;
  /**
   * The header compares it with the draft constant, and prints it as it is when there is no
   * translator.
   */
  broadcastStatus?: string;
  isStaff?: boolean;
  sendEmail?: boolean;
  /**
   * The header puts it in brackets after the label of a scheduled message.
   */
  creatorRole?: string;
  multipleReceiver?: boolean;
}

/** One message of the school in a list. The row around it handles the press. */
export function BroadcastListCard({ multipleReceiver = true, ...props }: BroadcastListCardProps) {
  const { t, isRead, desc, recalledTime } = props;
  // `||` and not `??`, so that an empty colour falls back as well.
  const roleColour = props.roleColor || SharedConfig.Colors.primaryColor;
  // `multipleReceiver` was taken out of the props above, so the header doesn't receive it. The
  // foot line compares the tab as given: a card without a tab never shows it.
  return (
    <View style={styles.card}>
      {!!recalledTime && (
        <View style={styles.recalled}>
          <Icon set="material" name="info" size={14} color={status.error} />
          <StyledText style={styles.recalledText}>
            {`${t?.('common.recalled') ?? 'Recalled'} ${recalledTime} `}
          </StyledText>
        </View>
      )}
      <BroadcastHeader {...props} />
      {multipleReceiver && !!desc && (
        <StyledText numberOfLines={1} style={[styles.desc, !isRead && styles.newDesc, { color: roleColour }]}>
          {desc}
        </StyledText>
      )}
      {props.hasAttachment && (
        <View {...sign('Attachment')} style={styles.attachment}>
          <Icon
            set="material"
            name="attach-file"
            size={20}
            color={isRead ? baseStyles.textGrey66Color : neutral.navy}
          />
        </View>
      )}
      <StyledText numberOfLines={1} style={[styles.title, !isRead && styles.newTitle]}>
        {props.title}
      </StyledText>
      <StyledText numberOfLines={2} style={[styles.message, !isRead && { color: neutral.darkestGrey }]}>
        <HtmlWords html={props.message ?? ''} />
      </StyledText>
      {props.tabIndex === KitConstants.SCHEDULE_TAB_INDEX && (
        <StyledText style={styles.scheduled}>
          {`${t?.('common.scheduledToSend') ?? ''} ${formatDate(props.from, 'DD MMMM YYYY HH:mm A')}`}
        </StyledText>
      )}
    </View>
  );
}

const { neutral, status } = baseStylesV2.baseColor;

/**
 * The paper clip is placed absolutely, 65 from the top and 20 from the right, so it takes no room
 * in the column. The texts beside it are held to 78% of the width to keep clear of it. A change in
 * the height of the lines above needs a new `top`.
 */
const styles = StyleSheet.create({
  card: {
    padding: 15,
    gap: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: baseStyles.borderColor,
  },
  recalled: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  recalledText: { color: status.error, fontSize: 12, fontFamily: baseStyles.latoRegular },
  desc: { width: '78%', fontSize: scaledFont(12), fontFamily: baseStyles.latoMedium },
  newDesc: { fontFamily: baseStyles.latoSemiBold },
  attachment: { position: 'absolute', right: 20, top: 65 },
  title: {
    width: '78%',
    fontSize: 14,
    fontFamily: baseStyles.latoRegular,
    fontWeight: '400',
    color: neutral.darkGrey,
  },
  newTitle: { fontFamily: baseStyles.latoBold, fontWeight: '700', color: neutral.darkestGrey },
  message: {
    width: '87%',
    fontSize: 14,
    fontFamily: baseStyles.latoRegular,
    color: baseStyles.textGrey66Color,
  },
  scheduled: {
    color: neutral.grey,
    fontStyle: 'italic',
    fontFamily: baseStyles.latoRegular,
    fontSize: 12,
  },
});
