import { StyleSheet, View } from 'react-native';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { SharedConfig } from '../../../kit/theme';

export interface Choice {
  id?: number | string;
  name?: string;
}

/** What a check box hands over, and takes back as the choice. */
export interface CheckboxChoice<Option extends Choice = Choice> {
  item: Option;
}

export interface ChoiceGridProps<Option extends Choice> {
  options?: readonly Option[] | null;
  selectedOption?: CheckboxChoice<Option> | '' | null;
  handleChange?: (choice: CheckboxChoice<Option>) => void;
  iconSize?: number;
  iconColor?: string;
}

/** One choice, as check boxes two to a row. An option without an id leaves its place empty. */
export const ChoiceGrid = <Option extends Choice>({
  options,
  selectedOption,
  handleChange,
  iconSize = 23,
  iconColor = SharedConfig.Colors.primaryColor,
}: ChoiceGridProps<Option>) => (
  <View style={styles.grid}>
    {options?.map((option, at) => (
      <View key={option.id || `empty ${at}`} style={styles.cell}>
        {!!option.id && (
          <Checkbox
            item={{ item: option }}
            label={option.name}
            isChecked={!!selectedOption && selectedOption.item?.id === option.id}
            onChecked={handleChange}
            iconSize={iconSize}
            iconColor={iconColor}
          />
        )}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', padding: 10 },
});
