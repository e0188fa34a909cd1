import { Platform } from 'react-native';
import { Config } from '../../core/config';
import { startOf } from '../../core/text';
import type { PickedFile } from './CustomPicker';
import { endingOf } from './fileNames';

/** A picked file, or what the backend says about a stored one. Some forms name the type `MIMEType`. */
export type AttachmentItem = Partial<Omit<PickedFile, 'pdfId'>> & {
  fileName: string;
  pdfId?: PickedFile['pdfId'];
  MIMEType?: string;
};

export interface AttachmentSource {
  item: AttachmentItem;
  url?: string;
  presignedFileKey?: string;
  createMode?: boolean;
}

const images = ['png', 'PNG', 'jpg', 'JPG', 'jpeg', 'JPEG', 'HEIC'];
const pdfs = ['pdf', 'PDF'];

/** Where the file is and what it is. */
export function readAttachment({ item, url = '', presignedFileKey, createMode }: AttachmentSource) {
  const isLocal = !!(item.createMode || createMode);
  const localPath = item.filePath || url;
  const mimeType = item.mimeType || item.MIMEType;
  const encoded = presignedFileKey || `${Config.CLOUD_FRONT_URL}/${encodeURIComponent(url)}`;
  // Names may hold signs that mean something else in an address: "Ready for K1?.pdf", "100%.png".
  const path = url.replace(/[?#]|%(?![\da-f]{2})/gi, encodeURIComponent);
  const plain = presignedFileKey || `${Config.CLOUD_FRONT_URL}/${path}`;

  const stored = url || !presignedFileKey ? encodeURIComponent(url || item.fileName) : presignedFileKey;
  const type =
    isLocal && mimeType && Platform.OS !== 'ios'
      ? mimeType.split('/').pop()!
      : endingOf(isLocal ? localPath : stored);
  return {
    type,
    isImage: images.includes(type),
    isPdf: pdfs.includes(type),
    thumbnail: isLocal ? localPath : plain,
    document: isLocal ? localPath : encoded,
    picture: isLocal ? localPath : plain,
  };
}

export const elipsis = (text: string, max: number): string =>
  text.length > max ? `${startOf(text, max - 3)}...` : text;

const units: [size: number, name: string][] = [
  [1024 ** 3, 'GB'],
  [1024 ** 2, 'MB'],
  [1024, 'KB'],
];

/** "1.50 KB"; empty when the size isn't known. */
export function sizeText(bytes?: number): string {
  if (bytes === undefined || bytes === null) return '';
  const unit = units.find(([size]) => bytes >= size);
  return unit ? `${(bytes / unit[0]).toFixed(2)} ${unit[1]}` : `${bytes} Bytes`;
}
