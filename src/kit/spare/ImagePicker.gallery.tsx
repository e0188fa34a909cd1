/*
 * Hands the picker's own component to the gallery as its states.
 */
import type { GalleryEntry } from '../gallery';
import { ImagePicker } from './ImagePicker';

export default { name: 'ImagePicker', States: ImagePicker } satisfies GalleryEntry;
