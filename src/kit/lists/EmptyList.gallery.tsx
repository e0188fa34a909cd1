/*
 * Shows the three states of an empty list one under another; the text is drawn only for the known
 * one.
 */
import type { GalleryEntry } from '../gallery';
import { EmptyList } from './EmptyList';

const States: GalleryEntry['States'] = ({ log }) =>
  (['loading', 'failed', 'known'] as const).map(state => (
    <EmptyList key={state} state={state} onRetry={() => log('onRetry')}>
      No records for this month.
    </EmptyList>
  ));

export default { name: 'EmptyList', States } satisfies GalleryEntry;
