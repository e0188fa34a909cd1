/*
 * Fills a Window with a coloured header and, under it, a white sheet with rounded top corners that
 * holds the children. It keeps no state: the arrow calls closeModal, and the owner answers by
 * changing isVissible.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touch } from '../../../kit/base/Touch';
import { Window } from '../../../kit/base/Window';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';

export interface CustomModalProps {
  isVissible: boolean;
  /**
   * Also the name of the window for assistive technology, which falls back to 'Details' when this
   * is missing or empty.
   */
  headerText?: string;
  closeModal: () => void;
  children?: ReactNode;
}

/** A sheet under a header of its own. The back key leaves it open. */
export function CustomModal({ isVissible, headerText, closeModal, children }: CustomModalProps) {
  // The top inset pads the header and the bottom one the sheet, so both colours run to the edges
  // of the screen while their contents keep clear of them.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Window visible={isVissible} animationType="none" aria-label={headerText || 'Details'}>
      <View style={[styles.screen, { backgroundColor: SharedConfig.Colors.primaryColor }]}>
        <View style={[styles.head, { paddingTop: top }]}>
          <Touch label="Back" onPress={() => closeModal()} style={styles.side}>
            <Icon set="community" name="arrow-left" size={28} color={baseStyles.bgColor} />
          </Touch>
          <StyledText h4 role="heading" numberOfLines={2} style={styles.title}>
            {headerText}
          </StyledText>
          <View style={styles.side} />
        </View>
        <View style={[styles.sheet, { paddingBottom: bottom }]}>{children}</View>
      </View>
    </Window>
  );
}

/**
 * The widths in the header add up to 100%: 30 for the arrow, 40 for the title, 30 for an empty
 * view. Without that empty view the title would no longer be centred.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  head: { minHeight: '10%', flexDirection: 'row', alignItems: 'center' },
  side: { width: '30%', paddingLeft: 16, alignItems: 'flex-start' },
  title: { width: '40%', textAlign: 'center', fontWeight: '700', color: baseStyles.white },
  sheet: {
    flex: 1,
    paddingTop: 20,
    borderTopLeftRadius: baseStyles.borderRadius15,
    borderTopRightRadius: baseStyles.borderRadius15,
    backgroundColor: baseStyles.white,
  },
});
