import { StyleSheet, View } from 'react-native';
import { Checkbox, type CheckboxProps } from './Checkbox';

export interface CheckboxGridProps<Item> extends Omit<CheckboxProps<Item>, 'isChecked' | 'label' | 'item'> {
  options: readonly { item: Item; label: string }[];
  checked: readonly Item[];
}

/** Check boxes two to a row; one that is left over has its row to itself. */
export const CheckboxGrid = <Item extends string | number>({
  options,
  checked,
  ...props
}: CheckboxGridProps<Item>) => (
  <View style={styles.grid}>
    {options.map(option => (
      <View key={option.item} style={styles.cell}>
        <Checkbox {...props} {...option} isChecked={checked.includes(option.item)} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  cell: { flexGrow: 1, flexBasis: '50%' },
});
