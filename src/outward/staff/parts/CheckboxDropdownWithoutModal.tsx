/*
 * Puts a ChoiceGrid straight into the page, inside a scrolling frame of limited height, and passes
 * it the choice and the callback untouched.
 */
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { ChoiceGrid, type Choice, type ChoiceGridProps } from './ChoiceGrid';

export interface CheckboxDropdownWithoutModalProps<Option extends Choice> extends ChoiceGridProps<Option> {
  /**
   * Removes the whole list instead of greying it.
   */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One choice among check boxes that stand in the page. */
export const CheckboxDropdownWithoutModal = <Option extends Choice>({
  disabled,
  style,
  ...grid
}: CheckboxDropdownWithoutModalProps<Option>) =>
  disabled ? null : (
    <ScrollView
      nestedScrollEnabled
      tabIndex={-1}
      style={[styles.frame, style]}
      keyboardShouldPersistTaps="handled"
    >
      <ChoiceGrid {...grid} />
    </ScrollView>
  );

/**
 * Without flexGrow 0 the ScrollView would stretch into free space; now a short list keeps its own
 * height and a long one scrolls beyond 200.
 */
const styles = StyleSheet.create({ frame: { maxHeight: 200, flexGrow: 0 } });
