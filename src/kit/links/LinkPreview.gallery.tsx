/*
 * Shows two link cards: one keeps the plain link and logs its press, the other also asks its page
 * for a title.
 */
import type { GalleryEntry } from '../gallery';
import { LinkPreview } from './LinkPreview';

const States: GalleryEntry['States'] = ({ log }) => (
  <>
    <LinkPreview
      ignorePreview
      url="https://example.com/news/2024/03/what-we-cooked-together-in-the-garden-kitchen"
      handleURLClickCB={url => log('handleURLClickCB', url)}
    />
    <LinkPreview url="https://example.com" />
  </>
);

export default { name: 'LinkPreview', States } satisfies GalleryEntry;
