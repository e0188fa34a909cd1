/*
 * Draws a column of pressable actions in an AnchoredMenu. The recorded press gives the corner of
 * the pressed control, and the list is set out from there. Visibility belongs to the owner:
 * closing and going back both end in handleClose, and a pressed row runs just its own callback.
 */
import { StyleSheet } from 'react-native';
import { AnchoredMenu } from '../base/AnchoredMenu';
import type { PressPlace } from '../base/pressPlace';
import { Touch } from '../base/Touch';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';

export interface ActionListItem {
  /**
   * Also the key of its row, so no two items of a list may share a text.
   */
  text: string;
  textColor?: string;
  /** The list stays open until its owner hides it, which this may do. */
  onClickCB: () => void;
}

export interface ActionListModalProps {
  visible: boolean;
  handleClose: () => void;
  actionLists?: ActionListItem[];
  /** The press that opened the list: `pressPlace(event)`. Without a place nothing shows. */
  nativeElement?: PressPlace;
  topOffset?: number;
  leftOffset?: number;
  containerWidth?: number;
}

/** A few actions beside the control that was pressed, opening to its left. */
export function ActionListModal({
  visible,
  handleClose,
  actionLists = [],
  nativeElement: { pageX = 0, pageY = 0, locationX = 0, locationY = 0 } = {},
  topOffset = 0,
  leftOffset = 0,
  containerWidth = baseStyles.scaledWidth120,
}: ActionListModalProps) {
  // Page position less the position inside the pressed element gives that element's corner. With
  // pageX 300, locationX 10, leftOffset 20 and a width of 170, left is 140.
  const place = {
    top: pageY - locationY + topOffset,
    left: pageX - locationX + leftOffset - containerWidth,
    width: containerWidth,
  };
  // The defaults of 0 stand for a missing place, so a 0 in either coordinate keeps the list shut
  // even while visible is true.
  const isShown = visible && pageX !== 0 && pageY !== 0;
  return (
    <AnchoredMenu
      anchor={isShown ? { x: place.left, y: place.top, width: place.width, height: 0 } : undefined}
      onClose={handleClose}
      onBack={handleClose}
      style={[styles.list, place]}
    >
      {actionLists.map(({ text, textColor, onClickCB }) => (
        <Touch key={text} role="menuitem" style={styles.action} onPress={() => onClickCB()}>
          <StyledText style={[styles.text, !!textColor && { color: textColor }]}>{text}</StyledText>
        </Touch>
      ))}
    </AnchoredMenu>
  );
}

const styles = StyleSheet.create({
  list: {
    maxHeight: undefined,
    borderRadius: baseStyles.borderRadius5,
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.2)',
  },
  action: { minHeight: 44, paddingHorizontal: 15, justifyContent: 'center' },
  text: { fontFamily: baseStyles.latoRegular, fontSize: 14 },
});
