import { eachOf } from '../../core/async';
import { maySaveFiles } from '../../core/media/permission';
import { withoutSignature } from '../../core/media/presigned';
import { saveDocument } from '../../platform/download';
import { planDownload, type SignedFileRef } from './fileNames';

export type { SignedFileRef } from './fileNames';

export type DownloadResult = { success: true; path: string } | { success: false; message: string };

const AT_ONCE = 4;
const underWay = new Map<string, Promise<string>>();

/** A second press while a document is on its way waits for it, and leaves no copy. */
function saveOnce(address: string, fileName: string): Promise<string> {
  const file = withoutSignature(address);
  const running = underWay.get(file);
  if (running) return running;
  const saving = saveDocument(address, fileName).finally(() => underWay.delete(file));
  underWay.set(file, saving);
  return saving;
}

/**
 * Saves documents on the phone, a few at a time; answers what became of each, and nothing at all when the phone's owner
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

  const results = await eachOf(files, AT_ONCE, async (file): Promise<DownloadResult> => {
    try {
      const { address, fileName } = planDownload(file, useGeneratedName && !signedItems);
      return { success: true, path: await saveOnce(address, fileName) };
    } catch (error) {
      return { success: false, message: (error as Error)?.message ?? String(error) };
    }
  });

  if (setLoading) await setLoading(false);
  return results;
}
