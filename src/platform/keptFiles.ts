import { Image } from 'expo-image';
import { Platform } from 'react-native';
import { PASSING } from './passingFiles';

/** Where the app and its packages put a parent's files, inside the cache: the pickers, the camera and both recorders. */
const FOLDERS = [
  PASSING,
  'DocumentPicker',
  'ImagePicker',
  'react-native-image-crop-picker',
  'Camera',
  'Audio',
  'ExpoAudio',
];

async function empty(folder: string, isOurs = (_name: string) => true) {
  const { fs } = (await import('react-native-blob-util')).default;
  if (!(await fs.exists(folder))) return;
  const gone = (await fs.ls(folder)).filter(isOurs);
  await Promise.all(gone.map(name => fs.unlink(`${folder}/${name}`)));
}

async function forgetFiles() {
  const { fs } = (await import('react-native-blob-util')).default;
  const { CacheDir, DocumentDir, PictureDir } = fs.dirs;
  await Promise.all([
    // Documents that were looked at lie beside those folders.
    empty(CacheDir, name => FOLDERS.includes(name) || /\.pdf(\.tmp)?$/.test(name)),
    ...(Platform.OS === 'ios'
      ? [empty(DocumentDir.replace(/Documents$/, 'tmp'))]
      : // Photos just taken, pictures made smaller, and copies of the chosen ones.
        [empty(PictureDir), empty(PictureDir.replace(/files\/Pictures$/, 'cache/temp'))]),
  ]);
}

/** Forgets the pictures, documents and copies that the app keeps for a parent beyond its storage. */
export async function forgetKeptFiles(): Promise<void> {
  const steps = [Image.clearMemoryCache(), Image.clearDiskCache(), forgetFiles()];
  const failed = (await Promise.allSettled(steps)).find(({ status }) => status === 'rejected');
  if (failed) throw (failed as PromiseRejectedResult).reason;
}
