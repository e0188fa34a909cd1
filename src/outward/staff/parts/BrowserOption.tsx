/*
 * Draws a small menu with two entries at a place given by its owner. It keeps no state and does
 * not close itself after a press, so the owner's handlers must also stop drawing it.
 */
import { StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface BrowserOptionProps {
  openInBrowser: () => void;
  copyToClipboard: () => void;
  /** Down from the top of what it stands in. */
  posX: number;
  /** In from its right side. */
  posY: number;
}

/**
 * With posX 50 and posY 10, the box hangs 50 below the top and 10 in from the right.
 */
export const BrowserOption = ({ openInBrowser, copyToClipboard, posX, posY }: BrowserOptionProps) => (
  <View role="menu" style={[styles.box, { top: posX, right: posY }]}>
    <Touch role="menuitem" onPress={openInBrowser} style={styles.entry}>
      <StyledText style={styles.text}>Open in Browser</StyledText>
    </Touch>
    <Touch role="menuitem" onPress={copyToClipboard} style={styles.entry}>
      <StyledText style={styles.text}>Copy Link</StyledText>
    </Touch>
  </View>
);

/**
 * The minimum sizes are shares of the parent, so the box grows with it.
 */
const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    zIndex: 1,
    minWidth: '35%',
    minHeight: '8%',
    justifyContent: 'space-evenly',
    borderRadius: baseStyles.borderRadius5,
    backgroundColor: baseStyles.white,
    boxShadow: '0 0 5px rgba(0, 0, 0, 0.6)',
  },
  entry: { minHeight: 44, paddingHorizontal: 10, alignItems: 'center', justifyContent: 'center' },
  text: { fontFamily: baseStyles.latoRegular, fontSize: baseStyles.bodyFontSize },
});
