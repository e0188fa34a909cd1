/*
 * Draws a pressable tile with an icon and an optional word, whose size and colours can be
 * overridden one by one. Whether it is active comes from the owner; a press is merely reported, so
 * the tick changes when the owner passes a new isActive.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, scaledWidth } from '../../../kit/theme';

const { neutral } = baseStylesV2.baseColor;

/**
 * The overrides are applied if they are truthy: 0 or an empty string keeps the default from the
 * styles below.
 */
export interface CustomOptionIconsProps {
  customIcon?: ReactNode;
  /**
   * Doubles as the tile's label for assistive technology; without it the label is 'Option' and no
   * text is drawn.
   */
  customText?: string;
  customFontSize?: number;
  customTextColor?: string;
  customHeight?: number;
  customWidth?: number;
  customBackColor?: string;
  /**
   * Adds the check mark and sets aria-pressed; the tile's own colours stay as they are.
   */
  isActive?: boolean;
  disabled?: boolean;
  onPress?: () => void;
}

/** A tile with a picture and a word, ticked while it is active. */
export function CustomOptionIcons({ customIcon, customText, isActive, ...props }: CustomOptionIconsProps) {
  // In the style arrays the overrides stand after the defaults, because a later entry wins.
  return (
    <View style={styles.place}>
      <Touch
        label={customText || 'Option'}
        aria-pressed={!!isActive}
        disabled={props.disabled}
        onPress={() => props.onPress?.()}
        style={[
          styles.tile,
          !!props.customHeight && { height: props.customHeight },
          !!props.customWidth && { width: props.customWidth },
          !!props.customBackColor && { backgroundColor: props.customBackColor },
        ]}
      >
        {customIcon}
        {!!customText && (
          <StyledText
            style={[
              styles.text,
              !!props.customFontSize && { fontSize: props.customFontSize },
              !!props.customTextColor && { color: props.customTextColor },
            ]}
          >
            {customText}
          </StyledText>
        )}
        {isActive && (
          <View style={styles.mark}>
            <Icon set="community" name="check-circle" size={16} color={baseStyles.darkBlue} />
          </View>
        )}
      </Touch>
    </View>
  );
}

/**
 * The tile's default width is scaledWidth of 58.68, which is 0.163 * 360. The 90 after lightGrey
 * is a hexadecimal alpha, 144 of 255 or about 56% opaque, so that colour must be written as six
 * hex digits. The mark is positioned absolutely and so doesn't push the icon or the word aside.
 */
const styles = StyleSheet.create({
  place: { paddingHorizontal: 3 },
  tile: {
    width: scaledWidth(0.163 * 360),
    height: baseStyles.btnHeight,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: baseStyles.borderRadius6,
    backgroundColor: `${neutral.lightGrey}90`,
  },
  text: {
    textAlign: 'center',
    fontFamily: baseStyles.latoBold,
    fontWeight: '600',
    fontSize: baseStylesV2.fontSize.size12,
    color: neutral.navy,
  },
  mark: { position: 'absolute', top: 2, right: 2 },
});
