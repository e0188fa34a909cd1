/*
 * Shows MultiChildSelect with an owner that does what the component leaves to it: it keeps the
 * choice, narrows the options by the searched text, and adds or removes a child when told.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { MultiChildSelect } from './MultiChildSelect';

const children = ['Ann', 'Ben', 'Cai', 'Dan', 'Eve', 'Fay'].map((name, at) => ({ ID: at + 1, name }));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // Four of six are chosen, one more than stay unfolded, so the button to show more is in view.
  const [chosen, setChosen] = useState(children.slice(0, 4));
  const [searched, setSearched] = useState('');
  // Compares by identity, which works because chosen children and options come from the same
  // array.
  const isOffered = (child: (typeof children)[0]) =>
    !chosen.includes(child) && child.name.toLowerCase().includes(searched.toLowerCase());
  return (
    <MultiChildSelect
      placeholder="Children"
      isMandatory
      placeHolderText="Type a name"
      avatharView
      hasShowMoreOption
      options={children.filter(isOffered)}
      selectedOptions={chosen}
      onSelectionSearch={tell('onSelectionSearch', setSearched)}
      handleSelectChange={tell('handleSelectChange', child => {
        setChosen([...chosen, child]);
        // Otherwise the old search would go on narrowing the options after a pick.
        setSearched('');
      })}
      handleRemoveItemFromSelect={tell('handleRemoveItemFromSelect', child =>
        setChosen(chosen.filter(other => other !== child)),
      )}
    />
  );
};

export default { name: 'MultiChildSelect', States } satisfies GalleryEntry;
