/*
 * Shows the completion field with five fruits to choose from. The chosen option is kept here and
 * goes back in twice: its name as the text of the closed field, and the option itself to mark its
 * line in the list.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { AutoCompletion, type AutoCompletionOption } from './AutoCompletion';

const options = ['Apple', 'Banana', 'Mango', 'Orange', 'Papaya'].map((name, id) => ({
  id,
  name,
  value: name.toLowerCase(),
}));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  const [chosen, setChosen] = useState<AutoCompletionOption>();
  return (
    <AutoCompletion
      label="Fruit"
      placeholder="Choose one"
      options={options}
      selectedValue={chosen?.name}
      selectedItem={chosen}
      handleChange={tell('handleChange', setChosen)}
      onFocusOrBlur={tell('onFocusOrBlur')}
    />
  );
};

export default { name: 'AutoCompletion', States } satisfies GalleryEntry;
