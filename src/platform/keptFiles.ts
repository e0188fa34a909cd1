import { Image } from 'expo-image';

/** Where the pickers, the camera and the recorder put their copies, inside the app's cache. */
const FOLDERS = ['DocumentPicker', 'ImagePicker', 'Camera', 'Audio'];

/** Documents that were looked at lie beside those folders, under names of their own. */
async function forgetDocuments() {
  const { fs } = (await import('react-native-blob-util')).default;
  const entries = await fs.lstat(fs.dirs.CacheDir);
  const gone = entries.filter(({ type, filename }) => type === 'file' || FOLDERS.includes(filename));
  await Promise.all(gone.map(({ filename }) => fs.unlink(`${fs.dirs.CacheDir}/${filename}`)));
}

async function forgetChosenPhotos() {
  const { default: picker } = await import('react-native-image-crop-picker');
  await picker.clean();
}

/** Forgets the pictures, documents and copies that the app keeps for a parent beyond its storage. */
export async function forgetKeptFiles(): Promise<void> {
  const steps = [Image.clearMemoryCache(), Image.clearDiskCache(), forgetDocuments(), forgetChosenPhotos()];
  const failed = (await Promise.allSettled(steps)).find(({ status }) => status === 'rejected');
  if (failed) throw (failed as PromiseRejectedResult).reason;
}
