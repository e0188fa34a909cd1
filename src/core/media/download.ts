import { showAlert } from '../../platform/alert';
import { getBrand, isAndroid13OrLater } from '../../platform/device';
import { isAddedToPhotos, saveMedia } from '../../platform/download';
import { BRANDS_TO_CHECK } from '../constants/kit';
import { now } from '../dates';
import { readMediaUrl, underOwnName } from '../files';
import { log } from '../log';
import { capFirstLetter } from '../text';
import { maySaveFiles, silentLogger, type Logger } from './permission';

let lastStamp = '';
let sameStamp = 0;

/** The time as it stands in file names. Files saved within one second are numbered, else one would replace another. */
function timestamp(): string {
  const stamp = now().format('ddd MMM DD YYYY HH:mm:ss [GMT]ZZ');
  sameStamp = stamp === lastStamp ? sameStamp + 1 : 0;
  lastStamp = stamp;
  return sameStamp ? `${stamp} (${sameStamp})` : stamp;
}

/** Saves a photo or video of the backend on the phone. Resolves to true only once the file is there. */
export async function saveImageToDevice(
  url: string,
  showAlerts = true,
  logger: Logger = silentLogger,
): Promise<boolean> {
  try {
    const media = readMediaUrl(url);
    const isPhoto = isAddedToPhotos(media);
    const kind = isPhoto ? 'Image' : capFirstLetter(media.fileType);
    const directly = isAndroid13OrLater() || BRANDS_TO_CHECK.includes(getBrand().toLowerCase());
    const saved = await underOwnName(media.fileName, fileName =>
      saveMedia({ ...media, fileName }, timestamp(), directly),
    ).then(
      () => true,
      () => false,
    );
    if (showAlerts && !saved) showAlert('Error', `${kind} not downloaded.`);
    if (showAlerts && saved)
      showAlert('Success', isPhoto ? 'Image added to Camera Roll' : `${kind} downloaded.`);
    return saved;
  } catch (error) {
    logger.log((error as Error).message, error, 'error');
    return false;
  }
}

/** Saves a picture, which may be a data URI, without a word on the screen. */
export const downloadImageToDevice = (url: string): Promise<boolean> => saveImageToDevice(url, false);

const logger = { log };

/**
 * Saves photos of the backend on the phone, asking once whether it may. What fails is told once for all; what is saved
 * is for the caller to tell. A refusal has an alert of its own, unless the caller wants none.
 */
export async function savePhotos(
  urls: string[],
  showRefusal = true,
): Promise<'saved' | 'failed' | 'refused'> {
  if (!(await maySaveFiles(showRefusal, logger))) return 'refused';
  const saved = await Promise.all(urls.map(url => saveImageToDevice(url, false, logger)));
  if (saved.length && saved.every(Boolean)) return 'saved';
  showAlert('Error', 'Image not downloaded.');
  return 'failed';
}
