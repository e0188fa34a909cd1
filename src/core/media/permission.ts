import { showAlert } from '../../platform/alert';
import { isAndroid13OrLater, isAndroidBelow13 } from '../../platform/device';
import { askPermission } from '../../platform/permissions';
import { KitConstants } from '../constants/kit';

export interface Logger {
  log(message: string, context?: any, level?: string): void;
}

export const silentLogger: Logger = { log: () => {} };

const LABELS: Record<string, string> = {
  [KitConstants.READ_EXTERNAL_STORAGE]: 'Storage',
  [KitConstants.WRITE_EXTERNAL_STORAGE]: 'Storage',
  [KitConstants.CAMERA_PERMISSION]: 'Camera',
  [KitConstants.PUSH_NOTIFICATION_PERMISSION]: 'Notification',
};

/** Runs what needs a permission of Android once it is given, and resolves to its result; to false when refused. */
export async function checkAppPermission<R>(
  permission: string,
  onGranted: () => R | Promise<R>,
  showAlerts = true,
  logger: Logger = silentLogger,
): Promise<R | false> {
  const refuse = (title: string, message?: string): false => {
    if (showAlerts) showAlert(title, message);
    return false;
  };
  try {
    const answer = !permission && isAndroid13OrLater() ? 'granted' : await askPermission(permission);
    if (answer === 'granted') return await onGranted();
    return refuse(
      `${LABELS[permission] ?? ''} Permission ${answer === 'never_ask_again' ? 'was denied' : 'not granted'}`,
    );
  } catch (error) {
    logger.log((error as Error).message, error, 'error');
    return refuse('Error', 'Permission not granted');
  }
}

/** Asks for the storage where an app needs leave to save files there. */
export const maySaveFiles = async (showAlerts = true, logger?: Logger): Promise<boolean> =>
  !isAndroidBelow13() ||
  checkAppPermission(KitConstants.WRITE_EXTERNAL_STORAGE, () => true, showAlerts, logger);
