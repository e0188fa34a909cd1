import { useContext, type Ref } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { IsAboveKeyboard } from '../base/AboveKeyboard';
import { tapAway } from '../base/tapAway';

export interface CustomKeyboardProps extends Omit<ScrollViewProps, 'scrollViewRef'> {
  isScrollView?: boolean;
  behavior?: 'padding' | 'height';
  keyboardVerticalOffset?: number;
  keyboardStyle?: StyleProp<ViewStyle>;
  scrollViewRef?: Ref<ScrollView>;
  scrollViewtestID?: string;
}

/** Keeps its content clear of the on-screen keyboard, where the page or window around it doesn't do so already. */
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
  const isClear = useContext(IsAboveKeyboard);
  const avoiding = (
    <KeyboardAvoidingView
      enabled={!isClear}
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
