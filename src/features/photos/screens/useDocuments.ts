import type { SignedFileRef } from '../../../kit/documents/fileNames';
import { useSavedDocuments } from '../../../kit/documents/useSavedDocuments';
import { useAppDispatch } from '../../../state/store';
import { servingAddresses } from '../../home/actions/images';

export interface StoredDocument {
  address: string;
  /** Its stored address, by which the backend gives a fresh one. */
  stored?: string;
}

/** A stored address may be the file's key as it stands in an address: "class%2F12%2Fmy%20plan.pdf". */
function keyOf(stored?: string) {
  try {
    return stored && decodeURIComponent(stored);
  } catch {
    return stored;
  }
}

/** Shows and saves documents of the school, whose addresses may have run out since the list came. */
export function useDocuments(toastTime?: number) {
  const dispatch = useAppDispatch();
  const { toast, save } = useSavedDocuments(toastTime);
  const serving = (documents: StoredDocument[]) =>
    dispatch(servingAddresses(documents.map(({ address, stored }) => ({ address, key: keyOf(stored) }))));
  return {
    toast,
    serving: async (document: StoredDocument) => (await serving([document]))?.[0],
    /** Named after their addresses; `isNamedByKey`: after the stored ones. */
    async save(documents: StoredDocument[], isNamedByKey?: boolean) {
      const addresses = await serving(documents);
      const named = (signedUrl: string, at: number): string | SignedFileRef =>
        isNamedByKey ? { fileUrl: documents[at].stored ?? '', signedUrl } : signedUrl;
      if (addresses) await save(addresses.map(named));
    },
  };
}
