/*
 * Picks or takes pictures in a browser through expo-image-picker and gives them the form of the
 * phones' picks. `pick` opens the dialog and passes what was chosen to `shape`, which returns
 * videos, pictures without a size and those that need no change as they are, and redraws the
 * others on a canvas. The page outlives the dialog, so there is no lost pick to go on with.
 */
import type { ImagePickerAsset, MediaType } from 'expo-image-picker';
import type { ImagePickerOptions, PickedImage } from './imagePicker';

/** A browser has no crop screen: where a size is asked for, the middle of the picture is cut to it. */
interface Shape {
  width?: number;
  height?: number;
  cropping?: boolean;
  compressImageMaxWidth?: number;
  compressImageMaxHeight?: number;
  compressImageQuality?: number;
}

/**
 * A kind that isn't listed, such as "any", makes `pick` offer both.
 */
const mediaTypes: Record<string, MediaType[]> = { photo: ['images'], video: ['videos'] };

async function pick(options: ImagePickerOptions, from: 'Library' | 'Camera'): Promise<PickedImage[]> {
  const { launchCameraAsync, launchImageLibraryAsync } = await import('expo-image-picker');
  const { assets } = await (from === 'Camera' ? launchCameraAsync : launchImageLibraryAsync)({
    mediaTypes: mediaTypes[options.mediaType ?? 'any'] ?? ['images', 'videos'],
    allowsMultipleSelection: !!options.multiple,
  });
  // A dialog that was called off has no assets and gives an empty list; without `maxFiles` the
  // slice keeps everything.
  return Promise.all((assets ?? []).slice(0, options.maxFiles).map(asset => shape(asset, options as Shape)));
}

export const pickImages = (options: ImagePickerOptions) => pick(options, 'Library');

export const takePhoto = (options: ImagePickerOptions) => pick({ ...options, multiple: false }, 'Camera');

/** A browser's page stays while files are chosen. */
export const lostPicture = async (_place: string): Promise<PickedImage[]> => [];

export const refusedPermission = (_failure: unknown) => undefined;

async function shape(asset: ImagePickerAsset, options: Shape): Promise<PickedImage> {
  const { width, height, mimeType: mime = '' } = asset;
  const original = {
    path: asset.uri,
    mime,
    size: asset.fileSize ?? 0,
    width,
    height,
    filename: asset.fileName ?? undefined,
  };
  // Cropping without both a width and a height cuts nothing; the picture can still be shrunk.
  const isCut = !!(options.cropping && options.width && options.height);
  const { compressImageMaxWidth = Infinity, compressImageMaxHeight = Infinity } = options;
  const isShrunk = width > compressImageMaxWidth || height > compressImageMaxHeight;
  // A picture that the browser can't draw (an iPhone's HEIC) has no size here.
  if (asset.type !== 'image' || !width || !(isCut || isShrunk || options.compressImageQuality))
    return original;

  const target = isCut ? { width: options.width!, height: options.height! } : { width, height };
  // A picture of 4000 × 3000 with limits of 2000 × 2000 gets 0.5, so 2000 × 1500; the 1 keeps the
  // target from growing.
  const shrink = Math.min(1, compressImageMaxWidth / target.width, compressImageMaxHeight / target.height);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(target.width * shrink);
  canvas.height = Math.round(target.height * shrink);
  // The larger ratio fills the canvas: 4000 × 3000 cut to 300 × 300 is drawn as 400 × 300 from x =
  // -50, losing 50 on either side.
  const scale = Math.max(canvas.width / width, canvas.height / height);
  const picture = await createImageBitmap(asset.file!);
  const [drawnWidth, drawnHeight] = [width * scale, height * scale];
  canvas
    .getContext('2d')!
    .drawImage(
      picture,
      (canvas.width - drawnWidth) / 2,
      (canvas.height - drawnHeight) / 2,
      drawnWidth,
      drawnHeight,
    );
  const blob = await new Promise<Blob | null>(resolve =>
    canvas.toBlob(resolve, mime, options.compressImageQuality),
  );
  if (!blob) return original;
  // The old address is released only now, because the return above still hands it out when the
  // canvas gives no blob.
  URL.revokeObjectURL(asset.uri);
  return {
    ...original,
    path: URL.createObjectURL(blob),
    mime: blob.type,
    size: blob.size,
    width: canvas.width,
    height: canvas.height,
  };
}
