/*
 * Draws a question in a `Dialog`, with a title, a description, children and the buttons to cancel
 * and confirm. It holds no state of its own: `modalVisible` comes from the owner, and the ways out
 * are calls back to it. Unless the owner answers `handleModal(false)` by changing `modalVisible`,
 * the card stays.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Dialog } from '../base/Dialog';
import { StyledTextV2 } from '../StyledText';
import { baseStylesV2, SharedConfig } from '../theme';
import { TextButton } from './TextButton';

const { neutral } = baseStylesV2.baseColor;

export interface ModalCardProps {
  modalVisible?: boolean;
  title?: string;
  desc?: string;
  children?: ReactNode;
  primaryClick: () => void;
  /**
   * Replaces the closing on cancel: with it, cancel doesn't call `handleModal`, so this handler
   * has to hide the card itself.
   */
  secondaryClick?: () => void;
  handleModal: (isVisible: boolean) => void;
  confirmButton?: string;
  cancelButton?: string;
  hideCancelButton?: boolean;
  /**
   * Leaves the card open after the confirm press, so that the owner can check the input and close
   * it when it passes.
   */
  hasPrimaryClickValidation?: boolean;
  /**
   * A tap outside then sends `handleModal(true)` instead of false.
   */
  isNotHidden?: boolean;
  cancelButtonColor?: string;
  confirmTextStyle?: StyleProp<TextStyle>;
  cancelTextStyle?: StyleProp<TextStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  modalBackground?: boolean;
  hasBorderRadius?: boolean;
  /** For the back key, which otherwise does nothing. */
  onRequestClose?: () => void;
}

/** A question with one or two answers. It only asks its owner to close. */
export function ModalCard({ confirmButton = 'CONFIRM', cancelButton = 'CANCEL', ...props }: ModalCardProps) {
  const { title, desc, handleModal } = props;

  const handleAccept = () => {
    // The action runs before the wish to close, so it comes before whatever the owner clears on
    // closing.
    props.primaryClick();
    if (!props.hasPrimaryClickValidation) handleModal(false);
  };

  return (
    <Dialog
      visible={!!props.modalVisible}
      onBack={props.onRequestClose}
      onTapOutside={() => handleModal(!!props.isNotHidden)}
      backdropColor={props.modalBackground ? undefined : neutral.darkGrey}
      label={title || desc || 'Question'}
      style={[!props.hasBorderRadius && styles.square, props.contentContainerStyle]}
      buttons={
        <>
          {!props.hideCancelButton && (
            <TextButton
              text={cancelButton}
              textStyle={[{ color: props.cancelButtonColor ?? neutral.darkGrey }, props.cancelTextStyle]}
              onPress={props.secondaryClick ?? (() => handleModal(false))}
            />
          )}
          <TextButton
            text={confirmButton}
            textStyle={[{ color: SharedConfig.Colors.primaryTextColor }, props.confirmTextStyle]}
            onPress={handleAccept}
          />
        </>
      }
    >
      {!!title && <StyledTextV2 h4>{title}</StyledTextV2>}
      {!!desc && (
        <StyledTextV2 h7 style={styles.desc}>
          {desc}
        </StyledTextV2>
      )}
      {props.children}
    </Dialog>
  );
}

const styles = StyleSheet.create({ square: { borderRadius: 0 }, desc: { marginVertical: 20 } });
