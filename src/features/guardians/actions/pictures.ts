import { askGraphQL } from '../../../core/ask';
import { MODULE_NAME } from '../../../core/constants/app';
import { extraWithEnv, showErrorMessage, ShowErrorWithLog } from '../../../core/errors';
import { s3FileUploadBlob } from '../../../core/media/upload';
import { getUserData } from '../../../core/storage';
import type { Dispatch, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import type { PickedImage } from '../../../platform/imagePicker';
import { fetchUserDetails } from '../../auth/actions/userDetails';
import {
  gqlgetChildGuardianPhotoUploadURL,
  gqlGetGuardianNRICUploadURL,
  gqlSaveChildGuardianImageKey,
} from '../documents';
import type { UploadInfo } from '../types';
import { generateUniqueFilename } from '../uniqueFilename';

const module = MODULE_NAME.ACCOUNTS_AND_SETTINGS;

async function upload(dispatch: Dispatch, field: string, mutation: string, image: PickedImage) {
  const { path, mime, size, filename = generateUniqueFilename() } = image;
  const info = await askGraphQL(dispatch, {
    name: field,
    module,
    mutation,
    variables: { filename, mimetype: mime, filesize: size },
    // A place that stays empty harms nobody.
    isRepeatable: true,
    read: (data: Record<string, UploadInfo | undefined>) => data[field],
  });
  if (!info?.Url) return;
  const reply = await s3FileUploadBlob(info.Url, path, mime);
  if (!('respInfo' in reply)) {
    return ShowErrorWithLog(
      { e: reply, dispatch, extraData: extraWithEnv(), module },
      { functionName: field },
    );
  }
  if (reply.respInfo.status === 200) return info.Key || undefined;
  dispatch(showErrorMessage(true, t('error.upload_failed')));
}

/** Uploads one side of a guardian's identity card and resolves to its key; to nothing after a failure. */
export const getGuardianNRICUploadURL =
  (image: PickedImage): Thunk<Promise<string | undefined | void>> =>
  dispatch =>
    upload(dispatch, 'getGuardianNRICUploadURL', gqlGetGuardianNRICUploadURL, image);

/** The same for a photo of a parent or guardian. */
export const getChildGuardianPhotoUploadURL =
  (image: PickedImage): Thunk<Promise<string | undefined | void>> =>
  dispatch =>
    upload(dispatch, 'getChildGuardianPhotoUploadURL', gqlgetChildGuardianPhotoUploadURL, image);

interface SavedPhoto {
  imageKey?: string;
  imageKeyPresignedURL?: string;
}

/** Uploads the signed-in parent's own photo and saves it; resolves to its key or address, to nothing after a failure. */
export const changeOwnPhoto =
  (image: PickedImage): Thunk<Promise<string | undefined>> =>
  async dispatch => {
    const userID = (await getUserData())?.ID;
    const imageKey = userID && (await dispatch(getChildGuardianPhotoUploadURL(image)));
    if (!imageKey) return;
    const saved = await askGraphQL(dispatch, {
      name: 'saveChildGuardianImageKey',
      module,
      mutation: gqlSaveChildGuardianImageKey,
      variables: { userID, imageKey },
      isRepeatable: true,
      read: (data: { saveChildGuardianImageKey?: SavedPhoto }) => data.saveChildGuardianImageKey,
    });
    if (!saved) return;
    await dispatch(fetchUserDetails());
    return saved.imageKeyPresignedURL?.includes('https') ? saved.imageKeyPresignedURL : saved.imageKey || '';
  };
