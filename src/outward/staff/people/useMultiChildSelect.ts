/*
 * Keeps the state of a select with a text field: the typed text, whether the options are open,
 * whether the field is visible and whether more options are shown. The handlers it returns change
 * that state and pass the event on to the host's callbacks. The list of chosen items is not held
 * here, so adding and removing are up to the host.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import type { PicturedOption } from '../parts/OptionRow';
import type { MultiChildSelectProps } from './MultiChildSelect';

export function useMultiChildSelect<Option extends PicturedOption>(props: MultiChildSelectProps<Option>) {
  const { options, createNewItem, enableAutoFocus = true } = props;
  const [showOptions, setShowOptions] = useState(false);
  // Holds the text being typed, not an option that was picked.
  const [selectedOption, setSelectedOption] = useState('');
  const [isInputFieldVisible, setInputFieldVisible] = useState(false);
  const [toggleMoreOptions, setToggleMoreOptions] = useState(false);
  const textRef = useRef<TextInput>(null);

  const focus = useEffectEvent(() => {
    if (enableAutoFocus) textRef.current?.focus();
  });
  // Runs on mount and whenever the field appears or goes. As an effect event, `focus` reads the
  // current `enableAutoFocus` without being a dependency, so a change of that prop alone does not
  // move the focus.
  useEffect(() => focus(), [isInputFieldVisible]);

  const clear = () => {
    setSelectedOption('');
    setShowOptions(false);
  };

  return {
    showOptions,
    selectedOption,
    isInputFieldVisible,
    toggleMoreOptions,
    textRef,
    toggleOptionsView: (isOpen = true) => setShowOptions(isOpen),
    toggleMoreOptionsView: () => setToggleMoreOptions(!toggleMoreOptions),
    removeItemFromSelect: (record: Option) => props.handleRemoveItemFromSelect?.(record),

    handleChange(option: Option) {
      props.handleSelectChange?.(option);
      clear();
      Keyboard.dismiss();
    },

    onSearch(text: string) {
      setSelectedOption(text);
      props.onSelectionSearch?.(text);
    },

    onSubmitEditing() {
      clear();
      // `clear` only schedules new state, so `selectedOption` still holds the submitted text here.
      // Without `createTagFlag`, an item is created only if there are no options and the text is
      // not blank.
      if (props.createTagFlag || (!options?.length && selectedOption.trim())) createNewItem?.(selectedOption);
    },

    handleInputFieldVisibility() {
      setInputFieldVisible(!isInputFieldVisible);
      // With the options closed, the typed text survives the change of visibility.
      if (showOptions) clear();
    },
  };
}

export { useMultiChildSelect as MultiChildSelectHandler };
