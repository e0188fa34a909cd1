import { useRef, useState, type ReactNode } from 'react';
import {
  Platform,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  type Role,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';
import { Backdrop } from './Backdrop';
import { fitOnScreen } from './fitOnScreen';
import { Touch, type TouchProps } from './Touch';
import { Window } from './Window';

export interface Anchor {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * What a control and the menu that hangs on it share: `field` is the control's ref. It is measured at each opening, since
 * the page may have scrolled; `shift` moves the menu from there.
 */
export function useAnchor(shift = (place: Anchor) => place) {
  const field = useRef<View>(null);
  const [anchor, setAnchor] = useState<Anchor>();
  return {
    field,
    anchor,
    open: () =>
      field.current?.measureInWindow((x, y, width, height) => setAnchor(shift({ x, y, width, height }))),
    close: () => setAnchor(undefined),
  };
}

export interface AnchoredMenuProps {
  /** The menu is open while there is one. */
  anchor?: Anchor;
  /** A tap outside. */
  onClose: () => void;
  /** A phone's back key; without it that does nothing. */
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
      // In a browser no other key than Escape leads out of it.
      onRequestClose={onBack ?? (Platform.OS === 'web' ? onClose : undefined)}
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

interface MenuOptionProps extends TouchProps {
  text?: string;
  textStyle?: StyleProp<TextStyle>;
}

/** One line of a menu. */
export const MenuOption = ({ text, textStyle, style, role = 'option', ...props }: MenuOptionProps) => (
  <Touch {...props} role={role} style={[styles.option, style]}>
    <StyledText style={[styles.optionText, textStyle]}>{text}</StyledText>
  </Touch>
);

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    maxHeight: 200,
    maxWidth: '100%',
    backgroundColor: baseStyles.white,
    borderRadius: baseStyles.borderRadius6,
    boxShadow: '0 5px 5px rgba(0, 0, 0, 0.15)',
  },
  option: { minHeight: 44, padding: 10, justifyContent: 'center' },
  optionText: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStylesV2.fontSize.size14,
    color: baseStylesV2.baseColor.neutral.darkestGrey,
  },
  // At the left edge it can be as wide as it likes.
  unmeasured: { opacity: 0, left: 0 },
});
