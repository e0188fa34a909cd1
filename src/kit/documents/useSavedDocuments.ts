import { KitConstants, TOAST_MODE } from '../../core/constants/kit';
import { t } from '../../i18n/t';
import { offerFiles } from '../../platform/share';
import { useBriefly } from '../base/useBriefly';
import { untilWindowsGone } from '../base/windowTurn';
import type { SignedFileRef } from './fileNames';
import { shareDocuments, type DownloadResult } from './ShareUtils';

export interface Told {
  desc: string;
  toastMode: string;
}

/** What is said when one document is saved, when several are, and when one isn't. */
const texts = {
  common: [
    'common.singleDocumentDownloadSuccess',
    'common.multiDocumentDownloadSuccess',
    'error.documentDownloadFailed',
  ],
  statementOfAccounts: [
    'statementOfAccounts.documentIsDownloaded',
    'statementOfAccounts.selectedDocumentsAreDownloaded',
    'statementOfAccounts.documentDownloadHasFailed',
  ],
  giro: [
    'giro.documentIsDownloaded',
    'giro.selectedDocumentsAreDownloaded',
    'giro.documentDownloadHasFailed',
  ],
};
type Texts = keyof typeof texts;

/** There are no results when the phone's owner refused the storage. */
export function tellOfDownload(results: DownloadResult[], kind: Texts = 'common'): Told {
  const [one, several, failed] = texts[kind];
  const alert = (key: string) => ({ desc: t(key), toastMode: TOAST_MODE.ALERT_TOAST });
  if (!results.length) return alert('error.downloadFailedDueToInsufficientPermissions');
  if (results.some(({ success }) => !success)) return alert(failed);
  return { desc: t(results.length === 1 ? one : several), toastMode: TOAST_MODE.SUCCESS_TOAST };
}

/**
 * Saves documents where the phone's owner finds them. `isOffered`: on an iPhone they were asked what to do with each,
 * and know it better than the app.
 */
export async function saveAndOffer(files: (string | SignedFileRef)[], isNamedAnew?: boolean) {
  const isSigned = typeof files[0] === 'object';
  const results = await shareDocuments(files, false, undefined, isNamedAnew, isSigned);
  const paths = results.flatMap(result => (result.success ? [result.path] : []));
  if (!paths.length) return { results, isOffered: false };
  await untilWindowsGone();
  return { results, isOffered: await offerFiles(paths) };
}

/** Saves documents and answers what to say of it: nothing of what the phone's owner has just seen to. */
export async function saveDocuments(
  files: (string | SignedFileRef)[],
  kind?: Texts,
  isNamedAnew?: boolean,
): Promise<Told | undefined> {
  const { results, isOffered } = await saveAndOffer(files, isNamedAnew);
  return isOffered && results.every(({ success }) => success) ? undefined : tellOfDownload(results, kind);
}

/** Saves documents, and tells for a moment what became of them. */
export function useSavedDocuments(toastTime: number = KitConstants.TOAST_TIME_OUT) {
  const [toast, show] = useBriefly<Told | undefined>(toastTime);
  return {
    toast,
    async save(files: (string | SignedFileRef)[]) {
      const told = await saveDocuments(files);
      if (told) show(told);
      return told;
    },
  };
}
