/*
 * Four rows in the states a maintainer should see. The first reads "1.50 KB"; the second has a
 * `size` of 0, so its `fileSize` counts and reads "1.00 MB". The third is typed by its address,
 * which ends in "txt", and gets no mark though its name says PDF. The last belongs to a form: it
 * can be removed, not opened.
 */
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../gallery';
import { PdfList } from './PdfList';

const States: GalleryEntry['States'] = ({ log }) => (
  <>
    <PdfList
      viewPdf
      t={t}
      item={{ fileName: 'Sports-day-plans-24.pdf', size: 1536 }}
      url="broadcasts/7/Sports-day-plans-24.pdf"
    />
    <PdfList
      viewPdf
      item={{ fileName: 'boat.png', size: 0, fileSize: 1048576 }}
      url="broadcasts/7/boat.png"
    />
    <PdfList viewPdf item={{ fileName: 'gone.pdf', size: 900 }} url="broadcasts/7/gone.pdf.txt" />
    <PdfList
      pdfUpload
      createMode
      item={{ fileName: 'birth certificate.pdf', fileSize: 204800, MIMEType: 'application/pdf', pdfId: 7 }}
      url="file:///certificate"
      removePdf={id => log('removePdf', id)}
    />
  </>
);

export default { name: 'PdfList', States } satisfies GalleryEntry;
