/*
 * Shows the section pinned, in edit mode, and in edit mode without files, where the button to add
 * one appears. All three share the same callbacks, whose handlers write to the gallery's log.
 */
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../gallery';
import { SharedConfig } from '../theme';
import { ResourceSection } from './ResourceSection';

/**
 * No signed address is given, so the rows fall back to uRL, and the handlers log
 * class%2F12%2Ffile1.pdf for the first file.
 */
const files = ['Songs of the term', 'Menu for July', 'How we greet each other'].map((title, at) => ({
  ID: at + 1,
  title,
  uRL: `class%2F12%2Ffile${at + 1}.pdf`,
  filename: `file${at + 1}.pdf`,
}));

const States: GalleryEntry['States'] = ({ log }) => {
  const callbacks = {
    t,
    primaryColor: SharedConfig.Colors.primaryColor,
    pdfViewHandler: (...file: unknown[]) => log('pdfViewHandler', file),
    pdfDownloadAction: (...file: unknown[]) => log('pdfDownloadAction', file),
    resourceDeleteAction: (id: unknown) => log('resourceDeleteAction', id),
    resourceEditAction: (id: unknown) => log('resourceEditAction', id),
    addResourceAction: () => log('addResourceAction'),
    sectionActionLists: [{ text: 'Download All', onClickCB: () => log('Download All') }],
  };
  // The total equals the number of rows, so the third is drawn without a line below it.
  const classResources = { totalCount: files.length, data: files };
  return (
    <>
      <ResourceSection {...callbacks} resourceData={{ title: 'For parents', pinned: true, classResources }} />
      <ResourceSection {...callbacks} editMode resourceData={{ title: 'In edit mode', classResources }} />
      <ResourceSection {...callbacks} editMode resourceData={{ title: 'Empty' }} />
    </>
  );
};

export default { name: 'ResourceSection', States } satisfies GalleryEntry;
