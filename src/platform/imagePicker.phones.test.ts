/*
 * Runs the phones' image picking against a mocked native picker, which hands out one photo or
 * fails as the shared `mockPhone` tells it. `beforeEach` resets that object, so a test sets its
 * cancelled crop or its refusal before it picks. The tests look at the size and name of a cropped
 * card, and at which failures end in an empty list and which reach the caller.
 */
import { pickImages, refusedPermission, takePhoto } from './imagePicker';

/**
 * `pick` turns just this code into an empty list; any other failure is thrown on.
 */
const mockCancelled = Object.assign(new Error('User cancelled image selection'), {
  code: 'E_PICKER_CANCELLED',
});
const mockPhone = { isCropCancelled: false, refusal: undefined as Error | undefined };

/** A HEIC photo of 4000 × 3000, and what both phones' native sides make of it. */
jest.mock('react-native-image-crop-picker', () => {
  // Jest lifts this factory above the imports, so it loads the platform by itself and uses outer
  // variables whose names start with `mock`.
  const isIPhone = jest.requireActual<typeof import('react-native')>('react-native').Platform.OS === 'ios';
  const crop = async (size: any, isJpeg: boolean) => {
    if (mockPhone.isCropCancelled) throw mockCancelled;
    if (!isIPhone && !isJpeg) throw new Error('Cannot find image data');
    // An iPhone's crop without a size is 200 wide and would fail the card's test; `cropped` passes
    // on the 2000 × 1500 of the photo already taken.
    const { width = isIPhone ? 200 : 1500, height = isIPhone ? 200 : 1000 } = size;
    return { path: '/crop.jpg', mime: 'image/jpeg', filename: isIPhone ? null : '1.jpg', width, height };
  };
  const take = async (options: any, filename: string | null) => {
    if (mockPhone.refusal) throw mockPhone.refusal;
    // Who leaves the crop screen after an iPhone's camera is never heard of again.
    if (options.cropping) return mockPhone.isCropCancelled ? new Promise(() => {}) : crop(options, false);
    const scale = Math.min(1, (options.compressImageMaxWidth ?? 4000) / 4000);
    const mime = isIPhone || options.compressImageQuality ? 'image/jpeg' : 'image/heic';
    return { path: '/1', mime, filename, width: 4000 * scale, height: 3000 * scale };
  };
  const openPicker = async (options: any) => {
    const photo = await take(options, 'IMG_0042.HEIC');
    return options.multiple ? [photo] : photo;
  };
  const openCamera = (options: any) => take(options, isIPhone ? null : 'image-1.jpg');
  // Only the photo at "/1" counts as a JPEG, so on an Android a crop within the pick itself
  // throws.
  const openCropper = (options: any) => crop(options, options.path === '/1');
  return { __esModule: true, default: { openPicker, openCamera, openCropper } };
});

const card = { mediaType: 'photo', cropping: true, freeStyleCropEnabled: true } as const;

beforeEach(() => Object.assign(mockPhone, { isCropCancelled: false, refusal: undefined }));

test('an identity card stays readable, and is named after what its file holds', async () => {
  const [picked] = await pickImages(card);
  expect(picked.filename).toBe('IMG_0042.jpg');
  expect(picked.width).toBeGreaterThanOrEqual(1500);
  // `named` leaves out an iPhone's null name and keeps an Android's "image-1.jpg".
  const [taken] = await takePhoto(card);
  // Only what is left out gets a name of the app's own.
  expect([undefined, 'image-1.jpg']).toContain(taken.filename);
});

test('a crop that is called off ends the pick, in silence', async () => {
  mockPhone.isCropCancelled = true;
  expect(await takePhoto(card)).toEqual([]);
  expect(await pickImages(card)).toEqual([]);
});

test('a refusal is no change of mind', async () => {
  mockPhone.refusal = Object.assign(new Error(), { code: 'E_NO_CAMERA_PERMISSION' });
  const failure = await takePhoto(card).catch(error => error);
  expect(refusedPermission(failure)).toBe('Camera');
  await expect(pickImages({ multiple: true })).rejects.toBe(mockPhone.refusal);
});
