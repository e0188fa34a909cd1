/*
 * Draws a check box as one pressable row, with an icon picked by `isChecked` and the label beside
 * it. It keeps no state, so the picture changes only once the owner passes a new `isChecked`.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { StyledTextV2 } from '../StyledText';
import { baseStylesV2 } from '../theme';

export interface CheckboxProps<Item> {
  isChecked?: boolean;
  label?: string;
  /** Leaves the label to screen readers, where what the box is for stands beside it already. */
  isLabelHidden?: boolean;
  /**
   * Handed back to `onChecked` as it came, so one handler can serve many boxes. A box without it
   * reports undefined.
   */
  item?: Item;
  onChecked?: (item: Item) => void;
  /**
   * Colours the icon only while it is ticked.
   */
  iconColor?: string;
  iconSize?: number;
  textStyle?: StyleProp<TextStyle>;
}

/** Shows what it is told: a tap only reports. */
export function Checkbox<Item>({
  isChecked,
  label,
  item,
  onChecked,
  iconSize = 24,
  ...props
}: CheckboxProps<Item>) {
  // The label has the same least height, so a single line is centred against the icon, while a
  // longer text grows downwards and the icon stays at the top.
  const box = { minWidth: iconSize, minHeight: iconSize };
  return (
    <Touch
      role="checkbox"
      aria-checked={!!isChecked}
      label={label}
      style={styles.row}
      onPress={() => onChecked?.(item as Item)}
    >
      <View style={box}>
        <Icon
          set="community"
          name={isChecked ? 'checkbox-marked' : 'checkbox-blank-outline'}
          size={iconSize}
          color={isChecked ? props.iconColor : baseStylesV2.baseColor.neutral.grey}
        />
      </View>
      {!props.isLabelHidden && (
        <View style={[styles.label, { minHeight: iconSize }]}>
          <StyledTextV2 h8 style={props.textStyle}>
            {label}
          </StyledTextV2>
        </View>
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  label: { flex: 1, marginLeft: 2, justifyContent: 'center' },
});
