/*
 * Shows a field with at most one chosen item as a chip and a list of options below it. The choice
 * and the options come from the owner, while `useSearchableSelect` supplies the typed text and
 * whether the list and the input show. Picking goes through the hook's `pick`; removing calls the
 * owner directly. The chip changes only once the owner passes a new choice.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { Chip, ChipField, NoOptions } from './ChipField';
import { OptionRow, type PicturedOption } from './OptionRow';
import { Icon } from '../../../kit/Icon';
import { baseStyles } from '../../../kit/theme';
import { useSearchableSelect } from './useSearchableSelect';

export interface SearchableSelectOption extends PicturedOption {
  /**
   * Serves as the row's key, 0 included. Without it the position does, written as `row 0`, so that
   * it cannot meet an `ID` of 0.
   */
  ID?: number | string;
  value?: unknown;
}

export interface SearchableSelectProps<Option> {
  placeholder?: string;
  placeHolderTextStyle?: StyleProp<TextStyle>;
  placeHolderText?: string;
  /** Shown as they are: who is told of the search narrows them. */
  options?: readonly Option[] | null;
  selectedOptions?: Option | null;
  avatharView?: boolean;
  emptyDataText?: string;
  /**
   * With it, an empty list shows no text about missing options.
   */
  createNewItem?: (text: string) => void;
  /** Told what was typed, once typing pauses. */
  onSelectionSearch: (text: string) => void;
  handleSelectChange: (option: Option) => void;
  handleRemoveItemFromSelect: (option: Option) => void;
}

/** One choice out of a list that can be searched. The owner keeps the choice. */
export function SearchableSelect<Option extends SearchableSelectOption>(
  props: SearchableSelectProps<Option>,
) {
  const { selectedOptions: chosen, placeholder, emptyDataText } = props;
  const options = props.options ?? [];
  const state = useSearchableSelect(props);
  // An empty object counts as no choice, like null. With a choice the input is hidden until the
  // hook shows it, and then it takes the focus.
  const hasChoice = !!chosen && Object.keys(chosen).length > 0;
  return (
    <ChipField
      label={placeholder}
      labelStyle={props.placeHolderTextStyle}
      placeholder={props.placeHolderText}
      chips={
        hasChoice && (
          <Chip
            name={chosen.name ?? ''}
            color={baseStyles.darkBlue}
            onRemove={() => props.handleRemoveItemFromSelect(chosen)}
          />
        )
      }
      onPressRow={hasChoice ? state.pressRow : undefined}
      hidesInput={hasChoice && !state.isInputFieldVisible}
      autoFocus={hasChoice}
      accessory={
        <Icon set="material" name={state.showOptions ? 'arrow-drop-up' : 'arrow-drop-down'} size={24} />
      }
      value={state.selectedOption}
      onChangeText={state.type}
      onSubmitEditing={state.done}
      isOpen={state.showOptions}
      onOpen={state.open}
      onClose={state.close}
    >
      {options.map((option, at) => (
        <OptionRow
          key={option.ID === undefined ? `row ${at}` : option.ID}
          option={option}
          hasPhoto={props.avatharView}
          onPress={() => state.pick(option)}
        />
      ))}
      {!options.length && !props.createNewItem && <NoOptions text={emptyDataText} />}
    </ChipField>
  );
}
