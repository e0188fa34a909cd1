/*
 * Shows two pickers over one shared date, so a day picked in either changes both. The second draws
 * nothing and is opened by the button through its handle.
 */
import { useRef, useState } from 'react';
import { CommonButton } from '../../kit/buttons/CommonButton';
import type { GalleryEntry } from '../../kit/gallery';
import { useCallbacks } from '../galleryTools';
import { RNDatePicker } from './RNDatePicker';

const States: GalleryEntry['States'] = ({ log }) => {
  const [date, setDate] = useState('05-03-2024');
  // Null until the picker has mounted, hence the optional call in the button.
  const hidden = useRef<{ onPressDate: () => void }>(null);
  const picker = {
    date,
    format: 'DD-MM-YYYY',
    minDate: '01-03-2024',
    onDateChange: useCallbacks(log).tell('onDateChange', setDate),
  };
  return (
    <>
      <RNDatePicker {...picker} />
      <CommonButton type="secondary" name="Another way" handleClick={() => hidden.current?.onPressDate()} />
      <RNDatePicker {...picker} ref={hidden} showIcon={false} hideText />
    </>
  );
};

export default { name: 'RNDatePicker', States } satisfies GalleryEntry;
