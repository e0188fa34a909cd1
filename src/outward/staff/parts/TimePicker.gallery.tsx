/*
 * Shows TimePicker in the gallery without a starting date or time, so it opens unscheduled, with
 * today and now as its texts.
 */
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { TimePicker } from './TimePicker';

const States: GalleryEntry['States'] = ({ log }) => (
  <TimePicker t={t} saveScheduleAndExpiry={useCallbacks(log).tell('saveScheduleAndExpiry')} />
);

export default { name: 'TimePicker', States } satisfies GalleryEntry;
