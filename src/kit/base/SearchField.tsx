/*
 * Keeps the typed text and hands it to `onSearch` once typing pauses: each change of the text
 * drops the running timer and starts another.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SearchInput, type SearchInputProps } from './SearchInput';

export interface SearchFieldProps {
  onSearch: (text: string) => void;
  placeholder?: string;
  initialText?: string;
  /** How long typing must pause before it searches, in milliseconds. */
  pause?: number;
  /** Opens the keyboard with the screen. */
  autoFocus?: boolean;
  magnifier?: SearchInputProps['magnifier'];
  style?: StyleProp<ViewStyle>;
}

export function SearchField({ onSearch, initialText = '', pause = 500, ...props }: SearchFieldProps) {
  const [text, setText] = useState(initialText);
  const searched = useRef(initialText);
  const search = useEffectEvent(() => {
    // Nothing is searched at mount, nor when a text is changed and put back within the pause.
    if (searched.current === text) return;
    searched.current = text;
    onSearch(text);
  });

  useEffect(() => {
    // An emptied field doesn't wait for the pause.
    const timer = setTimeout(search, text ? pause : 0);
    return () => clearTimeout(timer);
  }, [text, pause]);

  return <SearchInput {...props} value={text} onChangeText={setText} />;
}
