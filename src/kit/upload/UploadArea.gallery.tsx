/*
 * Shows the upload area with its file kept in state. Removing the file calls `onChange` with
 * nothing, so `picked` is checked before its fields are logged, and the tile comes back.
 */
import { useState } from 'react';
import type { GalleryEntry } from '../gallery';
import type { AttachedFile } from './attachedFile';
import { UploadArea } from './UploadArea';

const States: GalleryEntry['States'] = ({ log }) => {
  const [file, setFile] = useState<AttachedFile>();
  return (
    <UploadArea
      label="Statement"
      file={file}
      onPick={() => log('onPick')}
      onChange={picked => {
        log('onChange', picked && [picked.fileName, picked.MIMEType, picked.fileSize]);
        setFile(picked);
      }}
    />
  );
};

export default { name: 'UploadArea', States } satisfies GalleryEntry;
