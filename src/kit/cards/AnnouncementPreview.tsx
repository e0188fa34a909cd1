/*
 * Draws a whole announcement on a scrolling page: sender, time, recipients, notes for staff,
 * heading, text and files. The wording of the time and of the notes comes from the helpers in
 * `announcement`; the component decides which parts appear. It keeps no state, so opening the
 * recipients and following a link are handed to the caller through callbacks.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { joinNames } from '../../core/text';
import type { Translate } from '../../i18n/t';
import { HtmlText } from '../html/HtmlText';
import { Touch } from '../base/Touch';
import { PdfList } from '../documents/PdfList';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';
import { previewTime, staffNotes, type Announcement } from './announcement';
import { sign } from '../base/screenReader';

/**
 * Only the message and the translator are required. The other props hide or add parts, and
 * `previewTime` receives them too, apart from the four that the component takes out with a
 * default.
 */
export interface AnnouncementPreviewProps {
  message: Announcement;
  t: Translate;
  /**
   * Stands after the word for "to"; when missing, that word stands alone.
   */
  briefReceipient?: string;
  /** The staff's list that it was opened from. */
  tabIndex?: number;
  /**
   * Adds the arrow to the recipients' row, so it has no effect while that row is hidden.
   */
  showRecipientCollapseIcon?: boolean;
  /**
   * Only turns the arrow and changes its label. The caller must pass the longer or shorter
   * recipients itself.
   */
  showAll?: boolean;
  showOrHideRecipients?: () => void;
  /**
   * Counts as true when missing. The recipients' row needs both this and `showToField`.
   */
  multipleReceiver?: boolean;
  showToField?: boolean;
  /**
   * The first argument is always undefined here; the address comes second.
   */
  handleUrlClick?: (event: undefined, address: string) => void;
  /**
   * Goes before the name in the message; an empty text falls back to that name.
   */
  userFullName?: string;
  /**
   * Written in square brackets before the name, as in "[Principal] Wei Lim", and passed on to the
   * staff's notes.
   */
  creatorRole?: string;
  isStaff?: boolean;
  isParentApp?: boolean;
}

/** One message of the school, whole: who sent it and when, its text and its files. */
export function AnnouncementPreview({
  multipleReceiver = true,
  showToField = true,
  userFullName = '',
  creatorRole = '',
  ...props
}: AnnouncementPreviewProps) {
  const { message, t, showAll } = props;
  // A message without attachments gives an empty list, which hides both the paper clip and the
  // files. Further down a file's name is the last part of its key: "a/b/Map.pdf" gives "Map.pdf".
  // A missing key gives an empty name, since `split` returns at least one part.
  const files = message.broadcastingAttachments?.data ?? [];
  const name = userFullName || joinNames(message.user?.firstname, message.user?.lastname);
  // Staff notes are keyed by their text, so two notes of one message must not read the same. Files
  // are keyed by ID, or by file key where there is none.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.row}>
        <StyledText style={styles.sender}>{creatorRole ? `[${creatorRole}] ${name}` : name}</StyledText>
        {files.length > 0 && (
          <View {...sign('Attachment')}>
            <Icon set="material" name="attach-file" size={20} color={neutral.navy} />
          </View>
        )}
        <StyledText style={styles.time}>{previewTime(message, props)}</StyledText>
      </View>
      {multipleReceiver && showToField && (
        <View style={styles.row}>
          <StyledText
            style={styles.receiver}
          >{`${t('common.to')} ${props.briefReceipient ?? ''}`}</StyledText>
          {props.showRecipientCollapseIcon && (
            <Touch label={showAll ? 'Show less' : 'Show all'} onPress={props.showOrHideRecipients}>
              <Icon set="material" name={showAll ? 'keyboard-arrow-up' : 'keyboard-arrow-down'} size={24} />
            </Touch>
          )}
        </View>
      )}
      <View style={styles.line} />
      {props.isStaff &&
        staffNotes(message, { t, creatorRole, tabIndex: props.tabIndex }).map(({ icon, text }) => (
          <View key={text} style={styles.note}>
            {icon && <Icon set="material" name={icon} size={16} color={neutral.darkGrey} />}
            <StyledText style={styles.noteText}>{text}</StyledText>
          </View>
        ))}
      {!!message.subject && (
        <StyledText h2 role="heading">
          {message.subject}
        </StyledText>
      )}
      <HtmlText
        html={message.description ?? ''}
        paragraphGap={8}
        onLinkPress={address => props.handleUrlClick?.(undefined, address)}
      />
      {files.map(({ ID, fileKey = '', fileSize, presignedFileKey = '' }) => (
        <PdfList
          key={ID ?? fileKey}
          viewPdf
          url={fileKey}
          presignedFileKey={presignedFileKey}
          item={{ fileName: fileKey.split('/').at(-1)!, fileSize }}
        />
      ))}
    </ScrollView>
  );
}

/**
 * The component can use this although it stands below, because it runs only after the module has
 * loaded. The styles read it at once, so it must stay above them.
 */
const { neutral } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  page: { padding: 16, gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  sender: { flex: 1, fontFamily: baseStyles.latoBold, fontWeight: '700', fontSize: 14 },
  time: { fontFamily: baseStyles.latoRegular, fontSize: 12, color: neutral.darkGrey },
  receiver: { flex: 1, fontFamily: baseStyles.latoRegular, fontSize: 14 },
  line: { height: 1, backgroundColor: neutral.lighterGrey },
  note: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  noteText: { fontFamily: baseStyles.latoBold, fontWeight: '700', fontStyle: 'italic', fontSize: 12 },
});
