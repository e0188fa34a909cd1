/*
 * Draws the keypad open from the start, each callback made by `tell` under its own name. As
 * `goBack` is passed, the Cancel key is drawn too.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { TemperaturePicker } from './TemperaturePicker';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  return (
    <TemperaturePicker
      showKeyboard
      handleTemperature={tell('handleTemperature')}
      setTemperatureMarked={tell('setTemperatureMarked')}
      goBack={tell('goBack')}
    />
  );
};

export default { name: 'TemperaturePicker', States } satisfies GalleryEntry;
