/*
 * Shows the temperature with its fold-out keypad, and plays the caller that the view needs: it
 * holds the temperature in state and passes it back down, with the setter handed to `tell` beside
 * the name of the callback.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import type { Temperature } from './temperatureEntry';
import { TemperaturePickerView } from './TemperaturePickerView';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // Typed wider than its first value, as the view takes numbers but reports strings.
  const [temperature, setTemperature] = useState<Temperature>(37.6);
  return (
    <TemperaturePickerView
      t={t}
      temperature={temperature}
      handleChange={tell('handleChange', setTemperature)}
      setButtonStatus={tell('setButtonStatus')}
      toggleAction={tell('toggleAction')}
    />
  );
};

export default { name: 'TemperaturePickerView', States } satisfies GalleryEntry;
