/*
 * Logs each search, which shows the pause between the last key and `onSearch`.
 */
import type { GalleryEntry } from '../gallery';
import { SearchField } from './SearchField';

const States: GalleryEntry['States'] = ({ log }) => (
  <SearchField placeholder="Search a child" onSearch={text => log('onSearch', text)} />
);

export default { name: 'SearchField', States } satisfies GalleryEntry;
