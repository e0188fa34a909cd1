/*
 * Turns what the phone's pickers return into `EnquiryFile`s and hands them to `add`. Both choices
 * go through `pick`, which closes the sheet, waits until it is gone and only then opens a picker.
 * The list itself stays with the caller, who passes its length as `chosen`.
 */
import { useState } from 'react';
import { KitConstants } from '../../core/constants/kit';
import { getSupportFileTypePicker } from '../../core/files';
import { checkAppPermission } from '../../core/media/permission';
import { useOnce } from '../../kit/base/useOnce';
import { untilWindowsGone } from '../../kit/base/windowTurn';
import { picked } from '../../kit/upload/picked';
import { isAndroidBelow13 } from '../../platform/device';
import { pickDocuments } from '../../platform/documentPicker';
import { pickImages } from '../../platform/imagePicker';
import { MOST_FILES, pictureName } from './attachments';
import type { EnquiryFile } from './types';

async function fromGallery(chosen: number): Promise<EnquiryFile[]> {
  // With the limit reached `left` is 0 or less, and the picker gets the full MOST_FILES: the total
  // isn't capped here.
  const left = MOST_FILES - chosen;
  const images = await pickImages({
    multiple: true,
    mediaType: 'any',
    maxFiles: left > 0 ? left : MOST_FILES,
  });
  // Without a mime the name is made as for a JPEG, while `type` stays as it came.
  return images.map(({ filename, mime, path, size }) => ({
    name: pictureName(filename, mime || 'image/jpeg'),
    type: mime,
    uri: path,
    size,
  }));
}

async function fromDocuments(): Promise<EnquiryFile[]> {
  const documents = await pickDocuments(getSupportFileTypePicker());
  return documents.map(({ name, mimeType, uri, size }) => ({ name, type: mimeType, uri, size }));
}

/** The sheet that asks where files shall come from, and what comes of it. */
export function usePickedFiles(chosen: number, add: (files: EnquiryFile[]) => void) {
  const [isOpen, setOpen] = useState(false);

  const [pick] = useOnce(async (from: typeof fromGallery) => {
    const run = async () => {
      // The phone's picker opens above no window: an iPhone would keep that one's empty rest on the screen.
      setOpen(false);
      await untilWindowsGone();
      // `from` is called only now, since the call itself opens the picker. An empty answer doesn't
      // reach `add`.
      const files = await picked(from(chosen));
      if (files.length) add(files);
    };
    // `run` also closes the sheet, so below Android 13 that waits until the permission check calls
    // it.
    await (isAndroidBelow13() ? checkAppPermission(KitConstants.READ_EXTERNAL_STORAGE, run, false) : run());
  });

  return {
    isOpen,
    open: () => setOpen(true),
    close: () => setOpen(false),
    pickFromGallery: () => void pick(fromGallery),
    pickDocuments: () => void pick(fromDocuments),
  };
}
