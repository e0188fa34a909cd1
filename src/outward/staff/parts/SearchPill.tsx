/*
 * Draws a button that looks like a search field, with the icon before or after the text, and
 * leaves opening the real one to `onPress`.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface SearchPillProps {
  text: string;
  onPress: () => void;
  magnifier?: 'start' | 'end';
  magnifierColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** What a search field looks like until it is pressed. */
export function SearchPill({ text, onPress, magnifier = 'start', style, ...look }: SearchPillProps) {
  // The icon is first in the tree either way; for `end` the row is reversed, text and icon move to
  // opposite edges and the icon grows from 20 to 24.
  const isLast = magnifier === 'end';
  return (
    <Touch label={text} onPress={onPress} style={[styles.pill, isLast && styles.reversed, style]}>
      <Icon
        set="material"
        name="search"
        size={isLast ? 24 : 20}
        color={look.magnifierColor ?? baseStyles.ceramicGrey}
      />
      <StyledText numberOfLines={1} style={styles.text}>
        {text}
      </StyledText>
    </Touch>
  );
}

/**
 * A radius of 22 is half of `minHeight`, which makes the ends round. The caller's style comes last
 * and wins.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: baseStyles.lightGreyColor,
  },
  reversed: { flexDirection: 'row-reverse', justifyContent: 'space-between' },
  text: {
    flexShrink: 1,
    fontFamily: baseStyles.latoSemiBold,
    fontSize: baseStyles.inputFontSize,
    color: baseStyles.ceramicGrey,
  },
});
