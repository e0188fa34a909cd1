/*
 * Records a voice message until one of its two buttons ends it. begin starts the recorder on mount
 * and leaves through onEnd if that fails; end stops it, hands the content to onFile if it is to be
 * sent, and then calls onEnd. The owner has to take this component away on onEnd, as Composer does
 * by clearing isSpeaking.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { say, takeFocus } from '../../../kit/base/spoken';
import { Touch } from '../../../kit/base/Touch';
import { useOnce } from '../../../kit/base/useOnce';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { showAlert } from '../../../platform/alert';
import { baseErrorCatch } from '../chatLog';
import type { OutgoingFile } from '../services';
import type { ChatTheme } from '../theme';
import { clockText, RecorderService } from '../voice';

/**
 * The two values of a platform belong together: one names the file, the other tells its type.
 */
const { ending, type } = Platform.select({
  web: { ending: 'webm', type: 'audio/webm' },
  default: { ending: 'm4a', type: 'audio/m4a' },
});

interface VoiceRecorderProps {
  theme: ChatTheme;
  onEnd: () => void;
  onFile: (file: OutgoingFile) => void;
}

/** Records from the moment it is there. */
export default function VoiceRecorder({ theme, onEnd, onFile }: VoiceRecorderProps) {
  const recorder = RecorderService.useRecorder();

  const discard = useRef<View>(null);

  // A start that gives nothing truthy ends in the alert, whatever the cause was.
  const begin = useEffectEvent(async () => {
    const isRecording = await recorder.start().catch(baseErrorCatch);
    if (isRecording) {
      say('Recording');
      // The button that was pressed has gone.
      if (discard.current) takeFocus(discard.current);
      return;
    }
    showAlert('Microphone Permission not granted');
    onEnd();
  });
  // void drops the promise, as an effect may return only a cleanup function.
  useEffect(() => void begin(), []);

  // Shared by both buttons. Discard has to stop the recorder too, and a stop without content sends
  // nothing but still calls onEnd, so the parent isn't left on this view.
  const [end] = useOnce(async (isSent: boolean) => {
    const content = await recorder.stop().catch(baseErrorCatch);
    // The size isn't measured here, and FileMessage leaves out a 0. The type begins with "audio/",
    // which is what MessageRow looks for to show a voice message.
    if (isSent && content) onFile({ content, name: `Voice message.${ending}`, type, size: 0 });
    onEnd();
  });

  return (
    <View style={styles.row}>
      <Touch ref={discard} label="Discard" style={styles.button} onPress={() => void end(false)}>
        <Icon set="material" name="delete" size={26} color={theme.caption} />
      </Touch>
      <StyledText style={[styles.time, { color: theme.text }]}>{clockText(recorder.seconds)}</StyledText>
      <Touch label="Send" style={styles.button} onPress={() => void end(true)}>
        <Icon set="material" name="send" size={26} color={theme.primary} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  time: { flex: 1, textAlign: 'center', ...baseStylesV2.font.h6 },
});
