/*
 * Shows the three search parts one below the other: the header, a bar that is given a search
 * route, and `Search`, which needs no props.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../kit/gallery';
import { navigatorFor, useCallbacks } from '../../galleryTools';
import { SharedConfig } from '../../../kit/theme';
import { Search } from './Search';
import { SearchBar } from './SearchBar';
import { SearchHeader } from './SearchHeader';

const States: GalleryEntry['States'] = ({ log }) => {
  const callbacks = useCallbacks(log);
  // The header and the bar share one navigator, made from the same callbacks.
  const navigation = navigatorFor(callbacks);
  return (
    <>
      <SearchHeader
        isUsingDebounce
        handleChangeTextCallback={callbacks.tell('handleChangeTextCallback')}
        navigation={navigation}
      />
      <View style={{ padding: 12, gap: 12, backgroundColor: SharedConfig.Colors.primaryColor }}>
        <SearchBar navigation={navigation} searchParam={{ searchRoute: 'ChildSearch' }} />
      </View>
      <Search />
    </>
  );
};

export default { name: 'SearchHeader', States } satisfies GalleryEntry;
