/*
 * Shows the search row twice. The first is controlled from here: searchToggle opens it,
 * changeToggle closes it, and the typed text is kept and passed back. The second has the dashboard
 * look outside a modal and stays closed, as its toggle is not kept.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { AutoCompletionSearch } from './AutoCompletionSearch';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  const [isOpen, setIsOpen] = useState(false);
  const [text, setText] = useState('');
  return (
    <>
      <AutoCompletionSearch
        toggleTxtInpt={isOpen}
        showCancel={isOpen}
        searchTxt={text}
        searchPlaceHolder="Search a child"
        handleSearch={tell('handleSearch', setText)}
        searchToggle={tell('searchToggle', () => setIsOpen(true))}
        changeToggle={tell('changeToggle', () => setIsOpen(false))}
      />
      <AutoCompletionSearch isStaffDashboard modalProp={null} searchToggle={tell('searchToggle')} />
    </>
  );
};

export default { name: 'AutoCompletionSearch', States } satisfies GalleryEntry;
