import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Backdrop } from '../base/Backdrop';
import { Window } from '../base/Window';
import { CustomKeyboard } from '../forms/CustomKeyboard';
import { StyledTextV2 } from '../StyledText';
import { baseStylesV2, scaledWidth, SharedConfig } from '../theme';
import { TextButton } from './TextButton';

const { neutral } = baseStylesV2.baseColor;

export interface ModalCardProps {
  modalVisible?: boolean;
  title?: string;
  desc?: string;
  children?: ReactNode;
  primaryClick: () => void;
  secondaryClick?: () => void;
  handleModal: (isVisible: boolean) => void;
  confirmButton?: string;
  cancelButton?: string;
  hideCancelButton?: boolean;
  hasPrimaryClickValidation?: boolean;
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
    props.primaryClick();
    if (!props.hasPrimaryClickValidation) handleModal(false);
  };

  return (
    <Window
      visible={!!props.modalVisible}
      onRequestClose={props.onRequestClose}
      aria-label={title || desc || 'Question'}
    >
      <View style={styles.window}>
        <Backdrop
          color={props.modalBackground ? 'rgba(0,0,0,0.4)' : neutral.darkGrey}
          onPress={() => handleModal(!!props.isNotHidden)}
        />
        <CustomKeyboard behavior={Platform.OS === 'ios' ? 'padding' : 'height'} keyboardVerticalOffset={25}>
          <View
            style={[styles.card, props.hasBorderRadius && { borderRadius: 8 }, props.contentContainerStyle]}
          >
            {!!title && <StyledTextV2 h4>{title}</StyledTextV2>}
            {!!desc && (
              <StyledTextV2 h7 style={styles.desc}>
                {desc}
              </StyledTextV2>
            )}
            {props.children}
            <View style={styles.buttons}>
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
            </View>
          </View>
        </CustomKeyboard>
      </View>
    </Window>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: scaledWidth(360) - 40, padding: 25, backgroundColor: neutral.white },
  desc: { marginVertical: 20 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', columnGap: 30, marginTop: 10 },
});
