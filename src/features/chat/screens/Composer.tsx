/*
 * Keeps the unsent text of one chat and turns it into messages: text leaves through onSend, files
 * from the attach sheet and recordings through onFiles. Typed letters and picked mentions both
 * pass through change, which stores the text and reports whether somebody is typing. While
 * isSpeaking is set the recorder stands in place of the row, and the text waits in state until the
 * row is back. Focus returns to the input when the button that was pressed disappears.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useKeptState } from '../../../frame/useKeptState';
import { useBottomBar } from '../../../kit/base/useBottomBar';
import { late } from '../../../kit/base/late';
import { changeUnderFinger } from '../../../kit/base/tapTail';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { takeFocus } from '../../../kit/base/spoken';
import { plainInput } from '../../../kit/styleSets';
import { baseStylesV2 } from '../../../kit/theme';
import { draftOf, keepDraft } from '../drafts';
import { suggestedMentions, withMention } from '../messageText';
import type { OutgoingFile } from '../services';
import type { ChatTheme } from '../theme';
import { AttachSheet } from './AttachSheet';

const VoiceRecorder = late(() => import('./VoiceRecorder'));

interface ComposerProps {
  channelUrl: string;
  /** Names of the others, by chat user id. */
  others: Record<string, string>;
  theme: ChatTheme;
  /**
   * Gets trimmed text that isn't empty, since the button to send is only there while canSend
   * holds.
   */
  onSend: (text: string) => void;
  /**
   * Takes a list even for a single recording, which arrives as [file].
   */
  onFiles: (files: OutgoingFile[]) => void;
  onTyping: (isTyping: boolean) => void;
}

export function Composer({ channelUrl, others, theme, onSend, onFiles, onTyping }: ComposerProps) {
  const bottom = useBottomBar();
  // The channel's address in the key keeps the texts of two chats apart; the starting value is the
  // stored draft.
  const [text, setText] = useKeptState(`draft ${channelUrl}`, () => draftOf(channelUrl));
  // Runs for the emptying after a send as well, so the draft is told of that too.
  useEffect(() => keepDraft(channelUrl, text), [channelUrl, text]);
  const field = useRef<TextInput>(null);
  const [isAttaching, setIsAttaching] = useState(false);
  const [isSpeaking, setIsSpeaking] = useState(false);
  const [hasFocus, setHasFocus] = useState(false);

  /** For when the button that was pressed goes. */
  const toField = () => void (field.current && takeFocus(field.current as unknown as View));
  // Holds isSpeaking from the run before. On the first mount both are false, so opening a chat
  // doesn't pull focus into the input; only a change from true to false does.
  const wasSpeaking = useRef(false);
  useEffect(() => {
    // Effects run once the row is mounted again and the field's ref is filled. Called straight
    // from onEnd, toField would still find the recorder there and no input.
    if (wasSpeaking.current && !isSpeaking) toField();
    wasSpeaking.current = isSpeaking;
  }, [isSpeaking]);

  const change = (next: string) => {
    setText(next);
    // Blank text counts as not typing: "  " reports false, " a" reports true.
    onTyping(!!next.trim());
  };
  const send = () => {
    // " hi " leaves as "hi". Emptying the text swaps this button for the microphone, so focus has
    // to move to the input.
    onSend(text.trim());
    setText('');
    toField();
  };
  const canSend = !!text.trim();
  // One button takes another's place: a double tap that sends must not record as well.
  useEffect(changeUnderFinger, [canSend, isSpeaking]);

  // Stands after the hooks, so they run in the same order in both views, as React requires.
  if (isSpeaking) {
    return (
      <View style={[styles.area, { paddingBottom: bottom + 8, borderTopColor: theme.separator }]}>
        <VoiceRecorder theme={theme} onEnd={() => setIsSpeaking(false)} onFile={file => onFiles([file])} />
      </View>
    );
  }
  const people = suggestedMentions(text, others);

  return (
    <View style={[styles.area, { paddingBottom: bottom + 8, borderTopColor: theme.separator }]}>
      {people.map(name => (
        <Touch
          key={name}
          label={`Mention ${name}`}
          style={styles.person}
          onPress={() => change(withMention(text, name))}
        >
          <StyledText style={[styles.name, { color: theme.text }]}>{name}</StyledText>
        </Touch>
      ))}
      <View style={styles.row}>
        <Touch label="Attach a file" style={styles.button} onPress={() => setIsAttaching(true)}>
          <Icon set="material" name="add" size={28} color={theme.primary} />
        </Touch>
        <TextInput
          ref={field}
          multiline
          allowFontScaling={false}
          aria-label="Message"
          placeholder="Message"
          placeholderTextColor={theme.caption}
          value={text}
          onChangeText={change}
          onFocus={() => setHasFocus(true)}
          onBlur={() => setHasFocus(false)}
          style={[
            plainInput,
            styles.input,
            {
              color: theme.text,
              backgroundColor: theme.field,
              borderColor: hasFocus ? theme.highlight : theme.field,
            },
          ]}
        />
        {canSend ? (
          <Touch key="send" label="Send" style={styles.button} onPress={send}>
            <Icon set="material" name="send" size={26} color={theme.primary} />
          </Touch>
        ) : (
          <Touch
            key="speak"
            label="Record a voice message"
            style={styles.button}
            onPress={() => setIsSpeaking(true)}
          >
            <Icon set="material" name="mic" size={26} color={theme.primary} />
          </Touch>
        )}
      </View>
      <AttachSheet visible={isAttaching} onClose={() => setIsAttaching(false)} onFiles={onFiles} />
    </View>
  );
}

/**
 * The row aligns to its end, so the buttons stay at the foot while the input grows beside them up
 * to 120 and then scrolls.
 */
const styles = StyleSheet.create({
  area: { paddingTop: 8, paddingHorizontal: 4, borderTopWidth: 1 },
  person: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  name: baseStylesV2.font.h7,
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  button: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  input: {
    maxHeight: 120,
    paddingHorizontal: 14,
    paddingTop: 10,
    paddingBottom: 10,
    borderRadius: 22,
    borderWidth: 1,
    // Grows with its text, as a phone's does by itself.
    ...({ fieldSizing: 'content' } as object),
  },
});
