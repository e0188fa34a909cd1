import { t } from '../../i18n/t';
import { showAlert } from '../../platform/alert';
import { refusedPermission } from '../../platform/imagePicker';

function reasonOf(failure: unknown): string {
  const permission = refusedPermission(failure);
  if (!permission) return t('error.defaultError');
  return permission === 'Storage'
    ? t('common.storagePermissionDenied')
    : `${permission} Permission was denied`;
}

/** What a parent picks from the phone; nothing when she calls it off. Whatever else keeps her from it is told. */
export const picked = <File>(pick: Promise<File[]>): Promise<File[]> =>
  pick.catch(failure => {
    showAlert(reasonOf(failure));
    return [];
  });
