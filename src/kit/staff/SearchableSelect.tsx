/*
 * Draws a field that holds a chip for the choice and, when open, a list of options. What is typed
 * and whether the list is open come from `SearchableSelectHandler`, which is given all the props.
 * The choice comes in from the owner and goes back through callbacks, so a chip changes only when
 * the owner passes another choice.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Touch } from '../base/Touch';
import { Chip, ChipField, NoOptions } from '../forms/ChipField';
import { Icon } from '../Icon';
import { AvatarNavigator } from '../pictures/AvatarNavigator';
import { photoOf, type Pictured } from '../pictures/photoOf';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';
import { SearchableSelectHandler } from './SearchableSelectHandler';

export interface SearchableSelectOption extends Pictured {
  /**
   * Keys the option's row. Without it the row's position does, so after a search React matches
   * such rows by place and not by option.
   */
  ID?: number | string;
  name?: string;
  /**
   * Null or empty leaves out the second line.
   */
  description?: string | null;
  value?: unknown;
}

export interface SearchableSelectProps<Option> {
  placeholder?: string;
  placeHolderTextStyle?: StyleProp<TextStyle>;
  placeHolderText?: string;
  /** Shown as they are: who is told of the search narrows them. */
  options?: readonly Option[];
  /**
   * Null, undefined and an object without keys all mean that nothing is chosen.
   */
  selectedOptions?: Option | null;
  avatharView?: boolean;
  /**
   * Shown only when there are no options and `createNewItem` is not given.
   */
  emptyDataText?: string;
  /**
   * Its mere presence hides the text for an empty list.
   */
  createNewItem?: (text: string) => void;
  /** Told what was typed, once typing pauses. */
  onSelectionSearch: (text: string) => void;
  handleSelectChange: (option: Option) => void;
  /**
   * Gets the present choice when its chip is removed; the chip stays until the owner clears
   * `selectedOptions`.
   */
  handleRemoveItemFromSelect: (option: Option) => void;
}

/** One choice out of a list that can be searched. The owner keeps the choice. */
export function SearchableSelect<Option extends SearchableSelectOption>(
  props: SearchableSelectProps<Option>,
) {
  const { options = [], selectedOptions: chosen, placeholder, emptyDataText } = props;
  // `onSelectionSearch` and `handleSelectChange` are not called in this component: they reach the
  // handler with the props.
  const state = SearchableSelectHandler(props);
  // An owner may hold `{}` for no choice. It is truthy but has 0 keys, so this is false: no chip
  // is drawn and the input is not hidden. `{ name: '' }` has 1 key and counts as a choice, with an
  // empty chip.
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
        <Touch key={option.ID ?? at} style={styles.option} onPress={() => state.pick(option)}>
          {props.avatharView && (
            <AvatarNavigator
              useFirstLetter
              image_url={photoOf(option)}
              avathar_text={option.name}
              customWidth={36}
              customHeight={36}
              customFontSize={18}
            />
          )}
          <View style={styles.texts}>
            <StyledText h4 numberOfLines={1}>
              {option.name}
            </StyledText>
            {!!option.description && (
              <StyledText caption numberOfLines={1}>
                {option.description}
              </StyledText>
            )}
          </View>
        </Touch>
      ))}
      {!options.length && !props.createNewItem && <NoOptions text={emptyDataText} />}
    </ChipField>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    padding: 8,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
  },
  texts: { flex: 1 },
});
