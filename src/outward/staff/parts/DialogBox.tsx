/*
 * Asks for a remark in a Dialog and hands the typed text to onSendCB. The text lives here and is
 * reset when visible or textFieldValue changes. Both buttons run through decide from useDecision
 * and then call close, which is also what the back key and a tap outside use. Whether the dialog
 * is shown remains up to the owner through visible.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, type ModalProps } from 'react-native';
import { Dialog } from '../../../kit/base/Dialog';
import { Touch } from '../../../kit/base/Touch';
import { TextField } from '../../../kit/forms/TextField';
import { Icon } from '../../../kit/Icon';
import { TextButton } from '../../../kit/notices/TextButton';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { RemarksBox } from './RemarksBox';
import { useDecision } from './useDecision';

export interface DialogBoxProps {
  visible: boolean;
  handleClose: () => void;
  /** Told the text as it was typed. */
  onSendCB?: (text: string) => unknown;
  onCancelCB?: () => void;
  label?: string;
  placeholder?: string;
  cancelLabel?: string;
  doneLabel?: string;
  animationType?: ModalProps['animationType'];
  multiline?: boolean;
  /** One line whose label floats above it, with a button that empties it. */
  customTextField?: boolean;
  textFieldlabel?: string;
  /** Stands there at first, and whenever it changes. */
  textFieldValue?: string | null;
  /**
   * Called on each render and drawn below the input; its presence also raises the minimum height.
   */
  extraContent?: () => ReactNode;
  customStyle?: boolean;
}

/** Asks for a remark. It only asks its owner to close. */
export function DialogBox({
  visible,
  label = 'Reason(s) for Rejection:',
  placeholder = 'Enter remarks',
  multiline = true,
  ...props
}: DialogBoxProps) {
  const { height } = useWindowDimensions();
  // Null and undefined become the empty string, so a switch between them doesn't count as a change
  // below.
  const textFieldValue = props.textFieldValue ?? '';
  const [text, setText] = useState(textFieldValue);
  // The props that the text was last reset for.
  const [shown, setShown] = useState({ visible, textFieldValue });
  // State is set during rendering so that React renders again at once, before the old text can be
  // painted. Storing both props makes the condition false on that second pass; without it the
  // rendering would loop.
  if (shown.visible !== visible || shown.textFieldValue !== textFieldValue) {
    setShown({ visible, textFieldValue });
    // When just visible changed, the text is emptied. A changed textFieldValue, say from 'Late' to
    // 'Ill', replaces whatever was typed, even if visible changes in the same render.
    setText(shown.textFieldValue === textFieldValue ? '' : textFieldValue);
  }
  const { close, decide } = useDecision(visible, props.handleClose);
  // Spaces alone count as blank and disable the done button, but trimming is for this test only: '
  // ok ' is sent with its spaces.
  const isBlank = !text.trim();

  const send = () =>
    decide(() => {
      // The text is handed over before close is called, and close doesn't wait for a promise that
      // onSendCB may return. That result goes back to decide.
      const sent = props.onSendCB?.(text);
      close();
      return sent;
    });
  // Tells onCancelCB first and then closes. The back key and a tap outside call close directly, so
  // they don't reach onCancelCB.
  const cancel = () =>
    decide(() => {
      props.onCancelCB?.();
      close();
    });

  // The minimum height is 35% of the window, or 45% with extra content, and 360 at most: a window
  // 700 high gives 245 or 315, one 1200 high gives 360 either way.
  return (
    <Dialog
      visible={visible}
      label={label}
      onBack={close}
      onTapOutside={close}
      backdropColor={baseStyles.modalBackgroundColor}
      animationType={props.animationType ?? 'none'}
      style={{ minHeight: Math.min(height * (props.extraContent ? 0.45 : 0.35), 360) }}
      contentStyle={styles.content}
      buttons={
        <>
          <TextButton
            text={(props.cancelLabel ?? 'Cancel').toUpperCase()}
            textStyle={{ color: SharedConfig.Colors.primaryColor }}
            onPress={cancel}
          />
          <TextButton
            text={(props.doneLabel ?? 'Send').toUpperCase()}
            disabled={isBlank}
            textStyle={[
              styles.bold,
              { color: isBlank ? baseStyles.platinumColor : SharedConfig.Colors.primaryColor },
            ]}
            onPress={send}
          />
        </>
      }
    >
      <StyledText style={[styles.label, props.customTextField && styles.bold]}>{label}</StyledText>
      {props.customTextField ? (
        <TextField
          label={props.textFieldlabel ?? ''}
          value={text}
          onChangeText={setText}
          renderRightAccessory={() =>
            !!text && (
              <Touch label="Clear" onPress={() => setText('')}>
                <Icon set="ant" name="close-circle" color={baseStyles.darkBlue} />
              </Touch>
            )
          }
        />
      ) : (
        <RemarksBox
          aria-label={label}
          placeholder={placeholder}
          placeholderTextColor={baseStyles.textColor}
          multiline={multiline}
          submitBehavior="blurAndSubmit"
          returnKeyType="done"
          value={text}
          onChangeText={setText}
          style={styles.box}
        />
      )}
      {props.extraContent?.()}
    </Dialog>
  );
}

/**
 * With flexGrow on both the content and the box, the remarks field takes up the height that the
 * other contents leave.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 12 },
  label: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.dimGray,
  },
  bold: { fontFamily: baseStyles.latoBold },
  box: { flexGrow: 1 },
});
