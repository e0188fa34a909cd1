import { Linking, Platform } from 'react-native';
import type { Options } from 'react-native-image-crop-picker';
import { takeLostPick, whilePicking } from './picking';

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

async function cropped(
  { path, width, height, filename }: Partial<PickedImage> & { path: string },
  options: ImagePickerOptions,
): Promise<PickedImage> {
  const { mediaType, ...crop } = options;
  // An iPhone makes the result 200 points wide unless told otherwise. An Android would press it into a given size.
  const isFree = 'freeStyleCropEnabled' in options && options.freeStyleCropEnabled && Platform.OS === 'ios';
  const size = isFree && { width, height };
  const picker = await loadPicker();
  const image = await picker.openCropper({ ...READABLE, ...size, ...crop, mediaType: 'photo', path });
  return named({ ...image, filename });
}

/**
 * Android's crop screen knows only JPEG and PNG, and an iPhone's never answers who leaves it after the camera. So a
 * picture is first taken, which makes a JPEG of it, and then cropped by itself.
 */
async function pick(
  options: ImagePickerOptions,
  from: 'openPicker' | 'openCamera',
  place?: string,
): Promise<PickedImage[]> {
  const picker = await loadPicker();
  const isCropped = 'cropping' in options && !!options.cropping && !options.multiple;
  try {
    return await whilePicking({ place, options: isCropped ? options : undefined }, async () => {
      if (isCropped) {
        const original = (await picker[from]({ mediaType: 'photo', ...READABLE })) as PickedImage;
        return [await cropped(original, options)];
      }
      const picked = (await picker[from](options)) as PickedImage | PickedImage[];
      return [picked].flat().map(named);
    });
  } catch (failure) {
    if ((failure as { code?: string }).code === 'E_PICKER_CANCELLED') return [];
    throw failure;
  }
}

/** What was chosen from the phone's photos for a `place` in a form; nothing when that was called off. */
export const pickImages = (options: ImagePickerOptions, place?: string) => pick(options, 'openPicker', place);

/** A photo taken now; nothing when that was called off. */
export const takePhoto = (options: ImagePickerOptions, place?: string) => pick(options, 'openCamera', place);

/** Goes on with the pick for this place that the system broke off, if it has left its picture. */
export async function lostPicture(place: string): Promise<PickedImage[]> {
  const pick = takeLostPick(place);
  if (!pick?.options) return [];
  try {
    const path = await leftPicture(pick.at);
    return path ? [await cropped({ path }, pick.options)] : [];
  } catch {
    // She can pick it again.
    return [];
  }
}

/** The camera writes into a file of the app's; what was chosen in the gallery comes as the link of the start. */
async function leftPicture(since: number): Promise<string | undefined> {
  const link = await Linking.getInitialURL();
  if (link?.startsWith('content:')) return link;
  const { fs } = (await import('react-native-blob-util')).default;
  const taken = (await fs.lstat(fs.dirs.PictureDir))
    // One that was called off has left an empty file.
    .filter(({ size, lastModified }) => Number(size) && Number(lastModified) >= since)
    .sort((a, b) => Number(b.lastModified) - Number(a.lastModified));
  return taken.length ? `file://${taken[0].path}` : undefined;
}

const PERMISSIONS: Record<string, 'Camera' | 'Storage'> = {
  E_NO_CAMERA_PERMISSION: 'Camera',
  E_NO_LIBRARY_PERMISSION: 'Storage',
};

/** What the phone's owner has kept the app from, if that is why there is no picture. */
export const refusedPermission = (failure: unknown) =>
  PERMISSIONS[(failure as { code?: string })?.code ?? ''];
