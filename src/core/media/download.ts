import { t } from '../../i18n/t';
import { showAlert } from '../../platform/alert';
import { getBrand, isAndroid13OrLater } from '../../platform/device';
import { isAddedToPhotos, saveMedia } from '../../platform/download';
import { refusedPermission } from '../../platform/imagePicker';
import { eachOf } from '../async';
import { BRANDS_TO_CHECK } from '../constants/kit';
import { now } from '../dates';
import { readMediaUrl } from '../files';
import { log } from '../log';
import { capFirstLetter } from '../text';
import { maySaveFiles, silentLogger, type Logger } from './permission';

type Outcome = 'saved' | 'failed' | 'refused';

async function save(url: string, logger: Logger): Promise<Outcome> {
  try {
    const directly = isAndroid13OrLater() || BRANDS_TO_CHECK.includes(getBrand().toLowerCase());
    // The time as it stands in file names.
    await saveMedia(readMediaUrl(url), now().format('ddd MMM DD YYYY HH:mm:ss [GMT]ZZ'), directly);
    return 'saved';
  } catch (error) {
    logger.log((error as Error).message, {}, 'error');
    return refusedPermission(error) ? 'refused' : 'failed';
  }
}

/** Saves a photo or video of the backend on the phone. Resolves to true only once the file is there. */
export async function saveImageToDevice(
  url: string,
  showAlerts = true,
  logger: Logger = silentLogger,
): Promise<boolean> {
  const outcome = await save(url, logger);
  if (showAlerts) tell(outcome, url);
  return outcome === 'saved';
}

function tell(outcome: Outcome, url: string) {
  const media = readMediaUrl(url);
  const isPhoto = isAddedToPhotos(media);
  const kind = isPhoto ? 'Image' : capFirstLetter(media.fileType);
  if (outcome === 'refused') showAlert(t('common.storagePermissionDenied'));
  else if (outcome === 'failed') showAlert('Error', `${kind} not downloaded.`);
  else showAlert('Success', isPhoto ? 'Image added to Camera Roll' : `${kind} downloaded.`);
}

const logger = { log };

/** A school's album may have hundreds. */
const AT_ONCE = 4;

/**
 * Saves photos of the backend on the phone, asking once whether it may, and resolves to those that aren't there. What
 * fails is told once for all; what is saved is for the caller to tell. Android's refusal has an alert of its own,
 * unless the caller wants none.
 */
export async function savePhotos(urls: string[], showRefusal = true): Promise<string[]> {
  if (!(await maySaveFiles(showRefusal, logger))) return urls;
  const outcomes = await eachOf(urls, AT_ONCE, url => save(url, logger));
  if (outcomes.includes('refused')) showAlert(t('common.storagePermissionDenied'));
  else if (!urls.length || outcomes.includes('failed')) showAlert('Error', 'Image not downloaded.');
  return urls.filter((_, at) => outcomes[at] !== 'saved');
}
