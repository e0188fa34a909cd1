/*
 * Shows CommonClassFilter with an owner that keeps its state, and a ToggleSwitch under it. Each
 * callback is logged and, for the filter, also updates that state.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { StyledText } from '../../../kit/StyledText';
import { CommonClassFilter } from './CommonClassFilter';
import { ToggleSwitch } from '../parts/ToggleSwitch';

const options = ['Sunflower', 'Tulip', 'Orchid', 'Hibiscus', 'Frangipani'].map(label => ({ label }));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // Starts open so that the options are in view from the start.
  const [isOpen, setIsOpen] = useState(true);
  // Has to equal an option's label, or none would be marked.
  const [chosen, setChosen] = useState('Tulip');
  // The left item's 50% and filterWidth 50 together fill the bar.
  return (
    <>
      <CommonClassFilter
        filterWidth={50}
        renderLeftItem={<StyledText style={{ width: '50%' }}>Today</StyledText>}
        options={options}
        filterName={chosen}
        filterActive={isOpen}
        handleToggleFilter={tell('handleToggleFilter', () => setIsOpen(!isOpen))}
        handleChangeFilter={tell('handleChangeFilter', option => setChosen(option.label))}
      />
      <ToggleSwitch
        primaryText="Present"
        secondaryText="Absent"
        adornment="(3)"
        handleToggle={tell('handleToggle')}
      />
    </>
  );
};

export default { name: 'CommonClassFilter', States } satisfies GalleryEntry;
