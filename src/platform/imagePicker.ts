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

/** What was chosen from the phone's photos. Rejects when nothing was. */
export async function pickImages(options: ImagePickerOptions): Promise<PickedImage[]> {
  const { default: picker } = await import('react-native-image-crop-picker');
  const picked = (await picker.openPicker(options)) as PickedImage | PickedImage[];
  return Array.isArray(picked) ? picked : [picked];
}

/** A photo taken now. Rejects when none was. */
export async function takePhoto(options: ImagePickerOptions): Promise<PickedImage> {
  const { default: picker } = await import('react-native-image-crop-picker');
  return (await picker.openCamera(options)) as PickedImage;
}

/** An iPhone asks once; after a "no" only its settings can open the photos again. */
export async function isPhotoLibraryBlocked(): Promise<boolean> {
  if (Platform.OS !== 'ios') return false;
  const { getMediaLibraryPermissionsAsync } = await import('expo-image-picker');
  const { granted, canAskAgain } = await getMediaLibraryPermissionsAsync();
  return !granted && !canAskAgain;
}
