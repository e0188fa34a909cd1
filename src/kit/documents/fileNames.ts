import { KitConstants } from '../../core/constants/kit';
import { safeFileName, withoutQuery } from '../../core/files';

const afterLast = (text: string, mark: string) => text.slice(text.lastIndexOf(mark) + 1);

/** What follows the last "." of a name or an address, its query apart; the whole text when there is none. */
export const endingOf = (address: string): string => afterLast(withoutQuery(address), '.');

/** The last part of what may be a path, fit to stand in one. */
const plainPart = (text: string) => safeFileName(text.split(/[/\\]|%2f|%5c/i).pop()!);

/** A name for the phone's storage, however the backend names the file. */
function toFileName(name: string, extension: string): string {
  const base = plainPart(name);
  return extension ? `${base}.${plainPart(extension)}` : base;
}

/** As `toFileName`, for a name that may have its ending already. */
export function withEnding(name: string, extension: string): string {
  const hasIt = name.toLowerCase().endsWith(`.${extension.toLowerCase()}`);
  return toFileName(name, hasIt ? '' : extension);
}

/** The name in a stored file's encoded address, without its ending; a made-up one where there is none. */
export function getDocumentNameFromURL(url = '', ext = 'pdf', forceGenerated = false): string {
  const address = withoutQuery(url);
  const start = address.lastIndexOf(KitConstants.ENCODED_URL_INDEX);
  const end = address.lastIndexOf(`.${ext}`);
  if (forceGenerated || start < 0 || end < start) return `Document-${Date.now()}`;
  return address.slice(start + KitConstants.ENCODED_URL_INDEX.length, end);
}

export interface SignedFileRef {
  /** The stored key or address, which has the name. */
  fileUrl: string;
  signedUrl: string;
}

/** What to fetch, and the name to save it under. */
export function planDownload(file: string | SignedFileRef, useGeneratedName = false) {
  if (typeof file !== 'string') {
    // A question mark may stand in the name; only behind the ending it begins a query.
    const key = (file.fileUrl ?? '').replace(/(\.\w+)\?.*/, '$1').replaceAll('?', '%3F');
    const extension = endingOf(key);
    const name = getDocumentNameFromURL(key, extension);
    return { address: file.signedUrl, fileName: toFileName(name, extension) };
  }
  if (useGeneratedName) {
    const extension = endingOf(file);
    return {
      address: file,
      fileName: toFileName(getDocumentNameFromURL(file, extension, true), extension),
    };
  }
  const segment = afterLast(withoutQuery(file), '/');
  const extension = endingOf(segment || file);
  const name = segment.replace(`.${extension}`, '') || getDocumentNameFromURL(file, extension);
  return { address: segment ? file : encodeURI(file), fileName: toFileName(name, extension) };
}
