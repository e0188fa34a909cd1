import { Platform } from 'react-native';
import { isAndroid13OrLater } from './device';
import { offerFiles } from './share';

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
 * Saves a photo or video where the phone's owner finds it; rejects when it isn't there afterwards. On Android
 * `directly` writes it under its own name unless that is taken, else the system's download manager saves it under its kind and `stamp`.
 */
export async function saveMedia(media: Media, stamp: string, directly: boolean): Promise<void> {
  if (Platform.OS === 'ios') {
    await saveToPhotoLibrary(media).catch(() => saveToPhotoLibrary(media));
    return;
  }
  const stampedName = `${media.fileType}_${stamp}.${media.extension}`;
  if (media.url.startsWith('data:')) {
    await saveDirectly(media, `${media.fileType}_${Date.now()}.${media.extension}`);
  } else if (directly) {
    // Albums name their photos alike: "1.jpg" of another one may be there already.
    const { fs } = await loadBlobUtil();
    const isTaken = await fs.exists(await publicPath(media.fileName));
    await saveDirectly(media, isTaken ? stampedName : media.fileName);
  } else {
    await saveByDownloadManager(media.url, stampedName, media.mimeType, media.fileType);
  }
}

/**
 * Saves an attachment where the phone's owner finds it and says which place that is: a picture goes into an iPhone's
 * photo library; for its other documents the owner chooses a place, or none.
 */
export async function saveAttachment(
  url: string,
  fileName: string,
  extension: string,
  isImage: boolean,
): Promise<'photos' | 'documents' | undefined> {
  const file = { url, fileName, extension, mimeType: '', fileType: isImage ? 'image' : '' };
  if (Platform.OS === 'ios' && isImage) {
    await saveToPhotoLibrary(file);
    return 'photos';
  }
  if (isAndroid13OrLater()) {
    await saveDirectly(file, fileName);
  } else {
    const path = await saveDocument(url, fileName);
    if (!(await offerFiles([path]))) return undefined;
  }
  return 'documents';
}

/** Saves a document to the phone's Downloads, or among the app's documents on an iPhone; resolves to its path. */
export async function saveDocument(url: string, fileName: string): Promise<string> {
  if (Platform.OS === 'android') return saveByDownloadManager(url, fileName);
  const { fs } = await loadBlobUtil();
  const path = `${fs.dirs.DocumentDir}/${fileName}`;
  await withDownloadedFile(url, '', async file => {
    if (await fs.exists(path)) await fs.unlink(path);
    await fs.cp(file, path);
  });
  return path;
}

async function saveDirectly(media: Media, fileName: string): Promise<void> {
  const { fs } = await loadBlobUtil();
  const path = await publicPath(fileName);
  await withDownloadedFile(media.url, media.extension, file => fs.cp(file, path));
  await fs.scanFile([{ path, mime: media.mimeType }]);
}

async function saveByDownloadManager(
  url: string,
  fileName: string,
  mime?: string,
  description?: string,
): Promise<string> {
  const path = await publicPath(fileName);
  const reply = await (
    await loadBlobUtil()
  )
    .config({
      addAndroidDownloads: {
        useDownloadManager: true,
        notification: true,
        mediaScannable: true,
        title: fileName,
        path,
        mime,
        description,
      },
    })
    .fetch('GET', url, { 'Cache-Control': 'no-cache' })
    .catch(async error => {
      await refuseStatus(url);
      throw error;
    });
  return reply.path();
}

/** The download manager only says that it failed, not what the server answered. */
async function refuseStatus(url: string) {
  const reply = await fetch(url, { headers: { Range: 'bytes=0-0' } }).catch(() => undefined);
  if (reply && !reply.ok) throw new Error(`Unexpected response status: ${reply.status}`);
}

async function saveToPhotoLibrary(media: Media): Promise<void> {
  const { requestPermissionsAsync, saveToLibraryAsync } = await import('expo-media-library/legacy');
  if (!(await requestPermissionsAsync(true)).granted) throw new Error('No access to the photo library');
  await withDownloadedFile(media.url, media.extension, file => saveToLibraryAsync(`file://${file}`));
}

/** Android refuses some characters in file names, and others end the path of an address. */
const publicPath = async (fileName: string) =>
  `${(await loadBlobUtil()).fs.dirs.LegacyDownloadDir}/${fileName.replace(/[:*?"<>|%#]/g, '_')}`;

/** Hands over the content of an address or data URI as a passing file. An error page is no content. */
async function withDownloadedFile(
  url: string,
  extension: string,
  handOver: (path: string) => Promise<unknown>,
) {
  const { config, fs } = await loadBlobUtil();
  if (url.startsWith('data:')) {
    const path = `${fs.dirs.CacheDir}/${Date.now()}.${extension}`;
    await fs.writeFile(path, url.slice(url.indexOf(',') + 1), 'base64');
    return handOver(path).finally(() => fs.unlink(path));
  }
  if (url.startsWith('file:') || url.startsWith('/')) return handOver(url.replace(/^file:\/\//, ''));
  const reply = await config({ fileCache: true, appendExt: extension || undefined }).fetch('GET', url, {
    'Cache-Control': 'no-cache',
  });
  try {
    const { status } = reply.respInfo;
    if (status !== 200) throw new Error(`Unexpected response status: ${status}`);
    await handOver(reply.path());
  } finally {
    await fs.unlink(reply.path()).catch(() => {});
  }
}
