/*
 * Draws a text input with a label and changes the frame's colour with the focus, while the
 * caller's own focus handlers are still called.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { plainInput } from '../../../kit/styleSets';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface RemarkFieldProps extends TextInputProps {
  label: string;
  /**
   * Frame colour without the focus; `tintColor` is the one with it.
   */
  baseColor?: string;
  tintColor?: string;
}

/** A framed text of several lines under its label. */
export function RemarkField({
  label,
  baseColor = baseStyles.lightGrey,
  tintColor = baseStyles.grayishBlue,
  style,
  ...input
}: RemarkFieldProps) {
  const [hasFocus, setHasFocus] = useState(false);
  return (
    <View style={styles.field}>
      <StyledText caption>{label}</StyledText>
      <TextInput
        multiline
        allowFontScaling={false}
        aria-label={label}
        textAlignVertical="top"
        {...input}
        onFocus={event => {
          // The caller's handler has to be called from here, because this prop stands after the
          // spread and replaces it.
          setHasFocus(true);
          input.onFocus?.(event);
        }}
        onBlur={event => {
          setHasFocus(false);
          input.onBlur?.(event);
        }}
        style={[plainInput, styles.input, { borderColor: hasFocus ? tintColor : baseColor }, style]}
      />
    </View>
  );
}

/**
 * `flex: 0` undoes the `flex` of `plainInput`, so the height follows the text from 90 up.
 */
const styles = StyleSheet.create({
  field: { gap: 4 },
  input: { flex: 0, minHeight: 90, padding: 10, paddingHorizontal: 10, borderWidth: 1, borderRadius: 6 },
});
