/*
 * Tries out CustomPicker together with PdfList: a button opens the picker, the picked files are
 * listed below it, and each can be removed again. The open flag and the list live here, because
 * the picker only reports through its callbacks.
 */
import { useState } from 'react';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { CustomPicker, type PickedFile } from './CustomPicker';
import { PdfList } from './PdfList';

const States: GalleryEntry['States'] = ({ log }) => {
  const [isOpen, setIsOpen] = useState(false);
  const [files, setFiles] = useState<PickedFile[]>([]);
  return (
    <>
      <CommonButton type="secondary" name="Attach" handleClick={() => setIsOpen(true)} />
      {files.map(file => (
        <PdfList
          key={file.pdfId}
          item={file}
          removePdf={id => setFiles(files.filter(other => other.pdfId !== id))}
        />
      ))}
      <CustomPicker
        visible={isOpen}
        restrictVideo
        handlePickerModal={picked => {
          // Cancelling passes no files, so the logged length is then undefined.
          log('handlePickerModal', picked?.length);
          // The picker's visible prop follows this flag, so the sheet would come back if it
          // weren't cleared here.
          setIsOpen(false);
        }}
        selectedFileLists={picked => {
          log(
            'selectedFileLists',
            picked.map(file => [file.fileName, file.mimeType]),
          );
          // Adds to the list, so files from an earlier round stay.
          setFiles([...files, ...picked]);
        }}
      />
    </>
  );
};

export default { name: 'CustomPicker', States } satisfies GalleryEntry;
