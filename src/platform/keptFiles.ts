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

/** Removes what `isOurs` in a folder, if it was written before `until`. */
async function empty(folder: string, isOurs = (_name: string) => true, until = Infinity) {
  const { fs } = (await import('react-native-blob-util')).default;
  if (!(await fs.exists(folder))) return;
  const ours = (await fs.ls(folder)).filter(isOurs).map(name => `${folder}/${name}`);
  const isOld = async (path: string) => Number((await fs.stat(path)).lastModified) < until;
  await Promise.all(ours.map(async path => (until === Infinity || (await isOld(path))) && fs.unlink(path)));
}

/** Photos just taken, pictures made smaller, and copies of the chosen ones. */
async function pictureFolders() {
  const { DocumentDir, PictureDir } = (await import('react-native-blob-util')).default.fs.dirs;
  return Platform.OS === 'ios'
    ? [DocumentDir.replace(/Documents$/, 'tmp')]
    : [PictureDir, PictureDir.replace(/files\/Pictures$/, 'cache/temp')];
}

async function forgetFiles() {
  const { CacheDir } = (await import('react-native-blob-util')).default.fs.dirs;
  const pictures = await pictureFolders();
  await Promise.all([
    // Documents that were looked at lie beside those folders.
    empty(CacheDir, name => FOLDERS.includes(name) || /\.pdf(\.tmp)?$/.test(name)),
    ...pictures.map(folder => empty(folder)),
  ]);
}

/** In milliseconds. A photo that couldn't be sent in a chat can be sent again for as long. */
const NEEDED = 7 * 24 * 60 * 60_000;

/** What was picked, taken or recorded to be sent stays behind, whatever became of it: it goes a week later. */
export async function forgetOldFiles(): Promise<void> {
  const { CacheDir } = (await import('react-native-blob-util')).default.fs.dirs;
  const pictures = await pictureFolders();
  const folders = [CacheDir, ...pictures].flatMap(home => FOLDERS.map(name => `${home}/${name}`));
  await Promise.allSettled(
    [...folders, ...pictures].map(folder => empty(folder, undefined, Date.now() - NEEDED)),
  );
}

/** Forgets the pictures, documents and copies that the app keeps for a parent beyond its storage. */
export async function forgetKeptFiles(): Promise<void> {
  const steps = [Image.clearMemoryCache(), Image.clearDiskCache(), forgetFiles()];
  const failed = (await Promise.allSettled(steps)).find(({ status }) => status === 'rejected');
  if (failed) throw (failed as PromiseRejectedResult).reason;
}
