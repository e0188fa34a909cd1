/*
 * Draws a pressable box with optional children before its text. The props that concern its looks
 * are gathered as `look`, which `getBtnStyles` turns into the box and which is read again for the
 * text. A disabled and a chosen button share the same box style, but only `disabled` reaches
 * `Touch` as such.
 */
import type { ReactNode } from 'react';
import type { DimensionValue, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Touch } from '../base/Touch';
import { buttonStyles } from '../styleSets';
import { StyledText } from '../StyledText';
import { textStyles } from '../textStyles';
import { baseStyles, baseStylesV2 } from '../theme';

export interface CommonButtonProps {
  name?: string;
  type?: 'primary' | 'secondary';
  handleClick: () => void;
  disabled?: boolean;
  /** For one of several answers: the chosen one looks disabled, and a screen reader calls it selected. */
  isChosen?: boolean;
  buttonHeight?: number;
  buttonWidth?: DimensionValue;
  /**
   * Fills a primary button, unless `customBackground` is given, but on a secondary one colours the
   * border and the text.
   */
  customColor?: string;
  customBackground?: string;
  containerStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
  textBold?: boolean;
  children?: ReactNode;
}

export function CommonButton({
  name,
  handleClick,
  disabled,
  isChosen,
  containerStyle,
  children,
  ...look
}: CommonButtonProps) {
  const text = look.type === 'secondary' ? textStyles.btnTextSecondary : textStyles.btnText;
  // Later styles win: `containerStyle` can override the box, while a font family in
  // `customTextStyle` gives way to the one chosen by `textBold`.
  return (
    <Touch
      testID="common-button"
      onPress={isChosen ? undefined : handleClick}
      disabled={disabled}
      aria-pressed={isChosen}
      style={[getBtnStyles(look, disabled || isChosen), containerStyle]}
    >
      {children}
      <StyledText
        style={[
          text,
          look.type === 'secondary' && look.customColor ? { color: look.customColor } : undefined,
          look.customTextStyle,
          look.textBold
            ? { fontFamily: baseStylesV2.fontFamily.bold, fontWeight: '700' }
            : { fontFamily: baseStylesV2.fontFamily.regular },
        ]}
      >
        {name || 'SAVE'}
      </StyledText>
    </Touch>
  );
}

function getBtnStyles(
  { type, buttonHeight, buttonWidth, customColor, customBackground }: Partial<CommonButtonProps>,
  disabled?: boolean,
): ViewStyle {
  const { btnPrimary, btnSecondary } = buttonStyles;
  // Spread after the type's own style, so these three win. A height of 0 counts as not given.
  const box = {
    height: buttonHeight || baseStyles.btnHeight,
    width: buttonWidth || '100%',
    opacity: disabled ? baseStyles.disabledOpacity : 1,
  };
  if (type === 'primary') {
    const backgroundColor = customBackground || customColor || btnPrimary.backgroundColor;
    return { ...btnPrimary, ...box, backgroundColor };
  }
  if (type === 'secondary') {
    return {
      ...btnSecondary,
      ...box,
      borderColor: customColor || btnSecondary.borderColor,
      backgroundColor: customBackground || btnSecondary.backgroundColor,
    };
  }
  // Without a type, the size, colour and disabled settings leave the box as it is.
  return btnPrimary;
}
