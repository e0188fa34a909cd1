import { showErrorMessage, showLoader } from '../../../core/errors';
import { followSession } from '../../../core/session';
import type { Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import type { PickedImage } from '../../../platform/imagePicker';
import type { Guardian } from '../types';
import { childRelationsOf, guardianInfoOf, type GuardianWizardState, type PictureKeys } from '../wizard';
import { addChildGuardianV2, updateChildGuardianV2 } from './guardians';
import { getChildGuardianPhotoUploadURL, getGuardianNRICUploadURL } from './pictures';

/** The keys of what was picked anew. Nothing when one of the pictures didn't arrive: staff verify a guardian by them. */
const uploadPictures =
  ({ photo, front, back }: GuardianWizardState): Thunk<Promise<PictureKeys | undefined>> =>
  async dispatch => {
    const keys: PictureKeys = {};
    const due: [keyof PictureKeys, PickedImage | string | undefined, typeof getGuardianNRICUploadURL][] = [
      ['photo', photo, getChildGuardianPhotoUploadURL],
      ['front', front, getGuardianNRICUploadURL],
      ['back', back, getGuardianNRICUploadURL],
    ];
    for (const [name, image, upload] of due) {
      if (!image || typeof image === 'string') continue;
      const key = await dispatch(upload(image));
      if (!key) return undefined;
      keys[name] = key;
    }
    return keys;
  };

interface Submission {
  state: GuardianWizardState;
  /** Whom to change; without one, a new guardian is added. */
  guardian?: Pick<Guardian, 'ID'>;
  isVerified: boolean;
}

/** Uploads the pictures, then adds or changes the guardian. Answers whether it was done; a failure has been shown. */
export const submitGuardian =
  ({ state, guardian, isVerified }: Submission): Thunk<Promise<boolean>> =>
  async dispatch => {
    const isOver = followSession();
    dispatch(showLoader(true));
    try {
      const keys = await dispatch(uploadPictures(state));
      if (!keys) {
        if (!isOver()) dispatch(showErrorMessage(true, t('error.upload_failed')));
        return false;
      }
      const guardianInfo = guardianInfoOf(state, keys, isVerified);
      const childRelations = childRelationsOf(state.access);
      const { done } = await dispatch(
        guardian
          ? updateChildGuardianV2({ ID: guardian.ID, guardianInfo, childRelations })
          : addChildGuardianV2({ guardianInfo, password: state.pin.pin, childRelations }),
      );
      return Boolean(done);
    } finally {
      dispatch(showLoader(false));
    }
  };
