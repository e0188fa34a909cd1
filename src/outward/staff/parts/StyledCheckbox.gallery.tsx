/*
 * Shows StyledCheckbox in the gallery with its select-all row. The keys are 1 to 3 and only 2
 * starts ticked, so that row opens in its mixed state.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { StyledCheckbox } from './StyledCheckbox';

const options = ['Bring a hat', 'Bring a bottle', 'Bring a towel'].map((value, at) => ({
  key: at + 1,
  value,
}));

const States: GalleryEntry['States'] = ({ log }) => (
  <StyledCheckbox
    title="For the outing"
    selectAll
    selectAllCaption="All"
    options={options}
    defaultValue={[2]}
    onChange={useCallbacks(log).tell('onChange')}
  />
);

export default { name: 'StyledCheckbox', States } satisfies GalleryEntry;
