import { Platform } from 'react-native';
import type { Options } from 'react-native-image-crop-picker';

export interface PickedImage {
  path: string;
  mime: string;
  size: number;
  width: number;
  height: number;
  filename?: string;
}

export type ImagePickerOptions = Options;

const loadPicker = async () => (await import('react-native-image-crop-picker')).default;

/** Its name says what the file holds: an iPhone makes a JPEG of "IMG_0042.HEIC", and a photo just taken has no name. */
function named({ filename, ...image }: PickedImage): PickedImage {
  const base = filename?.replace(/\.[^.]*$/, '');
  const ending = image.mime.split('/').pop()!.replace('jpeg', 'jpg');
  return { ...image, ...(base && { filename: `${base}.${ending}` }) };
}

/** Large enough to read a card by, and small enough for the memory of any phone. */
const READABLE = { compressImageMaxWidth: 2000, compressImageMaxHeight: 2000, compressImageQuality: 0.8 };

/**
 * Android's crop screen knows only JPEG and PNG, and an iPhone's never answers who leaves it after the camera. So a
 * picture is first taken, which makes a JPEG of it, and then cropped by itself.
 */
async function pick(options: ImagePickerOptions, from: 'openPicker' | 'openCamera'): Promise<PickedImage[]> {
  const picker = await loadPicker();
  try {
    const isCropped = 'cropping' in options && options.cropping && !options.multiple;
    if (!isCropped) {
      const picked = (await picker[from](options)) as PickedImage | PickedImage[];
      return [picked].flat().map(named);
    }
    const { mediaType, ...crop } = options;
    const original = (await picker[from]({ mediaType: 'photo', ...READABLE })) as PickedImage;
    // An iPhone makes the result 200 points wide unless told otherwise. An Android would press it into a given size.
    const isFree = options.freeStyleCropEnabled && Platform.OS === 'ios';
    const size = isFree && { width: original.width, height: original.height };
    const cropped = await picker.openCropper({
      ...READABLE,
      ...size,
      ...crop,
      mediaType: 'photo',
      path: original.path,
    });
    return [named({ ...cropped, filename: original.filename })];
  } catch (failure) {
    if ((failure as { code?: string }).code === 'E_PICKER_CANCELLED') return [];
    throw failure;
  }
}

/** What was chosen from the phone's photos; nothing when that was called off. */
export const pickImages = (options: ImagePickerOptions) => pick(options, 'openPicker');

/** A photo taken now; nothing when that was called off. */
export const takePhoto = (options: ImagePickerOptions) => pick(options, 'openCamera');

const PERMISSIONS: Record<string, 'Camera' | 'Storage'> = {
  E_NO_CAMERA_PERMISSION: 'Camera',
  E_NO_LIBRARY_PERMISSION: 'Storage',
};

/** What the phone's owner has kept the app from, if that is why there is no picture. */
export const refusedPermission = (failure: unknown) =>
  PERMISSIONS[(failure as { code?: string })?.code ?? ''];
