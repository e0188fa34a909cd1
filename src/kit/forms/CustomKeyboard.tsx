/*
 * Wraps form content in a KeyboardAvoidingView, with or without a ScrollView inside. Where the
 * context `IsAboveKeyboard` is true the avoiding is switched off, so that room isn't made twice.
 * With a ScrollView, `useFirstMessage` supplies its ref and the set in which error labels register
 * through `FormMessages`; without one, a refusal scrolls nothing here.
 */
import { useContext, useImperativeHandle, type Ref } from 'react';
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
import { FormMessages, useFirstMessage } from './useFirstMessage';

export interface CustomKeyboardProps extends Omit<ScrollViewProps, 'scrollViewRef'> {
  isScrollView?: boolean;
  behavior?: 'padding' | 'height';
  keyboardVerticalOffset?: number;
  keyboardStyle?: StyleProp<ViewStyle>;
  scrollViewRef?: Ref<ScrollView>;
  scrollViewtestID?: string;
  /** From `useRefusals`: with each, the first message of what scrolls comes into view. */
  refusals?: number;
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
  refusals,
  ...scrollProps
}: CustomKeyboardProps) {
  const isClear = useContext(IsAboveKeyboard);
  const { scroller, messages } = useFirstMessage(refusals);
  // The hook needs the ScrollView's ref for itself, so the owner's ref is filled from it. Without
  // `isScrollView` it holds null.
  useImperativeHandle(scrollViewRef, () => scroller.current!);
  const avoiding = (
    <KeyboardAvoidingView
      enabled={!isClear}
      behavior={behavior}
      keyboardVerticalOffset={keyboardVerticalOffset}
      style={keyboardStyle}
    >
      {isScrollView ? (
        <ScrollView
          ref={scroller}
          testID={scrollViewtestID}
          keyboardShouldPersistTaps="handled"
          {...scrollProps}
        >
          <FormMessages value={messages}>{children}</FormMessages>
        </ScrollView>
      ) : (
        children
      )}
    </KeyboardAvoidingView>
  );
  // With "handled", a ScrollView itself closes the keyboard at a tap that no child takes; other
  // content gets the props of `tapAway` instead.
  return isScrollView ? avoiding : <View {...tapAway}>{avoiding}</View>;
}
