/*
 * Puts its children in a tall sheet under a close button, which only calls `closeModal(false)`:
 * `visible` is fixed, so the parent has to stop rendering the sheet to hide it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sheet } from '../../../kit/base/Sheet';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

export interface ModalHocProps {
  /**
   * Typed to pass false alone, so the setter of a boolean state fits as it is.
   */
  closeModal: (isShown: false) => void;
  children?: ReactNode;
}

/** Shown for as long as it is drawn. The back key leaves it open. */
export const ModalHoc = ({ closeModal, children }: ModalHocProps) => (
  <Sheet visible isTall ownScroll label="Details" backdropColor={baseStylesV2.baseColor.neutral.darkGrey}>
    <View style={styles.content}>
      <Touch label="Close" onPress={() => closeModal(false)} style={styles.close}>
        <Icon set="material" name="cancel" size={40} color={baseStyles.textColor} />
      </Touch>
      {children}
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  content: { flex: 1, paddingTop: 20, paddingHorizontal: 20 },
  close: { alignSelf: 'flex-end' },
});
