import { KitConstants, TOAST_MODE } from '../../../core/constants/kit';
import { t } from '../../../i18n/t';
import { useBriefly } from '../../../kit/base/useBriefly';
import type { ToastMessageProps } from '../../../kit/notices/ToastMessage';
import { shareDocuments, type DownloadResult, type SignedFileRef } from '../../../kit/documents/ShareUtils';

type Toast = Pick<ToastMessageProps, 'desc' | 'toastMode'>;

/** What to say of documents that were to be saved: one result each, and none at all after a refusal. */
export function downloadToast(results: DownloadResult[]): Toast {
  const alert = (key: string) => ({ desc: t(key), toastMode: TOAST_MODE.ALERT_TOAST });
  if (!results.length) return alert('error.downloadFailedDueToInsufficientPermissions');
  if (results.some(({ success }) => !success)) return alert('error.documentDownloadFailed');
  const key = results.length === 1 ? 'singleDocumentDownloadSuccess' : 'multiDocumentDownloadSuccess';
  return { desc: t(`common.${key}`), toastMode: TOAST_MODE.SUCCESS_TOAST };
}

/** Saves documents on the phone, and tells for a moment what became of them. */
export function useDocumentToast() {
  const [toast, show] = useBriefly<Toast>(KitConstants.TOAST_TIME_OUT);
  return {
    toast,
    async download(files: (string | SignedFileRef)[]) {
      const isSigned = typeof files[0] !== 'string';
      show(downloadToast(await shareDocuments(files, false, undefined, false, isSigned)));
    },
  };
}
