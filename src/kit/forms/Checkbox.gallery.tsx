/*
 * A gallery entry that shows two single check boxes, a grid of five and an error label. The single
 * boxes and the grid share one list of ticked items and one handler, so a tap on either kind is
 * logged and then toggles its item in that list.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../gallery';
import { SharedConfig } from '../theme';
import { Checkbox } from './Checkbox';
import { CheckboxGrid } from './CheckboxGrid';
import { FormErrorMessageLabel } from './FormErrorMessageLabel';

const States: GalleryEntry['States'] = ({ log }) => {
  const [ticked, setTicked] = useState(['terms']);
  const onChecked = (item: string) => {
    log('onChecked', item);
    // Takes the item out if the list has it, else appends it: from ['terms'], a tap on "Eggs"
    // gives ['terms', 'Eggs'] and a second tap gives ['terms'] again.
    setTicked(ticked.includes(item) ? ticked.filter(other => other !== item) : [...ticked, item]);
  };
  return (
    <>
      {[
        ['terms', 'I agree to the terms and conditions'],
        ['photos', 'My child may be in photos that the centre shares with other parents of the same class'],
      ].map(([item, label]) => (
        <Checkbox
          key={item}
          item={item}
          label={label}
          isChecked={ticked.includes(item)}
          iconColor={SharedConfig.Colors.primaryColor}
          onChecked={onChecked}
        />
      ))}
      <CheckboxGrid
        options={['Eggs', 'Milk', 'Nuts and everything made with them', 'Fish', 'Others'].map(label => ({
          item: label,
          label,
        }))}
        checked={ticked}
        iconColor={SharedConfig.Colors.primaryColor}
        onChecked={onChecked}
      />
      <FormErrorMessageLabel errorMessage="Please agree to the terms" />
    </>
  );
};

export default { name: 'Checkbox', States } satisfies GalleryEntry;
