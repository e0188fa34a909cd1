/*
 * Switches between a pill that only looks like a search field and the real input. `useSearchBar`
 * gets all the props and returns the text and whether the input has the focus. Pressing the pill
 * goes to its `onInputClick`, typing to its `handleChangeText`.
 */
import { StyleSheet } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { SearchInput } from '../../../kit/base/SearchInput';
import { baseStyles } from '../../../kit/theme';
import { useSearchBar } from './useSearchBar';
import { SearchPill } from './SearchPill';

export interface SearchBarProps {
  t?: Translate;
  /** Looks open even while it is closed. */
  showSearchField?: boolean;
  handleChangeTextCallback?: (text: string) => void;
  /** Reports once typing pauses, not each change. */
  isUsingDebounce?: boolean;
  onInputBlurCallback?: () => void;
  /** With it, a press opens the host's own search screen. */
  navigation?: { navigate: (route: string, params?: object) => void };
  searchParam?: { searchRoute: string };
}

export function SearchBar(props: SearchBarProps) {
  const bar = useSearchBar(props);
  const label = props.t?.('common.search') ?? 'Search';

  // With `showSearchField` the input is drawn at once, but it takes the focus by itself only if
  // the hook says so.
  if (!bar.isInputFocused && !props.showSearchField)
    return (
      <SearchPill
        text={label}
        magnifier="end"
        magnifierColor={baseStyles.textColorBlack}
        onPress={bar.onInputClick}
        style={[styles.bar, styles.white]}
      />
    );
  return (
    <SearchInput
      autoFocus={bar.isInputFocused}
      magnifier="end"
      placeholder={label}
      value={bar.value}
      onChangeText={bar.handleChangeText}
      onBlur={() => {
        // A field that still holds text does not report the blur; spaces count as text.
        if (!bar.value) bar.onInputBlur();
      }}
      style={styles.bar}
    />
  );
}

const styles = StyleSheet.create({
  bar: { width: '85%' },
  white: { backgroundColor: baseStyles.white },
});
