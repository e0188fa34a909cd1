/*
 * Holds what an attachment's row and its viewer share: the file as read from the props, whether
 * the viewer is open, and the toast. `open` either toggles the viewer or starts `download`, which
 * settles the permission on older Androids before `save` fetches the file and tells the outcome.
 */
import { useState } from 'react';
import { KitConstants, TOAST_MODE } from '../../core/constants/kit';
import { showAlert } from '../../platform/alert';
import { isAndroidBelow13 } from '../../platform/device';
import { saveAttachment } from '../../platform/download';
import { refusedPermission } from '../../platform/imagePicker';
import { askPermission } from '../../platform/permissions';
import { useBriefly } from '../base/useBriefly';
import { readAttachment } from './attachment';
import { withEnding } from './fileNames';
import type { PdfListProps } from './PdfList';

export function usePdfList(props: PdfListProps) {
  const { item, pdfUpload, t } = props;
  const [isViewerShown, setIsViewerShown] = useState(false);
  const [toast, showToast] = useBriefly<{ toastMode: string; desc: string }>(KitConstants.TOAST_TIME_OUT);
  const file = readAttachment(props);

  const toggleViewer = () => {
    // In a form this does nothing, which is how `open` leaves an upload closed whatever its type.
    if (!pdfUpload) setIsViewerShown(shown => !shown);
  };

  const save = async () => {
    // Adds the ending only where it is missing: "plan" of type "pdf" becomes "plan.pdf", and
    // "Plan.PDF" stays.
    const name = withEnding(item.fileName, file.type);
    try {
      // The answer decides what is said: "photos" brings an alert, an empty one brings silence,
      // and any other place brings the success toast.
      const place = await saveAttachment(file.document, name, file.isImage);
      if (place === 'photos') return showAlert('Success', 'Image added to Camera Roll');
      if (!place) return;
      showToast({
        toastMode: TOAST_MODE.SUCCESS_TOAST,
        desc: t?.('common.singleDocumentDownloadSuccess') ?? 'Document have been downloaded to your Phone',
      });
    } catch (failure) {
      // A refusal is told apart from a failed download, since trying again wouldn't help; it gets
      // an alert, which stays until it is dismissed.
      if (refusedPermission(failure)) {
        return showAlert(t?.('common.storagePermissionDenied') ?? 'Storage Permission was denied');
      }
      showToast({
        toastMode: TOAST_MODE.ALERT_TOAST,
        desc: t?.('error.documentDownloadFailed') ?? 'The document download has failed. Please try again.',
      });
    }
  };

  const download = async () => {
    if (isAndroidBelow13()) {
      // An error while asking becomes undefined and ends the download without a word; an answer
      // other than "granted" is explained to the user.
      const answer = await askPermission(KitConstants.WRITE_EXTERNAL_STORAGE).catch(() => undefined);
      if (!answer) return;
      if (answer !== 'granted') {
        return showAlert(
          t?.('common.permissionDenied') ?? 'Permission Denied!',
          'You need to give storage permission to download the file',
        );
      }
    }
    await save();
  };

  /** The viewer draws pictures and PDFs; whatever else there is, another app opens once it is on the phone. */
  const open = () => (pdfUpload || file.isImage || file.isPdf ? toggleViewer() : void download());

  return { file, isViewerShown, toast, open, toggleViewer, download };
}
