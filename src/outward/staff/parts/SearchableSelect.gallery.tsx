/*
 * Plays the owner of a `SearchableSelect` by keeping the choice and the search text in state and
 * handing the narrowed options back in, while a second select stands without options but with
 * `createNewItem`.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { getChildName } from '../../Utils';
import { children } from '../samples';
import { SearchableSelect, type SearchableSelectOption } from './SearchableSelect';

/**
 * The name is worked out once here, as both the rows and the search below read it.
 */
const options = children.map(child => ({
  ...child,
  name: getChildName(child),
  description: child.childClassAt.class.label,
}));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // Undefined stands for no choice, which removing the chip brings back.
  const [chosen, setChosen] = useState<SearchableSelectOption>();
  // Lowered like the names before they are compared, so capitals make no difference.
  const [searched, setSearched] = useState('');
  return (
    <>
      <SearchableSelect
        placeholder="Child"
        placeHolderText="Type a name"
        avatharView
        options={options.filter(({ name }) => name.toLowerCase().includes(searched.toLowerCase()))}
        selectedOptions={chosen}
        onSelectionSearch={tell('onSelectionSearch', setSearched)}
        handleSelectChange={tell('handleSelectChange', setChosen)}
        handleRemoveItemFromSelect={tell('handleRemoveItemFromSelect', () => setChosen(undefined))}
      />
      <SearchableSelect
        placeholder="New item"
        createNewItem={tell('createNewItem')}
        onSelectionSearch={tell('onSelectionSearch')}
        handleSelectChange={tell('handleSelectChange')}
        handleRemoveItemFromSelect={tell('handleRemoveItemFromSelect')}
      />
    </>
  );
};

export default { name: 'SearchableSelect', States } satisfies GalleryEntry;
