/*
 * Draws a pressable field with a label, a value and an arrow, and shows its children in a menu
 * tied to that field. `useAnchor` links the two: the field carries its ref, and the menu receives
 * the anchor. The choices and what picking one does are left to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Config } from '../../../core/config';
import { AnchoredMenu, useAnchor } from '../../../kit/base/AnchoredMenu';
import { Touch } from '../../../kit/base/Touch';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';

interface Props {
  placeholder: string;
  selectedValue: string;
  error?: boolean;
  /** The field opens something else than choices of its own. */
  noChildrenMode?: boolean;
  onOpen?: () => void;
  children?: ReactNode;
}

/** A field of the leave form: what was chosen, and below it the choices while it is open. */
export function LeaveModalDropdown({
  placeholder,
  selectedValue,
  error,
  noChildrenMode,
  onOpen,
  children,
}: Props) {
  // `anchor` also serves as the open flag: a truthy one is announced as expanded.
  const { field, anchor, open, close } = useAnchor();
  const toggleOptionsView = () => {
    // Runs in both modes and before the menu opens. With `noChildrenMode` it is all a press does,
    // so the caller has to open its own picker here.
    onOpen?.();
    // A press only opens; closing goes through the `onClose` of the menu.
    if (!noChildrenMode) open();
  };
  // An error colours the label and the value, while the underline stays grey.
  const colour = (usual: string) => ({ color: error ? status.error : usual });
  // The spoken label drops an empty value, so it reads as the placeholder alone, without a
  // trailing comma.
  return (
    <>
      <Touch
        ref={field}
        label={[placeholder, selectedValue].filter(Boolean).join(', ')}
        aria-expanded={noChildrenMode ? undefined : !!anchor}
        onPress={toggleOptionsView}
      >
        <StyledText style={[styles.label, colour(neutral.darkGrey)]}>{placeholder}</StyledText>
        <StyledText numberOfLines={1} style={[styles.value, colour(neutral.darkestGrey)]}>
          {selectedValue}
        </StyledText>
        <CachedImage source={`${Config.CDN_URL}/iconDown.png`} resizeMode="contain" style={styles.arrow} />
      </Touch>
      <AnchoredMenu
        anchor={anchor}
        onClose={close}
        role="group"
        label={placeholder}
        sameWidth
        style={styles.options}
      >
        {children}
      </AnchoredMenu>
    </>
  );
}

const { neutral, status } = baseStylesV2.baseColor;

/**
 * The arrow takes up 13 points at the right edge, 11 wide and 2 away from it, and the padding of
 * 20 keeps a long value from running beneath it.
 */
const styles = StyleSheet.create({
  label: baseStylesV2.font.h10,
  value: {
    ...baseStylesV2.font.h7,
    minHeight: 36,
    paddingVertical: 8,
    paddingRight: 20,
    borderBottomWidth: 1,
    borderBottomColor: neutral.grey,
  },
  arrow: { position: 'absolute', right: 2, bottom: 14, width: 11, height: 7 },
  options: { borderWidth: 1, borderColor: neutral.lightGrey, padding: 10 },
});
