/*
 * Lets the user pick several named options, shown as chips in a field with a searchable list under
 * it. The owner holds the options and the choice, while useMultiChildSelect holds what passes on
 * screen: the typed text, whether the list is open, whether the input shows and whether the chips
 * are unfolded. ChipField draws the field and reports typing, Enter, opening and closing, which go
 * to that hook.
 */
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Chip, ChipField, NoOptions } from '../parts/ChipField';
import { OptionRow, type PicturedOption } from '../parts/OptionRow';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { useMultiChildSelect } from './useMultiChildSelect';

export interface MultiChildSelectProps<Option extends PicturedOption> {
  placeholder?: string;
  isMandatory?: boolean;
  placeHolderTextStyle?: StyleProp<TextStyle>;
  /** In the empty field, until something is chosen. */
  placeHolderText?: string;
  /** Shown as they are: who is told of the search narrows them. */
  options?: readonly Option[] | null;
  selectedOptions?: readonly Option[] | null;
  avatharView?: boolean;
  /**
   * Has an effect only when t is given too; without t the empty list gets no text.
   */
  emptyDataText?: string;
  /** Told the text at Enter, when there are no options for it. */
  createNewItem?: (text: string) => void;
  /** Enter hands over any text, an empty one too. */
  createTagFlag?: boolean;
  /**
   * True unless said; false hides the input for good, and pressing the row then does nothing.
   */
  hasInputTextOption?: boolean;
  disableInputFieldClick?: boolean;
  /** Folds all chips but the first three. */
  hasShowMoreOption?: boolean;
  enableAutoFocus?: boolean;
  onSelectionSearch?: (text: string) => void;
  handleSelectChange?: (option: Option) => void;
  handleRemoveItemFromSelect?: (record: Option) => void;
  t?: Translate;
  translation?: Translate;
}

/**
 * How many chips stay in view while folded.
 */
const FOLDED = 3;

/** Several children, or anything with a name, out of a list that can be searched. The owner keeps the choice. */
export function MultiChildSelect<Option extends PicturedOption>(props: MultiChildSelectProps<Option>) {
  const { hasInputTextOption = true, t } = props;
  const options = props.options ?? [];
  const selectedOptions = props.selectedOptions ?? [];
  // The ref is split off because it goes to ChipField; the rest is read as state.
  const { textRef, ...state } = useMultiChildSelect(props);
  const hasChoice = selectedOptions.length > 0;
  // Takes more than three: with exactly three chosen there is nothing to fold and no button.
  const isFoldable = !!props.hasShowMoreOption && selectedOptions.length > FOLDED;
  // With five chosen, folded shows three chips and "+2 more", and unfolded shows five chips and
  // "Show less".
  const isFolded = isFoldable && !state.toggleMoreOptions;

  // Once something is chosen the input hides until the hook says it is visible, and a press on the
  // row asks for that. Rows are drawn from a copy without its description, but a press passes on
  // the option itself. The "no options" text stays away when createNewItem is given, as Enter can
  // then make use of the text.
  return (
    <ChipField
      ref={textRef}
      wraps
      label={props.placeholder}
      labelStyle={[hasChoice && styles.quiet, props.placeHolderTextStyle]}
      isMandatory={props.isMandatory}
      placeholder={hasChoice ? '' : props.placeHolderText}
      chips={
        <>
          {(isFolded ? selectedOptions.slice(0, FOLDED) : selectedOptions).map((record, at) => (
            <Chip key={at} name={record.name ?? ''} onRemove={() => state.removeItemFromSelect(record)} />
          ))}
          {isFoldable && (
            <ShowMore
              hidden={isFolded ? selectedOptions.length - FOLDED : 0}
              translation={props.translation}
              onPress={state.toggleMoreOptionsView}
            />
          )}
        </>
      }
      onPressRow={
        hasChoice && hasInputTextOption && !props.disableInputFieldClick
          ? state.handleInputFieldVisibility
          : undefined
      }
      hidesInput={!hasInputTextOption || (hasChoice && !state.isInputFieldVisible)}
      value={state.selectedOption}
      onChangeText={state.onSearch}
      onSubmitEditing={state.onSubmitEditing}
      isOpen={state.showOptions}
      onOpen={() => state.toggleOptionsView()}
      onClose={() => state.toggleOptionsView(false)}
    >
      {options.map((option, at) => (
        <OptionRow
          key={at}
          option={{ ...option, description: undefined }}
          hasPhoto={props.avatharView}
          onPress={() => state.handleChange(option)}
        />
      ))}
      {!options.length && !props.createNewItem && (
        <NoOptions text={t && (props.emptyDataText ?? t('common.noDataFound'))} />
      )}
    </ChipField>
  );
}

interface ShowMoreProps {
  /** How many chips are folded away; none: it folds them. */
  hidden: number;
  /**
   * May be left out; the button then falls back to English.
   */
  translation?: Translate;
  onPress: () => void;
}

function ShowMore({ hidden, translation, onPress }: ShowMoreProps) {
  // Serves twice: as the default handed to the translator and as the text when there is no
  // translator. Seven chosen with three in view gives "+4 more".
  const more = `+${hidden} more`;
  // Zero counts as false here, which is how the unfolded state gets "Show less".
  const text = hidden
    ? (translation?.('common.showMore', { count: hidden, defaultValue: more }) ?? more)
    : (translation?.('common.showLess', { defaultValue: 'Show less' }) ?? 'Show less');
  return (
    <Touch onPress={onPress} style={styles.more}>
      <StyledText style={[styles.moreText, { color: SharedConfig.Colors.primaryTextColor }]}>
        {text}
      </StyledText>
    </Touch>
  );
}

/**
 * "quiet" recolours the label once there is a choice; placeHolderTextStyle comes after it and can
 * override it.
 */
const styles = StyleSheet.create({
  quiet: { color: baseStyles.titleSecondaryColor },
  more: { paddingVertical: 6, paddingHorizontal: 10 },
  moreText: { fontFamily: baseStyles.latoBold, fontSize: baseStyles.bodyFontSize },
});
