/*
 * Offers one function to save a picture and one to save a document, and a toast that the caller
 * has to render. Both functions boil their outcome down to a boolean for `tell`, which starts the
 * toast's time.
 */
import { KitConstants, TOAST_MODE } from '../../core/constants/kit';
import { saveImageToDevice } from '../../core/media/download';
import { maySaveFiles } from '../../core/media/permission';
import type { Translate } from '../../i18n/t';
import { useBriefly } from '../../kit/base/useBriefly';
import { saveDocuments } from '../../kit/documents/useSavedDocuments';
import { ToastMessage } from '../../kit/notices/ToastMessage';

/** Saves files on the phone. `toast` says so once a file is there, for a moment; a failure it passes over. */
export function useDownloads(t: Translate, bottomOffset?: number) {
  const [isSaved, showSaved] = useBriefly<true>(KitConstants.TOAST_TIME_OUT);
  const tell = (saved?: boolean) => {
    if (saved) showSaved(true);
  };
  return {
    // Permission comes first: when it is refused, nothing is downloaded and no toast appears.
    savePicture: async (address: string) =>
      tell((await maySaveFiles()) && (await saveImageToDevice(address, false))),
    // Saves a list of one. A missing result counts as not saved.
    saveDocument: async (address: string) =>
      tell((await saveDocuments([address]))?.toastMode === TOAST_MODE.SUCCESS_TOAST),
    toast: isSaved && (
      <ToastMessage
        toastMode={TOAST_MODE.SUCCESS_TOAST}
        desc={t('common.singleDocumentDownloadSuccess')}
        bottomOffset={bottomOffset}
      />
    ),
  };
}
