import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '../Icon';
import { plainInput } from '../styleSets';
import { baseStyles, SharedConfig } from '../theme';
import { Touch } from './Touch';

export interface SearchFieldProps {
  onSearch: (text: string) => void;
  placeholder?: string;
  initialText?: string;
  /** How long typing must pause before it searches, in milliseconds. */
  pause?: number;
  /** Opens the keyboard with the screen. */
  autoFocus?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function SearchField({
  onSearch,
  placeholder = 'Search',
  initialText = '',
  pause = 500,
  autoFocus,
  style,
}: SearchFieldProps) {
  const [text, setText] = useState(initialText);
  const [hasFocus, setHasFocus] = useState(false);
  const searched = useRef(initialText);
  const search = useEffectEvent(() => {
    if (searched.current === text) return;
    searched.current = text;
    onSearch(text);
  });

  useEffect(() => {
    const timer = setTimeout(search, text ? pause : 0);
    return () => clearTimeout(timer);
  }, [text, pause]);

  return (
    <View style={[styles.field, hasFocus && { borderColor: SharedConfig.Colors.primaryColor }, style]}>
      <Icon set="material" name="search" color={baseStyles.textGrey66Color} />
      <TextInput
        allowFontScaling={false}
        autoCorrect={false}
        autoFocus={autoFocus}
        role="searchbox"
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={baseStyles.dimGray}
        value={text}
        onChangeText={setText}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        style={plainInput}
      />
      {!!text && (
        <Touch label="Clear" onPress={() => setText('')}>
          <Icon set="feather" name="x-circle" color={baseStyles.textGrey66Color} />
        </Touch>
      )}
    </View>
  );
}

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
