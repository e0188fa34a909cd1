import { useState } from 'react';
import { SearchInput } from '../../../kit/base/SearchInput';
import { baseStyles } from '../../../kit/theme';
import { SearchPill } from './SearchPill';

/** Keeps what is typed to itself. It stays open for as long as it holds a text. */
export function Search() {
  const [searchTxt, setSearchTxt] = useState('');
  const [toggleTxtInpt, setToggleTxtInpt] = useState(false);
  const searchToggle = () => setToggleTxtInpt(isOpen => !!searchTxt.trim() || !isOpen);

  if (!toggleTxtInpt) return <SearchPill text="Search" onPress={searchToggle} />;
  return (
    <SearchInput
      autoFocus
      magnifier="none"
      value={searchTxt}
      onChangeText={setSearchTxt}
      onBlur={searchToggle}
      style={{ backgroundColor: baseStyles.lightGreyColor }}
      inputStyle={{ textAlign: 'center' }}
    />
  );
}
