/*
 * Draws a ring, its dot and a label as one touch target with the role of a radio button. It keeps
 * no state: the owner passes `isChecked` and changes it when `onChecked` is called.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { StyledTextV2 } from '../StyledText';
import { baseStylesV2 } from '../theme';
import { Touch } from './Touch';

const { darkGrey, navy } = baseStylesV2.baseColor.neutral;

export interface RadioButtonProps {
  label?: string;
  isChecked?: boolean;
  onChecked?: () => void;
  disabled?: boolean;
  /**
   * Colours ring, dot and label alike; `disabled` alone changes none of these colours.
   */
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

export function RadioButton({
  label = '',
  isChecked,
  onChecked,
  disabled,
  iconColor,
  ...props
}: RadioButtonProps) {
  // The row's own layout comes after `style` and wins over it, while `labelStyle` comes last and
  // wins over the label's.
  return (
    <Touch
      role="radio"
      aria-checked={!!isChecked}
      label={label}
      disabled={disabled}
      onPress={onChecked}
      style={[props.style, styles.row]}
    >
      <View style={[styles.ring, { borderColor: iconColor ?? darkGrey }]}>
        {isChecked && <View style={[styles.dot, { backgroundColor: iconColor ?? navy }]} />}
      </View>
      <StyledTextV2 h7 style={[styles.label, { color: iconColor ?? darkGrey }, props.labelStyle]}>
        {label}
      </StyledTextV2>
    </Touch>
  );
}

/**
 * Inside its border the ring is 16 wide, which leaves 3 on each side of the dot.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  ring: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  label: { flexShrink: 1 },
});
