/*
 * Draws rows to tick, and above them, if asked for, one row for the whole group. The ticked keys
 * live in the state of `StyledCheckboxHandler`; a tap there works out the next list, stores it and
 * tells the owner. The owner gets copies, so changing a received array leaves the ticks alone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StyledTextV2 } from '../../StyledText';
import { baseStylesV2 } from '../../theme';
import { TickRow } from './TickRow';
import { useAtStart } from './useAtStart';

export interface StyledCheckboxProps<Key extends string | number> {
  title?: string;
  /**
   * Null or undefined draws no rows.
   */
  options?: readonly { key: Key; value: string }[] | null;
  /** Shows a row that ticks all options or none. */
  selectAll?: boolean;
  selectAllCaption?: string;
  /**
   * Read for the first render only; a later value doesn't change the ticks.
   */
  defaultValue?: readonly Key[] | null;
  /** Told all that is ticked, at first and after each tap. */
  onChange?: (selected: Key[]) => void;
}

/** A group of options to tick; it keeps the ticks. */
export function StyledCheckbox<Key extends string | number>(props: StyledCheckboxProps<Key>) {
  const { selected, changeHandler, isSelected, getSelectedStatusIcon, selectAllHandler } =
    StyledCheckboxHandler(props);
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

/** A hook, in spite of its name. */
export function StyledCheckboxHandler<Key extends string | number>({
  onChange,
  ...props
}: StyledCheckboxProps<Key>) {
  const options = props.options ?? [];
  const [selected, setSelected] = useState<Key[]>([...(props.defaultValue ?? [])]);
  // Both kinds of tap end here, so the state and the owner get the same keys.
  const change = (next: Key[]) => {
    setSelected(next);
    onChange?.([...next]);
  };
  const isSelected = (key: Key) => selected.includes(key);
  return {
    selected,
    isSelected,
    // A new tick goes to the end: with 1 and 3 ticked, a tap on 2 gives [1, 3, 2], the order of
    // ticking and not of the options.
    changeHandler: (key: Key) =>
      change(isSelected(key) ? selected.filter(other => other !== key) : [...selected, key]),
    // Of three options, none ticked gives false, one gives 'mixed' and three give true. The first
    // test keeps a group without options unticked, where 0 >= 0 would hold.
    getSelectedStatusIcon: (): boolean | 'mixed' =>
      selected.length > 0 && (selected.length >= options.length || 'mixed'),
    // A mixed group is filled first: with 1 of 3 ticked, 1 < 3 ticks all, in the options' order.
    // The next tap clears them.
    selectAllHandler: () => change(selected.length < options.length ? options.map(({ key }) => key) : []),
  };
}

const styles = StyleSheet.create({
  title: { color: baseStylesV2.baseColor.neutral.darkGrey },
  indented: { marginLeft: 15 },
});
