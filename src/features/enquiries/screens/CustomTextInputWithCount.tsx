/*
 * A labelled text field with a character count below it and room for an error. The parent owns the
 * text; just the focus, which colours the border, is held here. `numberOfLines` settles more than
 * the height: above one, the field takes the `longText` props and a native length cap, while a
 * single line relies on the check in `onChangeText`.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { longText } from '../../../kit/forms/longText';
import { plainInput } from '../../../kit/styleSets';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

interface Props extends Pick<TextInputProps, 'autoFocus'> {
  label?: string;
  /** An asterisk after the label. */
  isRequired?: boolean;
  isOptional?: boolean;
  value: string;
  handleChange: (text: string) => void;
  /**
   * Measured with `length`, thus in UTF-16 units: many an emoji counts as two or more.
   */
  characterLimit?: number;
  /** One line for a subject, several for notes. */
  numberOfLines?: number;
  error?: string;
}

/**
 * Serves both the line height of the text and the minimum height of the box, which have to change
 * together. Four lines give 4 * 22 + 24 = 112, where 24 is the vertical padding of 12 above and
 * below.
 */
const LINE = 22;

/** A text with what it may still grow by. */
export function CustomTextInputWithCount({
  label = 'Notes',
  isRequired,
  isOptional,
  value,
  handleChange,
  characterLimit = 2000,
  numberOfLines = 4,
  error,
  autoFocus,
}: Props) {
  const [hasFocus, setFocus] = useState(false);
  return (
    <View style={styles.field}>
      <StyledText style={styles.label}>
        {label}
        {isRequired && <Text style={styles.required}>*</Text>}
        {isOptional && ' (optional)'}
      </StyledText>
      <TextInput
        allowFontScaling={false}
        aria-label={label}
        aria-required={isRequired}
        autoFocus={autoFocus}
        {...(numberOfLines > 1 && longText)}
        placeholder="Input text here"
        placeholderTextColor={neutral.darkGrey}
        value={value}
        // Of too long a paste, notes keep the beginning; half a subject would say something else.
        maxLength={numberOfLines > 1 ? characterLimit : undefined}
        onChangeText={text => {
          // Too long a text is refused and the old value stays, unless the new one is shorter than
          // what is held, so that an overlong value can still be cut down. With a limit of 200,
          // pasting 210 characters into an empty subject changes nothing, but going from 230 to
          // 229 is accepted.
          if (text.length <= characterLimit || text.length < value.length) handleChange(text);
        }}
        onFocus={() => setFocus(true)}
        onBlur={() => setFocus(false)}
        style={[
          plainInput,
          styles.input,
          { minHeight: numberOfLines * LINE + 24 },
          hasFocus && { borderColor: baseStyles.grayishBlue },
        ]}
      />
      <StyledText style={styles.count}>{`${value.length}/${characterLimit}`}</StyledText>
      {!!error && <FormErrorMessageLabel field={label} errorMessage={error} />}
    </View>
  );
}

const { neutral } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  field: { gap: 6 },
  label: { ...baseStylesV2.font.h6, color: neutral.darkestGrey },
  required: { color: baseStyles.textLightOrange },
  input: {
    flex: 0,
    paddingVertical: 12,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: baseStyles.borderColor,
    textAlignVertical: 'top',
    lineHeight: LINE,
  },
  count: {
    alignSelf: 'flex-end',
    fontFamily: baseStyles.latoBold,
    fontSize: baseStylesV2.fontSize.size14,
    color: baseStyles.darkBlue,
  },
});
