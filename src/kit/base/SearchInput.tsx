/*
 * A rounded text field with a magnifier and a clear button. The text goes out through
 * `onChangeText` and comes back as `value`, for typing and clearing alike. Only the focus is kept
 * here, to colour the border.
 */
import { useRef, useState } from 'react';
import {
  StyleSheet,
  TextInput,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
  View,
} from 'react-native';
import { Icon } from '../Icon';
import { plainInput } from '../styleSets';
import { baseStyles, SharedConfig } from '../theme';
import { Touch } from './Touch';

export interface SearchInputProps extends Omit<TextInputProps, 'style'> {
  /**
   * Spaces alone bring no clear button, since the text is trimmed before the choice.
   */
  value: string;
  onChangeText: (text: string) => void;
  /** Where the magnifier stands; at the end it gives way to the clear button. */
  magnifier?: 'start' | 'end' | 'none';
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** The field itself. Its owner keeps the text. */
export function SearchInput({
  value,
  placeholder = 'Search',
  magnifier = 'start',
  style,
  inputStyle,
  ...props
}: SearchInputProps) {
  const input = useRef<TextInput>(null);
  const [hasFocus, setHasFocus] = useState(false);
  // Made once for both places; `magnifier` decides which of them shows it, if either.
  const glass = <Icon set="material" name="search" color={baseStyles.textGrey66Color} />;
  return (
    <View style={[styles.field, hasFocus && { borderColor: SharedConfig.Colors.primaryColor }, style]}>
      {magnifier === 'start' && glass}
      <TextInput
        ref={input}
        allowFontScaling={false}
        autoCorrect={false}
        role="searchbox"
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={baseStyles.dimGray}
        {...props}
        value={value}
        onFocus={event => {
          // This handler stands after the spread props and so replaces the owner's, which has to
          // be called from here. The same holds for `onBlur`.
          setHasFocus(true);
          props.onFocus?.(event);
        }}
        onBlur={event => {
          setHasFocus(false);
          props.onBlur?.(event);
        }}
        style={[plainInput, inputStyle]}
      />
      {value.trim() ? (
        <Touch
          label="Clear"
          onPress={() => {
            // Once the owner takes the empty text, this button disappears, so the focus needs
            // another place.
            props.onChangeText('');
            // A browser has given the focus to this button.
            input.current?.focus();
          }}
        >
          <Icon set="feather" name="x-circle" color={baseStyles.textGrey66Color} />
        </Touch>
      ) : (
        magnifier === 'end' && glass
      )}
    </View>
  );
}

/**
 * The border is there without focus too, so gaining it changes the colour and not the size. A
 * radius of 22 rounds the ends fully at the least height of 44.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: baseStyles.borderColor,
    backgroundColor: baseStyles.white,
  },
});
