import { underOwnName } from '../../core/files';
import { maySaveFiles } from '../../core/media/permission';
import { saveDocument } from '../../platform/download';
import { planDownload, type SignedFileRef } from './fileNames';

export type { SignedFileRef } from './fileNames';

export type DownloadResult = { success: true; path: string } | { success: false; message: string };

/**
 * Saves documents on the phone, all at once; answers what became of each, and nothing at all when the phone's owner
 * refuses the storage. It says nothing on the screen.
 */
export async function shareDocuments(
  files: (string | SignedFileRef)[] = [],
  setLoading: ((isLoading: boolean) => unknown) | false = false,
  _extension?: string,
  useGeneratedName = false,
  signedItems = false,
): Promise<DownloadResult[]> {
  if (!(await maySaveFiles(false))) return [];
  if (setLoading) setLoading(true);

  const results = await Promise.all(
    files.map(async (file): Promise<DownloadResult> => {
      try {
        const { address, fileName } = planDownload(file, useGeneratedName && !signedItems);
        const path = await underOwnName(fileName, name => saveDocument(address, name));
        return { success: true, path };
      } catch (error) {
        return { success: false, message: (error as Error)?.message ?? String(error) };
      }
    }),
  );

  if (setLoading) await setLoading(false);
  return results;
}
