/*
 * Lays out one row of up to four parts: a cancel button, a heading, a view of the caller's and a
 * submit button. A part is drawn only if its text or view is given, and the row keeps no state, so
 * a press goes straight to the matching callback. With `customViewWidth` the cancel button and the
 * heading get shares in per cent; without it they are as wide as their content.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';

export interface ModalHeaderProps {
  onSubmit?: () => void;
  onCancel?: () => void;
  /**
   * Without it the whole cancel button is left out, the arrow of `hasCancelIcon` too.
   */
  cancelText?: string;
  submitText?: string;
  headingText?: string;
  /** A back arrow before `cancelText`. */
  hasCancelIcon?: boolean;
  iconsize?: number;
  /** After the title. */
  customView?: ReactNode;
  /** In per cent of the row: gives the other parts fixed shares of the rest. */
  customViewWidth?: number;
  customMargin?: boolean;
  hideBorder?: boolean;
}

/** The top row of a sheet: the way out at the left, its title, what completes it at the right. */
export function ModalHeader({ customViewWidth, iconsize = 22, ...props }: ModalHeaderProps) {
  const action = { color: SharedConfig.Colors.primaryColor };
  // A custom view of 30 leaves 70 - 30 = 40 for the title; with 20 for cancel that makes 90, and
  // 10 remain for submit. A result of 0 falls back to 20% below.
  const titleShare = customViewWidth && 70 - customViewWidth;
  return (
    <View style={[styles.row, !props.hideBorder && styles.ruled]}>
      {!!props.cancelText && (
        <Touch
          onPress={() => props.onCancel?.()}
          style={[styles.cancel, !!customViewWidth && { width: '20%' }]}
        >
          {props.hasCancelIcon && (
            <Icon set="ant" name="arrow-left" size={iconsize} color={baseStyles.darkCharcoalBlack} />
          )}
          <StyledText h4 style={action}>
            {props.cancelText}
          </StyledText>
        </Touch>
      )}
      {!!props.headingText && (
        <StyledText
          h4
          role="heading"
          style={[
            styles.title,
            !!customViewWidth && { width: `${titleShare || 20}%` },
            props.customMargin && { marginRight: '10%' },
          ]}
        >
          {props.headingText}
        </StyledText>
      )}
      {props.customView}
      {!!props.submitText && (
        <Touch onPress={() => props.onSubmit?.()}>
          <StyledText h4 style={action}>
            {props.submitText}
          </StyledText>
        </Touch>
      )}
    </View>
  );
}

/**
 * `flexShrink` lets a long title give way to the buttons beside it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: 16,
  },
  ruled: { borderBottomWidth: 1, borderBottomColor: baseStyles.platinumColor },
  cancel: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1, textAlign: 'center', color: baseStyles.ceramicGrey },
});
