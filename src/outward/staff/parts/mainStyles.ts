/*
 * Plain style objects, not made with StyleSheet.create, that take colours and padding from the
 * theme: an underlined input and a shadowed surface.
 */
import type { ViewStyle } from 'react-native';
import { baseStyles } from '../../../kit/theme';

export const inputTextStyles = {
  inputText: {
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
    paddingVertical: baseStyles.defaultPaddingWidth / 2,
  },
};

export const mainStyles = {
  shadowStyle: {
    boxShadow: `0 0 5px ${baseStyles.shadowColor}`,
    backgroundColor: baseStyles.bgColor,
  },
} satisfies Record<string, ViewStyle>;
