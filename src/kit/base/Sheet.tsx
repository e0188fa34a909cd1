import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';
import { Backdrop } from './Backdrop';
import { Touch } from './Touch';
import { Window } from './Window';

export interface SheetProps {
  visible: boolean;
  /** The back key, and Escape in a browser; without it they do nothing. */
  onBack?: () => void;
  onTapOutside?: () => void;
  title?: string;
  /** Shows a back arrow beside the title. */
  onArrow?: () => void;
  footer?: ReactNode;
  /** Its children bring their own scroll view or list. */
  ownScroll?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A white panel that rises from the bottom, as high as its content and never over the top of the screen. */
export function Sheet({
  visible,
  onBack,
  onTapOutside,
  title,
  onArrow,
  footer,
  ownScroll,
  ...props
}: SheetProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Window visible={visible} onRequestClose={onBack} animationType="slide" aria-label={title}>
      <Backdrop color={baseStyles.overlayColor} onPress={onTapOutside} />
      <KeyboardAvoidingView behavior="padding" style={styles.area} pointerEvents="box-none">
        <View style={[styles.panel, { paddingBottom: bottom + 16 }, props.style]}>
          {(!!title || onArrow) && (
            <View style={styles.head}>
              {onArrow && (
                <Touch label="Back" onPress={onArrow}>
                  <Icon set="material" name="arrow-back" size={24} color={baseStyles.darkBlue} />
                </Touch>
              )}
              <StyledText h3 role="heading" style={styles.title}>
                {title}
              </StyledText>
            </View>
          )}
          {ownScroll ? (
            props.children
          ) : (
            <ScrollView style={styles.content} keyboardShouldPersistTaps="handled">
              {props.children}
            </ScrollView>
          )}
          {footer}
        </View>
      </KeyboardAvoidingView>
    </Window>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'flex-end' },
  panel: {
    maxHeight: '92%',
    padding: 16,
    gap: 12,
    backgroundColor: baseStyles.white,
    borderTopLeftRadius: baseStyles.borderRadius15,
    borderTopRightRadius: baseStyles.borderRadius15,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 32 },
  title: { flex: 1 },
  content: { flexGrow: 0 },
});
