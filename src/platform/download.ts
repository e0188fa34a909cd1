import { Platform } from 'react-native';
import { mimeTypeOf } from './mimeTypes';
import { addressOf, forgetPassing, passingPath } from './passingFiles';
import { offerFiles } from './share';
import { transfer } from './transfer';

/** What is saved. Its names are safe to stand in a path. */
export interface Media {
  url: string;
  fileName: string;
  extension: string;
  mimeType: string;
  fileType: string;
}

const loadBlobUtil = async () => (await import('react-native-blob-util')).default;

/** An iPhone's photos are told of as such. */
export const isAddedToPhotos = (media: Media): boolean => Platform.OS === 'ios' && media.fileType !== 'video';

/**
 * Saves a photo or video where the phone's owner finds it; rejects when it isn't there afterwards. An Android names it
 * after its kind and `stamp`, unless `directly`.
 */
export async function saveMedia(media: Media, stamp: string, directly: boolean): Promise<void> {
  if (Platform.OS === 'ios') return saveToPhotoLibrary(media).catch(() => saveToPhotoLibrary(media));
  const name = directly ? media.fileName : `${media.fileType}_${stamp}.${media.extension}`;
  await withFile(media.url, name, putIntoDownloads);
}

/**
 * Saves an attachment where the phone's owner finds it and says which place that is: a picture goes into an iPhone's
 * photo library; for its other documents the owner chooses a place, or none, and nothing is left to say.
 */
export async function saveAttachment(
  url: string,
  fileName: string,
  isImage: boolean,
): Promise<'photos' | 'documents' | undefined> {
  if (Platform.OS === 'ios' && isImage) {
    await saveToPhotoLibrary({ url, fileName });
    return 'photos';
  }
  return (await offerFiles([await saveDocument(url, fileName)])) ? undefined : 'documents';
}

/** Saves a document among an Android's downloads; an iPhone keeps it in passing, to be offered. Resolves to its place. */
export const saveDocument = (url: string, fileName: string): Promise<string> =>
  Platform.OS === 'android' ? withFile(url, fileName, putIntoDownloads) : fetchFile(url, fileName);

async function saveToPhotoLibrary({ url, fileName }: Pick<Media, 'url' | 'fileName'>): Promise<void> {
  const { requestPermissionsAsync, saveToLibraryAsync } = await import('expo-media-library/legacy');
  if (!(await requestPermissionsAsync(true)).granted) {
    throw Object.assign(new Error('No access to the photo library'), { code: 'E_NO_LIBRARY_PERMISSION' });
  }
  await withFile(url, fileName, file => saveToLibraryAsync(addressOf(file)));
}

/** Since Android 10 the system alone writes there. It numbers a name that is taken. */
const SYSTEM_WRITES = 29;

async function putIntoDownloads(file: string, name: string): Promise<string> {
  const { fs, MediaCollection } = await loadBlobUtil();
  // Android refuses some characters in file names, and others end the path of an address.
  const fileName = name.replace(/[:*?"<>|%#]/g, '_');
  const mimeType = mimeTypeOf(fileName);
  if (Number(Platform.Version) >= SYSTEM_WRITES) {
    return MediaCollection.copyToMediaStore({ name: fileName, parentFolder: '', mimeType }, 'Download', file);
  }
  const path = await freePath(fs.dirs.LegacyDownloadDir, fileName);
  await fs.cp(file, path);
  await fs.scanFile([{ path, mime: mimeType }]);
  return path;
}

/** "plan.pdf", or "plan (1).pdf" when there is one already. The file is made at once: another may be on its way. */
async function freePath(folder: string, fileName: string): Promise<string> {
  const { fs } = await loadBlobUtil();
  const [, base, ending = ''] = /^(.*?)(\.[^.]*)?$/.exec(fileName)!;
  for (let count = 0; ; count++) {
    const path = `${folder}/${base}${count ? ` (${count})` : ''}${ending}`;
    try {
      await fs.createFile(path, '', 'utf8');
      return path;
    } catch (failure) {
      if ((failure as { code?: string }).code !== 'EEXIST') throw failure;
    }
  }
}

/** Hands over the content of an address or data URI as a passing file of that name. */
async function withFile<R>(
  url: string,
  fileName: string,
  handOver: (path: string, fileName: string) => Promise<R>,
): Promise<R> {
  if (/^(file:|\/)/.test(url)) return handOver(url.replace(/^file:\/\//, ''), fileName);
  const path = await fetchFile(url, fileName);
  return handOver(path, fileName).finally(() => forgetPassing(path));
}

async function fetchFile(url: string, fileName: string): Promise<string> {
  const path = await passingPath(fileName);
  try {
    if (url.startsWith('data:')) {
      const { fs } = await loadBlobUtil();
      await fs.writeFile(path, url.slice(url.indexOf(',') + 1), 'base64');
    } else {
      await download(url, path);
    }
    return path;
  } catch (failure) {
    await forgetPassing(path);
    throw failure;
  }
}

/** An error page is no content, and neither is what came before the connection broke. */
async function download(url: string, path: string): Promise<void> {
  if (!/^https?:/i.test(url)) throw new Error('No address');
  const status = await transfer({ url, headers: { 'Cache-Control': 'no-cache' }, path });
  if (status !== 200) throw new Error(`Unexpected response status: ${status}`);
}
