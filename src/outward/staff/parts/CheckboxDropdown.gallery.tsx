/*
 * Shows the dropdown of absence reasons, once in use and once disabled. The choice is kept here
 * and passed back to the first only. Both share one handler, so a change reported by either would
 * show in the first.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { CheckboxDropdown } from './CheckboxDropdown';
import type { CheckboxChoice } from './ChoiceGrid';
import { absentReasons } from '../samples';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  const [choice, setChoice] = useState<CheckboxChoice>();
  const handleChange = tell('handleChange', setChoice);
  return (
    <>
      <CheckboxDropdown
        placeholder="Absent Reason"
        options={absentReasons}
        selectedOption={choice}
        handleChange={handleChange}
      />
      <CheckboxDropdown placeholder="Disabled" disabled options={absentReasons} handleChange={handleChange} />
    </>
  );
};

export default { name: 'CheckboxDropdown', States } satisfies GalleryEntry;
