/*
 * Shows ClassFilter with four classes and logs the one picked.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { ClassFilter } from './ClassFilter';

/**
 * IDs count from 1, so "Kindergarten 2" is 4.
 */
const classList = ['Nursery 1', 'Nursery 2', 'Kindergarten 1', 'Kindergarten 2'].map((label, at) => ({
  ID: at + 1,
  label,
}));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  return <ClassFilter classList={classList} onChangeClass={tell('onChangeClass')} />;
};

export default { name: 'ClassFilter', States } satisfies GalleryEntry;
