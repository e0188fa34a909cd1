/*
 * Lays out a window with a back arrow and title at the top, the caller's content in the middle and
 * one button at the bottom. It keeps no state: the caller decides when the button is off and
 * closes the window on `onBack`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touch } from '../../../kit/base/Touch';
import { Window } from '../../../kit/base/Window';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';

interface TallSheetProps {
  title: string;
  /**
   * Called by the arrow and also by the system's own request to close, such as Android's back
   * button.
   */
  onBack: () => void;
  button: string;
  isButtonDisabled: boolean;
  onButton: () => void;
  /**
   * They stand in a column between head and foot and should fill it, say with `flex: 1`, since
   * nothing else pushes the foot down.
   */
  children: ReactNode;
}

/** A question over nearly the whole screen, with its one answer at the bottom. */
export function TallSheet({ title, onBack, button, isButtonDisabled, onButton, children }: TallSheetProps) {
  // Added to the foot's own 15 to clear the system's bar: an inset of 34 gives 49.
  const { bottom } = useSafeAreaInsets();
  return (
    <Window animationType="none" onRequestClose={onBack} aria-label={title}>
      <View style={[styles.window, { backgroundColor: SharedConfig.Colors.primaryColor }]}>
        <View style={styles.sheet}>
          <View style={styles.head}>
            <Touch label="Back" style={styles.side} onPress={onBack}>
              <Icon set="material" name="arrow-back" size={30} color={baseStyles.darkBlue} />
            </Touch>
            <StyledText h3 role="heading" style={styles.title}>
              {title}
            </StyledText>
            <View style={styles.side} />
          </View>
          {children}
          <View style={[styles.foot, { paddingBottom: bottom + 15 }]}>
            <CommonButton
              type="primary"
              textBold
              name={button}
              disabled={isButtonDisabled}
              handleClick={onButton}
            />
          </View>
        </View>
      </View>
    </Window>
  );
}

/**
 * The empty `side` view is as wide as the arrow's, which keeps the title centred.
 */
const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    height: '93%',
    backgroundColor: baseStylesV2.baseColor.neutral.white,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    overflow: 'hidden',
  },
  head: { flexDirection: 'row', alignItems: 'center', padding: 15 },
  side: { width: 44, minHeight: 44, justifyContent: 'center' },
  title: { flex: 1, textAlign: 'center' },
  foot: { padding: 15, boxShadow: '0 -2px 4px rgba(0, 0, 0, 0.12)' },
});
