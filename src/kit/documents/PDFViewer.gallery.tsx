/*
 * Shows PDFViewer with one document at a time, and a button that moves on to the next.
 */
import { useState } from 'react';
import { Config } from '../../core/config';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { PDFViewer } from './PDFViewer';

/**
 * The middle name stands for a document that can't be found.
 */
const documents = ['statement.pdf', 'no-such-document', 'handbook, 3 pages.pdf'];

const States: GalleryEntry['States'] = () => {
  // An index into the list. The remainder wraps it: after 2 comes 3 % 3, which is 0 again.
  const [shown, setShown] = useState(0);
  return (
    <>
      <CommonButton
        type="secondary"
        name="Another document"
        handleClick={() => setShown((shown + 1) % documents.length)}
      />
      <PDFViewer documentURI={`${Config.CLOUD_FRONT_URL}/${documents[shown]}`} />
    </>
  );
};

export default { name: 'PDFViewer', States } satisfies GalleryEntry;
