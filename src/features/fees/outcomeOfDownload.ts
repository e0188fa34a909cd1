import { TOAST_MODE } from '../../core/constants/kit';
import { t } from '../../i18n/t';
import type { DownloadResult } from '../../kit/documents/ShareUtils';

/** What to say of documents that were to be saved; there are no results when the phone's owner refused the storage. */
export function outcomeOfDownload(
  results: DownloadResult[],
  texts: 'statementOfAccounts' | 'giro' = 'statementOfAccounts',
): { desc: string; toastMode: string } {
  const failed = (key: string) => ({ desc: t(key), toastMode: TOAST_MODE.ALERT_TOAST });
  if (!results.length) return failed('error.downloadFailedDueToInsufficientPermissions');
  if (results.some(({ success }) => !success)) return failed(`${texts}.documentDownloadHasFailed`);
  const isOne = results.length === 1;
  return {
    desc: t(`${texts}.${isOne ? 'documentIsDownloaded' : 'selectedDocumentsAreDownloaded'}`),
    toastMode: TOAST_MODE.SUCCESS_TOAST,
  };
}
