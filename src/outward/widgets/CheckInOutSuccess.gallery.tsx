/*
 * Shows the same message in both layouts, first as the tall card and then as the compact row.
 */
import type { GalleryEntry } from '../../kit/gallery';
import { CheckInOutSuccess } from './CheckInOutSuccess';

const data = { message: 'Ann has been checked in.' };

const States: GalleryEntry['States'] = () => (
  <>
    <CheckInOutSuccess data={data} />
    <CheckInOutSuccess data={data} type="secondary" />
  </>
);

export default { name: 'CheckInOutSuccess', States } satisfies GalleryEntry;
