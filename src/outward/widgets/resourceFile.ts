import { getFileUrl } from '../../core/files';
import { endingOf } from '../../kit/documents/fileNames';

export interface ResourceFile {
  preSignedUrl?: string | null;
  /** A full address or a storage key. */
  uRL?: string | null;
  filename?: string | null;
  title?: string | null;
  description?: string | null;
  resourceExpiryDate?: string | null;
}

export type FileKind = 'picture' | 'pdf' | 'text' | 'table' | 'slides';

const kinds: Record<string, FileKind> = {
  png: 'picture',
  jpg: 'picture',
  jpeg: 'picture',
  pdf: 'pdf',
  doc: 'text',
  docx: 'text',
  exc: 'table',
  xls: 'table',
  xlsx: 'table',
  ppt: 'slides',
  pptx: 'slides',
};

export interface FileLink {
  kind?: FileKind;
  /** Always on the web: whatever else a link may say, it is taken for a storage key. */
  address: string;
}

/** Where a file lies and what it is; nothing for a row without one. */
export function linkOf({ preSignedUrl, uRL }: ResourceFile): FileLink | undefined {
  const link = preSignedUrl || uRL;
  if (!link) return undefined;
  const ending = endingOf(link);
  const kind = Object.hasOwn(kinds, ending) ? kinds[ending] : undefined;
  const address = getFileUrl(link);
  // The viewer asks for a document by its key in one piece.
  return {
    kind,
    address: kind === 'pdf' && address !== link ? getFileUrl(encodeURIComponent(link)) : address,
  };
}
