/*
 * Draws a titled group of tick rows, with an optional row above them that ticks all or none.
 * useStyledCheckbox holds the ticked keys and answers for every row whether it is ticked, while
 * this component only draws and passes taps on. The caller hears of the selection through
 * `onChange`, once after mounting and then from the hook at each tap.
 */
import { StyleSheet, View } from 'react-native';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { TickRow } from './TickRow';
import { useAtStart } from './useAtStart';
import { useStyledCheckbox } from './useStyledCheckbox';

export interface StyledCheckboxProps<Key extends string | number> {
  title?: string;
  /**
   * Null or undefined draws no option rows. Keys must be unique, as they serve both as React keys
   * and as the ticked values.
   */
  options?: readonly { key: Key; value: string }[] | null;
  /** Shows a row that ticks all options or none. */
  selectAll?: boolean;
  selectAllCaption?: string;
  /**
   * Read on the first render only; a later value doesn't change the ticks.
   */
  defaultValue?: readonly Key[] | null;
  /** Told all that is ticked, at first and after each tap. */
  onChange?: (selected: Key[]) => void;
}

/** A group of options to tick; it keeps the ticks. */
export function StyledCheckbox<Key extends string | number>(props: StyledCheckboxProps<Key>) {
  const { selected, changeHandler, isSelected, getSelectedStatusIcon, selectAllHandler } =
    useStyledCheckbox(props);
  // Reports the starting ticks, `[2]` for a default of `[2]`, as a copy, so a caller that changes
  // its array can't alter the state.
  useAtStart(() => props.onChange?.([...selected]));
  return (
    <View>
      {!!props.title && (
        <StyledTextV2 h5 style={styles.title}>
          {props.title}
        </StyledTextV2>
      )}
      {props.selectAll && (
        <TickRow
          text={props.selectAllCaption}
          isTicked={getSelectedStatusIcon()}
          onPress={selectAllHandler}
        />
      )}
      <View style={props.selectAll && styles.indented}>
        {props.options?.map(({ key, value }) => (
          <TickRow key={key} text={value} isTicked={isSelected(key)} onPress={() => changeHandler(key)} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { color: baseStylesV2.baseColor.neutral.darkGrey },
  indented: { marginLeft: 15 },
});
