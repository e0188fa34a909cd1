import type { Ref } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { tapAway } from '../base/tapAway';

export interface CustomKeyboardProps extends Omit<ScrollViewProps, 'scrollViewRef'> {
  isScrollView?: boolean;
  behavior?: 'padding' | 'height';
  keyboardVerticalOffset?: number;
  keyboardStyle?: StyleProp<ViewStyle>;
  scrollViewRef?: Ref<ScrollView>;
  scrollViewtestID?: string;
}

/** Keeps its content clear of the on-screen keyboard. */
export function CustomKeyboard({
  children,
  isScrollView,
  behavior = 'padding',
  keyboardVerticalOffset = 0,
  keyboardStyle,
  scrollViewRef,
  scrollViewtestID = '',
  ...scrollProps
}: CustomKeyboardProps) {
  const avoiding = (
    <KeyboardAvoidingView
      behavior={behavior}
      keyboardVerticalOffset={keyboardVerticalOffset}
      style={keyboardStyle}
    >
      {isScrollView ? (
        <ScrollView
          ref={scrollViewRef}
          testID={scrollViewtestID}
          keyboardShouldPersistTaps="handled"
          {...scrollProps}
        >
          {children}
        </ScrollView>
      ) : (
        children
      )}
    </KeyboardAvoidingView>
  );
  return isScrollView ? avoiding : <View {...tapAway}>{avoiding}</View>;
}
