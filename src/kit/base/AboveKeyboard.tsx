import { createContext, useState } from 'react';
import { StyleSheet, View, type LayoutRectangle, type ViewProps } from 'react-native';
import { useKeyboardTop } from '../../platform/keyboard';

/** Whether this part of the page is kept clear of the keyboard already. */
export const IsAboveKeyboard = createContext(false);

/**
 * As high as the phone's window, and ends where the on-screen keyboard begins: phones draw it over the app. Every page
 * and every `Window` stands in one, so that a form needs nothing of its own. What lies `absolute` in it doesn't move.
 */
export function AboveKeyboard({ style, ...props }: ViewProps) {
  const keyboardTop = useKeyboardTop();
  const [{ y, height }, setLayout] = useState<Pick<LayoutRectangle, 'y' | 'height'>>({ y: 0, height: 0 });
  const covered = keyboardTop ? Math.max(0, y + height - keyboardTop) : 0;
  return (
    <IsAboveKeyboard value>
      <View
        {...props}
        style={[styles.page, style, covered > 0 && { paddingBottom: covered }]}
        onLayout={event => setLayout(event.nativeEvent.layout)}
      />
    </IsAboveKeyboard>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
