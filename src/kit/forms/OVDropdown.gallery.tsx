/*
 * A gallery entry with three dropdowns over the same options: one with a caption, one disabled,
 * and one after a spacer that takes up free height. The first and the last share one choice.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { OVDropdown } from './OVDropdown';

/**
 * Made once, outside the component: the dropdown marks the chosen option by identity, and objects
 * rebuilt at each render would no longer match the one in state.
 */
const options = ['Father', 'Mother', 'Grandfather', 'Grandmother', 'Uncle', 'Aunt', 'Helper', 'Other'].map(
  (name, ID) => ({ ID, name }),
);

const States: GalleryEntry['States'] = ({ log }) => {
  const [chosen, setChosen] = useState<(typeof options)[number]>();
  const handleChange = (option: (typeof options)[number]) => {
    log('handleChange', option);
    setChosen(option);
  };
  return (
    <>
      <OVDropdown placeholder="Relation" {...{ options, handleChange }} selectedOption={chosen} />
      <OVDropdown placeholder="Disabled" placeHolderasText disabled {...{ options, handleChange }} />
      <View style={{ flexGrow: 1 }} />
      <OVDropdown
        placeholder="Near the edge"
        placeHolderasText
        dropDownNewStyle
        selectedOption={chosen}
        {...{ options, handleChange }}
      />
    </>
  );
};

export default { name: 'OVDropdown', States } satisfies GalleryEntry;
