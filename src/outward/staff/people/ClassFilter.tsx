/*
 * Shows a class name as a field that opens a list of classes to pick from. The filter remembers
 * the picked text itself and reports the pick through onChangeClass; the owner has no prop to set
 * it afterwards. The anchor from useAnchor says whether the list is open and where it lies,
 * already shifted by the offsets.
 */
import { useState, type ReactNode } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { AnchoredMenu, MenuOption, useAnchor } from '../../../kit/base/AnchoredMenu';
import { Touch, type TouchProps } from '../../../kit/base/Touch';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

export interface ClassEntry {
  ID?: number;
  label?: string;
}

/**
 * "style" is left out of the touch props because here it styles the text; the field's box takes
 * inputContainerStyle.
 */
export interface ClassFilterProps<Entry extends ClassEntry> extends Omit<TouchProps, 'style' | 'children'> {
  classList?: Entry[] | null;
  onChangeClass?: (id: Entry['ID'], entry: Entry) => void;
  /** The text before a class is picked; the first class's unless said. */
  defaultValue?: string;
  /**
   * Gives both the option's text and the text kept after a pick, so entries that yield the same
   * text are marked together.
   */
  valueExtractorKey?: (entry: Entry, at: number) => string;
  labelColor?: string;
  fontSize?: number;
  multiline?: boolean;
  style?: StyleProp<TextStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  /** How far from the field the list opens. */
  dropdownOffset?: { top?: number; left?: number };
  pickerStyle?: StyleProp<ViewStyle>;
  /** By how many options the list opens higher, such as 1 to lie over the field. */
  dropdownPosition?: number;
  renderAccessory?: () => ReactNode;
}

/**
 * The height reckoned for one option when dropdownPosition lifts the list.
 */
const OPTION = 44;

/** The class in view, and a list under it to choose another. */
export function ClassFilter<Entry extends ClassEntry>({
  classList,
  onChangeClass,
  defaultValue,
  valueExtractorKey = entry => entry.label ?? '',
  labelColor = baseStyles.darkBlue,
  fontSize = baseStylesV2.fontSize.size16,
  multiline = true,
  style,
  inputContainerStyle,
  dropdownOffset,
  pickerStyle,
  dropdownPosition = 0,
  renderAccessory,
  ...field
}: ClassFilterProps<Entry>) {
  const { width } = useWindowDimensions();
  // Once set, it outranks defaultValue and the first class for as long as the filter is mounted.
  const [picked, setPicked] = useState<string>();
  // The defaults hold only when no offset is given at all: { top: 5 } means left 0, not a quarter
  // of the width.
  const { top = 0, left = 0 } = dropdownOffset ?? { top: 10, left: -width / 4 };

  // For a place at y 300 with top 10 and dropdownPosition 1, the list opens at 300 + 10 - 44 =
  // 266.
  const {
    field: box,
    anchor,
    open,
    close,
  } = useAnchor(place => ({ ...place, x: place.x + left, y: place.y + top - dropdownPosition * OPTION }));
  const text = picked ?? defaultValue ?? classList?.[0]?.label ?? '';

  // The caller's touch props come after role and label and may replace them, but before onPress
  // and style, which stay the filter's own.
  return (
    <>
      <Touch
        ref={box}
        role="combobox"
        aria-expanded={!!anchor}
        label={`Class ${text}`.trim()}
        {...field}
        onPress={open}
        style={[styles.field, inputContainerStyle]}
      >
        <StyledText
          numberOfLines={multiline ? undefined : 1}
          style={[styles.text, { color: labelColor, fontSize }, style]}
        >
          {text}
        </StyledText>
        {renderAccessory?.()}
      </Touch>
      <AnchoredMenu
        anchor={anchor}
        onClose={close}
        onBack={close}
        role="listbox"
        label="Class"
        style={[{ width: width * 0.6 }, pickerStyle]}
      >
        {classList?.map((entry, at) => (
          <MenuOption
            key={entry.ID ?? at}
            text={valueExtractorKey(entry, at)}
            aria-selected={valueExtractorKey(entry, at) === text}
            onPress={() => {
              setPicked(valueExtractorKey(entry, at));
              close();
              onChangeClass?.(entry.ID, entry);
            }}
          />
        ))}
      </AnchoredMenu>
    </>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  text: { flex: 1, textAlign: 'right', fontFamily: baseStyles.latoBold },
});
