/*
 * Draws a round button that either calls its callback or gives way to a menu with one option. The
 * anchor is the only state and decides which of the two is there: while it is set the button is
 * gone, and clearing it closes the menu and brings the button back.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { AnchoredMenu, type Anchor } from '../../../kit/base/AnchoredMenu';
import { pressPlace } from '../../../kit/base/pressPlace';
import { Touch } from '../../../kit/base/Touch';
import { FAB } from '../../../kit/buttons/FAB';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';

export interface AddButtonProps {
  buttonName?: string;
  /** With it there is no option: a press calls it. */
  callback?: () => void;
  createCallback?: () => void;
  testID?: string;
}

/** The round button of a screen, which gives way to its one option. */
export function AddButton({ buttonName, callback, createCallback, testID }: AddButtonProps) {
  const [anchor, setAnchor] = useState<Anchor>();
  const { width } = useWindowDimensions();
  const close = () => setAnchor(undefined);
  const onCreate = () => {
    // The menu is closed first, so that the button is already on its way back when the owner acts,
    // for instance by opening another screen.
    close();
    createCallback?.();
  };
  const { btnSecondaryBgColor, primaryTextColor } = SharedConfig.Colors;
  return (
    <>
      {!anchor && (
        <FAB
          testID={testID}
          addAction={event => {
            // Returns before an anchor is set, so the menu stays shut.
            if (callback) return callback();
            // The press's place on the page less its place within the button gives the button's
            // top edge: 700 - 20 = 680.
            const { pageY = 0, locationY = 0 } = pressPlace(event);
            // The right end lies EDGE from the side: at a width of 400 it runs from 185 to 385.
            setAnchor({ x: width / 2 - EDGE, y: pageY - locationY, width: width / 2, height: 0 });
          }}
        />
      )}
      <AnchoredMenu
        anchor={anchor}
        sameWidth
        label="Add"
        backdropColor={`${baseStylesV2.baseColor.neutral.darkerGrey}CC`}
        onClose={close}
        onBack={close}
        style={[styles.option, { backgroundColor: btnSecondaryBgColor }]}
      >
        <Touch role="menuitem" testID={testID && `${testID}.option`} onPress={onCreate} style={styles.press}>
          <StyledText style={[styles.text, { color: primaryTextColor }]}>
            {buttonName || 'Create message'}
          </StyledText>
        </Touch>
      </AnchoredMenu>
    </>
  );
}

/** As far from the screen's side as the round button. */
const EDGE = 15;

const styles = StyleSheet.create({
  option: { borderRadius: baseStyles.borderRadius30 },
  press: { height: 48, alignItems: 'center', justifyContent: 'center' },
  text: { fontFamily: baseStyles.latoBold, fontWeight: '700', fontSize: baseStyles.bodyFontSize },
});
