/*
 * Shows a `MultiSelect` that starts with one item chosen and three still on offer.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { MultiSelect } from './MultiSelect';

/**
 * Sand goes in as chosen and stands outside `options`; removing its chip adds it there.
 */
const [sand, water, paint, blocks] = ['Sand', 'Water', 'Paint', 'Blocks'].map(name => ({ name }));

const States: GalleryEntry['States'] = ({ log }) => (
  <MultiSelect
    placeholder="Play"
    options={[water, paint, blocks]}
    selectedItems={[sand]}
    handleChange={useCallbacks(log).tell('handleChange')}
  />
);

export default { name: 'MultiSelect', States } satisfies GalleryEntry;
