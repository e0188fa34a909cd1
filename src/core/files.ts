import type { Media } from '../platform/download';
import { Config } from './config';

const KINDS: Record<string, string> = {
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  mp4: 'video',
  mov: 'video',
  avi: 'video',
};

export const withoutQuery = (url: string): string => url.split('?')[0];

const extensionOf = (fileName: string) => /\.([^./]*)$/.exec(fileName)?.[1] ?? '';

/** What a photo's or video's address tells about the file. */
export function readMediaUrl(url: string): Media {
  const inlined = /^data:(\w+)\/(\w+)/.exec(url);
  if (inlined) {
    const [, fileType, extension] = inlined;
    return {
      url,
      fileName: `${fileType}.${extension}`,
      extension,
      mimeType: `${fileType}/${extension}`,
      fileType,
    };
  }
  const fileName = safeFileName(withoutQuery(url).split('/').pop() ?? '');
  const extension = extensionOf(fileName);
  const fileType = Object.hasOwn(KINDS, extension) ? KINDS[extension] : '';
  return { url, fileName, extension, mimeType: fileType && `${fileType}/${extension}`, fileType };
}

/**
 * A plain name that can't lead out of its folder. Names come from the backend and from stored keys such as
 * "class%2F12%2Fa.jpg"; they are made safe, never refused, so that every photo can be saved.
 */
export function safeFileName(name: string): string {
  return decodeFully(name).replace(/\.\.|[/\\\u0000-\u001f\u007f]/g, '_') || 'file';
}

function decodeFully(text: string): string {
  const decoded = text.replace(/(?:%[0-9a-f]{2})+/gi, part => {
    try {
      return decodeURIComponent(part);
    } catch {
      return part;
    }
  });
  return decoded === text ? text : decodeFully(decoded);
}

/** The address of a stored file or a picture of the app: the ready one if there is one, else that of its key. */
export function getFileUrl(key: string | null | undefined, presignedUrl?: string | null): string {
  if (presignedUrl) return presignedUrl;
  if (!key) return '';
  return /^https?:\/\//i.test(key) ? key : `${Config.CLOUD_FRONT_URL}/${key.replace(/^\/+/, '')}`;
}

const DOCUMENT = 'application/';
const OFFICE = `${DOCUMENT}vnd.openxmlformats-officedocument.`;

/** What the document picker offers on upload screens: every kind that it knows by name, but not "any file". */
export const getSupportFileTypePicker = (): string[] => [
  'audio/*',
  'text/csv',
  `${DOCUMENT}msword`,
  `${OFFICE}wordprocessingml.document`,
  'image/*',
  `${DOCUMENT}pdf`,
  'text/plain',
  `${DOCUMENT}vnd.ms-powerpoint`,
  `${OFFICE}presentationml.presentation`,
  'video/*',
  `${DOCUMENT}vnd.ms-excel`,
  `${OFFICE}spreadsheetml.sheet`,
  `${DOCUMENT}zip`,
];
