import { useState, type ReactNode, type RefObject } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  type Role,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { baseStyles } from '../theme';
import { Backdrop } from './Backdrop';
import { fitOnScreen } from './fitOnScreen';
import { Window } from './Window';

export interface Anchor {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Where a view is on the screen right now. */
export const measure = (ref: RefObject<View | null>) =>
  new Promise<Anchor>(resolve =>
    ref.current?.measureInWindow((x, y, width, height) => resolve({ x, y, width, height })),
  );

export interface AnchoredMenuProps {
  /** The menu is open while there is one. */
  anchor?: Anchor;
  /** A tap outside. */
  onClose: () => void;
  /** The back key, and Escape in a browser; without it they do nothing. */
  onBack?: () => void;
  /** What a screen reader calls it. */
  label?: string;
  /** As wide as what it hangs on; else as its content. */
  sameWidth?: boolean;
  role?: 'menu' | 'listbox' | 'group';
  /** Dims the screen behind it. */
  backdropColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A list right under a field or button. It moves up where it would run off the screen. */
export function AnchoredMenu({
  anchor,
  onClose,
  onBack,
  label = 'Options',
  role = 'menu',
  sameWidth,
  backdropColor,
  style,
  children,
}: AnchoredMenuProps) {
  const screen = useWindowDimensions();
  const [size, setSize] = useState<{ width: number; height: number }>();

  return (
    <Window
      visible={!!anchor}
      onRequestClose={onBack}
      animationType={backdropColor ? 'fade' : 'none'}
      aria-label={label}
    >
      <Backdrop color={backdropColor} onPress={onClose} />
      {anchor && (
        <View
          role={role as Role}
          aria-label={label}
          onLayout={event => setSize(event.nativeEvent.layout)}
          style={[
            styles.menu,
            sameWidth && { width: anchor.width },
            fitOnScreen(anchor, size ?? anchor, screen),
            !size && styles.unmeasured,
            style,
          ]}
        >
          <ScrollView keyboardShouldPersistTaps="always">{children}</ScrollView>
        </View>
      )}
    </Window>
  );
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    maxHeight: 200,
    maxWidth: '100%',
    backgroundColor: baseStyles.white,
    borderRadius: baseStyles.borderRadius6,
    boxShadow: '0 5px 5px rgba(0, 0, 0, 0.15)',
  },
  // At the left edge it can be as wide as it likes.
  unmeasured: { opacity: 0, left: 0 },
});
