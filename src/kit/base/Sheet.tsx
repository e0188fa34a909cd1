import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useBottomBar } from './useBottomBar';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStyles, SharedConfig } from '../theme';
import { Backdrop } from './Backdrop';
import { Touch } from './Touch';
import { Window } from './Window';

export interface SheetProps {
  visible: boolean;
  /** The back key, and Escape in a browser; without it they do nothing. */
  onBack?: () => void;
  onTapOutside?: () => void;
  title?: string;
  /** What a screen reader calls it; the title unless said. */
  label?: string;
  /** Shows a back arrow beside the title. */
  onArrow?: () => void;
  /** The whole head leads back, not the arrow alone: for a sheet in which nothing is lost by that. */
  isHeadArrow?: boolean;
  footer?: ReactNode;
  /** Nearly as high as the screen, over the brand's colour, and there at once. */
  isTall?: boolean;
  backdropColor?: string;
  /** Its children bring their own scroll view or list. */
  ownScroll?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A white panel that rises from the bottom, as high as its content and never over the top of the screen. */
export const Sheet = (props: SheetProps) => (
  <Window
    visible={props.visible}
    onRequestClose={props.onBack}
    animationType={props.isTall ? 'none' : 'slide'}
    aria-label={props.label ?? props.title}
  >
    <Panel {...props} />
  </Window>
);

/** Inside the window, where no tab bar stands below. */
function Panel({ title, onArrow, isHeadArrow, footer, isTall, ownScroll, ...props }: SheetProps) {
  const bottom = useBottomBar();
  return (
    <>
      <Backdrop
        color={props.backdropColor ?? (isTall ? SharedConfig.Colors.primaryColor : baseStyles.overlayColor)}
        onPress={props.onTapOutside}
      />
      <View style={styles.area} pointerEvents="box-none">
        <View style={[styles.panel, isTall && styles.tall, !footer && { paddingBottom: bottom }]}>
          {(!!title || onArrow) && (
            <View style={styles.head}>
              <StyledText h3 role="heading" style={onArrow && styles.centred}>
                {title}
              </StyledText>
              {onArrow && (
                <Touch
                  label="Back"
                  onPress={onArrow}
                  style={[StyleSheet.absoluteFill, styles.arrow, !isHeadArrow && styles.alone]}
                >
                  <Icon set="material" name="arrow-back" size={28} color={baseStyles.darkBlue} />
                </Touch>
              )}
            </View>
          )}
          {ownScroll ? (
            props.children
          ) : (
            <ScrollView
              style={!isTall && styles.short}
              contentContainerStyle={[styles.content, props.contentStyle]}
              keyboardShouldPersistTaps="handled"
            >
              {props.children}
            </ScrollView>
          )}
          {footer && (
            <View style={[styles.foot, isTall && styles.raised, { paddingBottom: bottom + 16 }]}>
              {footer}
            </View>
          )}
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'flex-end' },
  panel: {
    maxHeight: '95%',
    overflow: 'hidden',
    backgroundColor: baseStyles.white,
    borderTopLeftRadius: baseStyles.borderRadius15,
    borderTopRightRadius: baseStyles.borderRadius15,
  },
  tall: { height: '95%' },
  head: { minHeight: 56, justifyContent: 'center', paddingHorizontal: 16 },
  arrow: { alignItems: 'flex-start', justifyContent: 'center', paddingHorizontal: 16 },
  alone: { right: undefined, width: 60 },
  centred: { textAlign: 'center', marginHorizontal: 36 },
  short: { flexGrow: 0 },
  content: { padding: 16 },
  foot: { padding: 16 },
  raised: { boxShadow: `0 -2px 6px ${baseStyles.shadowColor}` },
});
