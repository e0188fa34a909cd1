/*
 * Keeps the typed text and the open state of a select whose options the owner narrows. Typing asks
 * for a search after a pause, and picking or finishing clears the text and closes the list.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { usePause } from './usePause';
import type { SearchableSelectProps } from './SearchableSelect';

export function useSearchableSelect<Option extends object>(props: SearchableSelectProps<Option>) {
  const [showOptions, setShowOptions] = useState(false);
  const [selectedOption, setSelectedOption] = useState('');
  const [isInputFieldVisible, setInputFieldVisible] = useState(false);
  const [search, forgetSearch] = usePause(props.onSelectionSearch);

  const clear = () => {
    setSelectedOption('');
    setShowOptions(false);
  };

  return {
    showOptions,
    selectedOption,
    isInputFieldVisible,
    open: () => setShowOptions(true),
    close: () => setShowOptions(false),

    type(text: string) {
      setSelectedOption(text);
      search(text);
    },

    done() {
      clear();
      // `clear` only schedules new state, so `selectedOption` is still the typed text here. It
      // becomes a new item only if no options are left and it isn't blank.
      if (!props.options?.length && selectedOption.trim()) props.createNewItem?.(selectedOption);
    },

    pick(option: Option) {
      // It would narrow the list again that the pick has just freed.
      forgetSearch();
      props.handleSelectChange(option);
      clear();
      Keyboard.dismiss();
    },

    pressRow() {
      setInputFieldVisible(!isInputFieldVisible);
      // Pressing the row while the list is open also drops the typed text.
      if (showOptions) clear();
    },
  };
}

export { useSearchableSelect as SearchableSelectHandler };
