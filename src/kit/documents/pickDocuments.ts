import { IMAGE_CONSTANTS } from '../../core/constants/kit';
import { pickDocuments } from '../../platform/documentPicker';
import { pickImages } from '../../platform/imagePicker';
import { untilWindowsGone } from '../base/windowTurn';
import { picked } from '../upload/picked';
import type { CustomPickerProps, PickedFile } from './CustomPicker';

const MOST_PHOTOS = 10;

let lastId = 0;

/** By the clock, as it always was; a pick of several files takes no number twice. */
const nextId = () => (lastId = Math.max(Date.now(), lastId + 1));

const toPickedFile = (name: string | undefined, path: string, mimeType = '', size = 0): PickedFile => ({
  pdfId: nextId(),
  fileName: name || path.split('/').pop()!,
  mimeType,
  filePath: path,
  fileSize: size,
  size,
  createMode: true,
});

export async function photosFromLibrary({
  hasMultiple = true,
  mediaType = 'any',
}: CustomPickerProps): Promise<PickedFile[]> {
  const images = await pickImages({
    mediaType,
    maxFiles: MOST_PHOTOS,
    multiple: hasMultiple,
    compressImageMaxWidth: IMAGE_CONSTANTS.DEFAULT_COMPRESS_IMAGE_WIDTH,
    compressImageMaxHeight: IMAGE_CONSTANTS.DEFAULT_COMPRESS_IMAGE_HEIGHT,
    compressImageQuality: IMAGE_CONSTANTS.DEFAULT_COMPRESS_IMAGE_QUALITY,
  });
  return images.map(({ filename, path, mime, size }) => toPickedFile(filename, path, mime, size));
}

export async function documentsFromPhone({ types }: CustomPickerProps): Promise<PickedFile[]> {
  const documents = await pickDocuments(types);
  return documents.map(({ name, uri, mimeType, size }) => toPickedFile(name, uri, mimeType, size));
}

const isVideo = (file: PickedFile) => file.mimeType.includes('video');

/**
 * Runs a pick and hands on what came of it, if anything did. The sheet has gone before: an iPhone takes away no window
 * while the phone's picker still fades above it, and its empty rest would take every touch.
 */
export async function handOver(pick: typeof photosFromLibrary, props: CustomPickerProps): Promise<void> {
  await untilWindowsGone();
  const files = await picked(pick(props));
  if (!files.length) return props.handlePickerModal?.();
  props.handlePickerModal?.(files);
  if (props.restrictVideo && files.some(isVideo)) return;
  props.selectedFileLists?.(files);
}
