/*
 * Holds the text and the open or closed state of a search bar, and reports typing at once or, with
 * `isUsingDebounce`, after a pause.
 */
import { useState } from 'react';
import { usePause } from './usePause';
import type { SearchBarProps } from './SearchBar';

export function useSearchBar(props: SearchBarProps) {
  const { handleChangeTextCallback, isUsingDebounce, navigation, searchParam } = props;
  const [value, setValue] = useState('');
  // Without `navigation` the bar starts open for typing.
  const [isInputFocused, setIsInputFocused] = useState(!navigation);
  const [reportLater] = usePause((text: string) => handleChangeTextCallback?.(text));

  const handleChangeText = (text: string) => {
    setValue(text);
    if (isUsingDebounce) reportLater(text);
    else handleChangeTextCallback?.(text);
  };

  const onInputBlur = () => {
    setIsInputFocused(false);
    props.onInputBlurCallback?.();
  };

  const onInputClick = () => {
    // With a route to go to, a press leaves for it; otherwise it toggles the input, which stays
    // open while it holds more than spaces.
    if (navigation && searchParam) navigation.navigate(searchParam.searchRoute, { searchParam });
    else setIsInputFocused(isOpen => !!value.trim() || !isOpen);
  };

  return { value, isInputFocused, handleChangeText, onInputBlur, onInputClick };
}

export { useSearchBar as SearchBarHandler };
