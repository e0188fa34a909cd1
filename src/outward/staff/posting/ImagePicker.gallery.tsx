/*
 * Gallery sample of the photo picker, with each change of its list reported to the gallery's log.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { ImagePicker } from './ImagePicker';

const States: GalleryEntry['States'] = ({ log }) => (
  <ImagePicker handleChange={useCallbacks(log).tell('handleChange')} />
);

export default { name: 'ImagePicker', States } satisfies GalleryEntry;
