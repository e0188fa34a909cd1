import type { ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type ModalProps,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { baseStyles } from '../theme';
import { Backdrop } from './Backdrop';
import { Window } from './Window';

export interface DialogCardProps extends ViewProps {
  buttons: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
}

/** However long its content is and however small the phone, its buttons are in reach. */
export const DialogCard = ({ buttons, contentStyle, children, style, ...props }: DialogCardProps) => (
  <View {...props} style={[styles.card, style]}>
    <ScrollView
      contentContainerStyle={contentStyle}
      // A tap that no control takes puts the keyboard away.
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
    <View style={styles.buttons}>{buttons}</View>
  </View>
);

interface DialogProps extends DialogCardProps {
  visible?: boolean;
  /** What a screen reader calls it. */
  label: string;
  /** The back key, and Escape in a browser; without it they do nothing. */
  onBack?: () => void;
  onTapOutside?: () => void;
  backdropColor?: string;
  animationType?: ModalProps['animationType'];
}

/** A card in the middle of the screen, over the dimmed page. */
export const Dialog = ({
  visible,
  label,
  onBack,
  onTapOutside,
  backdropColor = 'rgba(0,0,0,0.4)',
  animationType,
  ...card
}: DialogProps) => (
  <Window
    visible={visible}
    onRequestClose={onBack}
    aria-label={label}
    {...(animationType && { animationType })}
  >
    <View style={dialogArea}>
      <Backdrop color={backdropColor} onPress={onTapOutside} />
      <DialogCard {...card} />
    </View>
  </Window>
);

/** Clear of the status bar and of the phone's own bar at the bottom. */
export const dialogArea: ViewStyle = {
  flex: 1,
  alignItems: 'center',
  justifyContent: 'center',
  paddingVertical: 40,
  paddingHorizontal: 20,
};

const styles = StyleSheet.create({
  card: {
    width: '100%',
    maxHeight: '100%',
    padding: 25,
    borderRadius: 8,
    backgroundColor: baseStyles.white,
  },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 30,
    marginTop: 10,
  },
});
