/*
 * Draws one message with its day heading, writer, content, time and status. The file decides the
 * content: audio gets VoiceMessage, any other file FileMessage, and without a file the text stands
 * in a bubble. isOwn picks the side and the colours and leaves out the name. A failed message
 * swaps its status mark for a line that sends it again through onSendAgain.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { readDate } from '../../../core/dates';
import { late } from '../../../kit/base/late';
import { Heard } from '../../../kit/base/Heard';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import type { ChatMessage, MessageStatus } from '../../../platform/chat/types';
import type { ChatTheme } from '../theme';
import { FileMessage } from './FileMessage';
import { MessageText } from './MessageText';
import { sign } from '../../../kit/base/screenReader';

const VoiceMessage = late(() => import('./VoiceMessage'));

/**
 * A failed message has no entry, as it gets the line to send again instead of a mark. Delivered
 * and read share an icon: the colour tells them apart to the eye, the label to a screen reader.
 */
const marks = {
  sending: { icon: 'schedule', label: 'Sending' },
  sent: { icon: 'check', label: 'Sent' },
  delivered: { icon: 'done-all', label: 'Delivered' },
  read: { icon: 'done-all', label: 'Read' },
} as const;

interface MessageRowProps {
  message: ChatMessage;
  /** Who wrote it. */
  name: string;
  /** Names of everybody in the chat. */
  people: string[];
  /** The heading of its day, if it is the day's first. */
  seenDay?: string;
  /** The same for a screen reader, if it is the first that is heard of the day. */
  heardDay?: string;
  theme: ChatTheme;
  /**
   * Called with the whole text when a text bubble is held for 350 ms; files have no such press.
   * The bubble isn't accessible as one element, so that the links inside it can be reached one by
   * one.
   */
  onCopy: (text: string) => void;
  /**
   * Gets the message itself and not its id, because useGroupChannel looks at its file to choose
   * the way it is sent.
   */
  onSendAgain: (message: ChatMessage) => void;
}

/**
 * memo compares the props one by one by identity, so a message whose status has changed must
 * arrive as a new object.
 */
export const MessageRow = memo(function MessageRow({ message, theme, ...props }: MessageRowProps) {
  const { isOwn, text, file, status } = message;
  // Shown on a clock of twelve hours: 14:05 becomes "02:05 PM".
  const written = readDate(message.at);
  // While a text bubble is held down, theme.pressed replaces this pair, background and letters
  // together.
  const colours = isOwn ? theme.outgoing : theme.incoming;
  // Follows the content in the row. ownLine reverses the direction, so the time stands to the
  // right of a received message and to the left of an own one.
  const meta = (
    <View style={styles.meta}>
      {isOwn && status !== 'failed' && <Mark status={status} theme={theme} />}
      <StyledText style={[styles.time, { color: theme.caption }]}>{written.format('hh:mm A')}</StyledText>
    </View>
  );
  // The day comes twice because the two headings may belong to different rows: the first message
  // seen of a day needn't be the first one heard. The visible heading is aria-hidden, or a screen
  // reader would read the day again.
  return (
    <View>
      {props.heardDay && <Heard role="heading">{props.heardDay}</Heard>}
      {props.seenDay && (
        <View aria-hidden>
          <StyledText style={[styles.day, { color: theme.caption }]}>{props.seenDay}</StyledText>
        </View>
      )}
      <View style={[styles.row, isOwn && styles.own]}>
        {!isOwn && (
          <StyledText style={[styles.name, { color: theme.caption }]} numberOfLines={1}>
            {props.name}
          </StyledText>
        )}
        <View style={[styles.line, isOwn && styles.ownLine]}>
          {file?.type.startsWith('audio/') ? (
            <VoiceMessage address={file.url} colours={colours} />
          ) : file ? (
            <FileMessage file={file} colours={colours} isSent={status !== 'sending' && status !== 'failed'} />
          ) : (
            <Pressable
              accessible={false}
              tabIndex={-1}
              delayLongPress={350}
              onLongPress={() => props.onCopy(text)}
              style={({ pressed }) => [
                styles.bubble,
                { backgroundColor: (pressed ? theme.pressed : colours).background },
              ]}
            >
              {({ pressed }) => (
                <MessageText
                  text={text}
                  names={props.people}
                  color={(pressed ? theme.pressed : colours).color}
                />
              )}
            </Pressable>
          )}
          {meta}
        </View>
        {status === 'failed' && (
          <Touch style={styles.again} onPress={() => props.onSendAgain(message)}>
            <Icon set="material" name="error-outline" size={16} color={theme.error} />
            <StyledText style={[styles.againText, { color: theme.error }]}>
              Not sent. Press to send again.
            </StyledText>
          </Touch>
        )}
      </View>
    </View>
  );
});

/**
 * The type leaves out 'failed' because marks has nothing for it. The check before its use in
 * MessageRow narrows the status, so the compiler refuses a call without that check.
 */
function Mark({ status, theme }: { status: Exclude<MessageStatus, 'failed'>; theme: ChatTheme }) {
  const { icon, label } = marks[status];
  return (
    <View {...sign(label)}>
      <Icon set="material" name={icon} size={15} color={status === 'read' ? theme.primary : theme.caption} />
    </View>
  );
}

/**
 * The line takes at most 88% of the width, and the bubble may shrink within it, so long text wraps
 * and the time beside it keeps its place.
 */
const styles = StyleSheet.create({
  day: { alignSelf: 'center', marginTop: 16, marginBottom: 8, ...baseStylesV2.font.h9 },
  row: { alignItems: 'flex-start', paddingHorizontal: 12, paddingVertical: 5 },
  own: { alignItems: 'flex-end' },
  name: { marginLeft: 12, marginBottom: 3, ...baseStylesV2.font.h9 },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: 6, maxWidth: '88%' },
  ownLine: { flexDirection: 'row-reverse' },
  bubble: { flexShrink: 1, paddingHorizontal: 13, paddingVertical: 9, borderRadius: 18 },
  meta: { flexDirection: 'row', alignItems: 'center', gap: 3, paddingBottom: 3 },
  time: baseStylesV2.font.h10,
  again: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 30 },
  againText: baseStylesV2.font.h10,
});
