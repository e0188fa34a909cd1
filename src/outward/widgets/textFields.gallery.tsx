/*
 * Shows the filled and the outlined text field in the gallery, each with just a label.
 */
import type { GalleryEntry } from '../../kit/gallery';
import { FilledTextField, OutlinedTextField } from './textFields';

const States = () => (
  <>
    <FilledTextField label="Filled" />
    <OutlinedTextField label="Outlined" />
  </>
);

export default { name: 'TextFields', States } satisfies GalleryEntry;
