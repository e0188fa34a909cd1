/*
 * Sends pictures in two steps: a mutation yields an address and a key, then the file goes to that
 * address. Both kinds of picture share upload for this. A parent's own photo takes a third step,
 * in which the key is saved, the user in the store is patched and the user details are fetched
 * anew. Each step needs the result of the one before, so a missing result ends the chain.
 */
import { sendChange } from '../../../core/ask';
import { MODULE_NAME } from '../../../core/constants/app';
import { extraWithEnv, showErrorMessage, ShowErrorWithLog } from '../../../core/errors';
import { s3FileUploadBlob } from '../../../core/media/upload';
import { getUserData } from '../../../core/storage';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import type { PickedImage } from '../../../platform/imagePicker';
import { fetchUserDetails } from '../../auth/actions/userDetails';
import { userDetailsChanged } from '../../auth/slices';
import {
  gqlgetChildGuardianPhotoUploadURL,
  gqlGetGuardianNRICUploadURL,
  gqlSaveChildGuardianImageKey,
} from '../documents';
import type { UploadInfo } from '../types';
import { generateUniqueFilename } from '../uniqueFilename';

const module = MODULE_NAME.ACCOUNTS_AND_SETTINGS;

/**
 * The field serves three times: as the name of the request, as the key under which the reply is
 * read and as the function name in the error log. It must therefore match the mutation's own
 * field.
 */
async function upload(dispatch: Dispatch, field: string, mutation: string, image: PickedImage) {
  // The made-up name stands in only for an undefined filename; an empty one is sent as it is.
  const { path, mime, size, filename = generateUniqueFilename() } = image;
  const { done: info } = await sendChange<UploadInfo>(dispatch, {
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
  // A reply without respInfo is an error and not an answer, so it is logged, and its status can't
  // be read.
  if (!('respInfo' in reply)) {
    return ShowErrorWithLog(
      { e: reply, dispatch, extraData: extraWithEnv(), module },
      { functionName: field },
    );
  }
  // No status but 200 counts as stored. Without a key the upload is of no use to the callers, so
  // it counts as nothing, with no message from here.
  if (reply.respInfo.status === 200) return info.Key ? info : undefined;
  dispatch(showErrorMessage(true, t('error.upload_failed')));
}

/** Uploads one side of a guardian's identity card; resolves to nothing after a failure. */
export const getGuardianNRICUploadURL =
  (image: PickedImage): Thunk<Promise<UploadInfo | void>> =>
  dispatch =>
    upload(dispatch, 'getGuardianNRICUploadURL', gqlGetGuardianNRICUploadURL, image);

interface SavedPhoto {
  imageKey?: string;
  imageKeyPresignedURL?: string;
}

const ownPhotoSaved =
  ({ imageKey, imageKeyPresignedURL }: SavedPhoto): Thunk<void> =>
  (dispatch, getState) => {
    const { data } = getState().userDetails;
    if (!data?.me) return;
    // Both fields are overwritten even when the reply lacks one, so an old address can't stay
    // beside a new key.
    const me = { ...data.me, imageKey, imageKeyPresignedURL };
    dispatch(userDetailsChanged({ value: { data: { ...data, me } } }));
  };

/** Makes an uploaded photo that of the signed-in parent. */
export const updateProfileImageKey =
  (variables: {
    userID: number;
    imageKey: string;
  }): Thunk<Promise<GraphQLResult<{ saveChildGuardianImageKey?: SavedPhoto }> | undefined>> =>
  async dispatch => {
    const { done } = await sendChange<SavedPhoto>(dispatch, {
      name: 'saveChildGuardianImageKey',
      module,
      mutation: gqlSaveChildGuardianImageKey,
      variables,
      isRepeatable: true,
      read: (data: { saveChildGuardianImageKey?: SavedPhoto }) => data.saveChildGuardianImageKey,
    });
    if (!done) return;
    // At once, and also when the refresh fails.
    dispatch(ownPhotoSaved(done));
    // The outcome of the refresh isn't looked at: the caller gets the saved photo either way, but
    // only after this wait.
    await dispatch(fetchUserDetails());
    return { data: { saveChildGuardianImageKey: done } };
  };

/**
 * Uploads a photo of a parent or guardian and resolves to its key. The signed-in parent's own can be saved with it, and
 * then it is the saved photo's address. After a failure there is nothing.
 */
export const getChildGuardianPhotoUploadURL =
  (image: PickedImage, isOwn = false): Thunk<Promise<string | undefined>> =>
  async dispatch => {
    const userID = (await getUserData())?.ID;
    // Checked before the upload, so without a signed-in user no file is sent, not even for another
    // guardian's photo.
    if (!userID) return;
    const field = 'getChildGuardianPhotoUploadURL';
    const info = await upload(dispatch, field, gqlgetChildGuardianPhotoUploadURL, image);
    // Another person's photo is only uploaded here; its key goes back to the caller and isn't
    // saved.
    if (!info || !isOwn) return info?.Key;
    const reply = await dispatch(updateProfileImageKey({ userID, imageKey: info.Key }));
    const { imageKeyPresignedURL: address, imageKey = '' } = reply?.data?.saveChildGuardianImageKey ?? {};
    // Without a usable address the key has to do. After a failed save both are missing and the
    // result is an empty string, falsy like the undefined of the earlier exits.
    return address?.includes('https') ? address : imageKey;
  };
