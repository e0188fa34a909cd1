/*
 * Shows a reading given as a number, one given as a string and one that is missing, at times
 * before noon, after noon and just after midnight.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { TimeTemperatureInfo } from './TimeTemperatureInfo';

const States = () => (
  <View style={{ flexDirection: 'row' }}>
    <TimeTemperatureInfo item={{ time: '2024-03-01 08:05:00', temperature: 37.5 }} />
    <TimeTemperatureInfo item={{ time: '2024-03-01 15:05:00', temperature: '37.6' }} />
    <TimeTemperatureInfo item={{ time: '2024-03-01 00:30:00' }} />
  </View>
);

export default { name: 'TimeTemperatureInfo', States } satisfies GalleryEntry;
