import type { Outcome } from '../../../core/ask';
import { showErrorMessage, showLoader } from '../../../core/errors';
import { followSession } from '../../../core/session';
import type { Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { activeChild } from '../../../state/selectors';
import { centreOf } from '../relations';
import type { Guardian } from '../types';
import {
  changedOnly,
  childRelationsOf,
  guardianInfoOf,
  openingState,
  type GuardianWizardState,
  type PictureKeys,
} from '../wizard';
import {
  addChildGuardianV2,
  findAdded,
  findGuardian,
  resetGuardianPassword,
  updateChildGuardianV2,
} from './guardians';
import { getChildGuardianPhotoUploadURL, getGuardianNRICUploadURL } from './pictures';

/** The keys of what was picked anew. Nothing when one of the pictures didn't arrive: staff verify a guardian by them. */
const uploadPictures =
  ({ photo, ...cards }: GuardianWizardState): Thunk<Promise<PictureKeys | undefined>> =>
  async dispatch => {
    const keys: PictureKeys = {};
    if (photo && typeof photo !== 'string') {
      keys.photo = await dispatch(getChildGuardianPhotoUploadURL(photo));
      if (!keys.photo) return undefined;
    }
    for (const side of ['front', 'back'] as const) {
      const card = cards[side];
      if (!card) continue;
      keys[side] = (await dispatch(getGuardianNRICUploadURL(card)))?.Key;
      if (!keys[side]) return undefined;
    }
    return keys;
  };

const nobodys = { selectedChildId: [], relationships: {}, validity: {} };

/** What is to be saved of a guardian whom the other parent can change as well; nothing when that isn't known. */
const upToDate =
  (
    mine: GuardianWizardState,
    opened: GuardianWizardState,
    ID: number,
  ): Thunk<Promise<GuardianWizardState | undefined>> =>
  async (dispatch, getState) => {
    const { childList } = getState();
    const found = await dispatch(findGuardian(ID, centreOf(childList, activeChild(getState()))));
    if (found === undefined) return undefined;
    const now = found ? openingState(opened.identity, found, childList) : { ...opened, access: nobodys };
    return changedOnly(mine, opened, now);
  };

interface Submission {
  state: GuardianWizardState;
  /** How the parent found the guardian whom she edits. */
  opened?: GuardianWizardState;
  /** Whom to change; without one, a new guardian is added. */
  guardian?: Pick<Guardian, 'ID'>;
  isVerified: boolean;
  /** An earlier try to add her, to which no answer came. */
  unanswered?: GuardianWizardState;
}

interface Submitted extends Outcome<unknown> {
  /** She may have been added, though nobody could say so. */
  isPerhapsAdded?: boolean;
}

/** Uploads the pictures, then adds or changes the guardian. Whatever kept it from being done has been shown. */
export const submitGuardian =
  ({ state, opened, guardian, isVerified, unanswered }: Submission): Thunk<Promise<Submitted>> =>
  async dispatch => {
    const isOver = followSession();
    dispatch(showLoader(true));
    try {
      const added = unanswered && (await dispatch(findAdded(additionOf(unanswered))));
      if (added && state === unanswered) return { done: added };
      const saved = guardian && opened ? await dispatch(upToDate(state, opened, guardian.ID)) : state;
      if (!saved) return {};
      const keys = await dispatch(uploadPictures(state));
      if (!keys) {
        if (!isOver()) dispatch(showErrorMessage(true, t('error.upload_failed')));
        return {};
      }
      const { pin } = state.pin;
      const known = guardian ?? added;
      const change = additionOf(saved, keys, isVerified);
      if (!known) {
        const outcome = await dispatch(addChildGuardianV2({ ...change, password: pin }));
        return { ...outcome, isPerhapsAdded: outcome.isUnanswered };
      }
      const changed = await dispatch(updateChildGuardianV2({ ID: known.ID, ...change }));
      if (!changed.done || !added) return changed;
      return await dispatch(resetGuardianPassword({ guardianID: added.ID, newPassword: pin }));
    } finally {
      dispatch(showLoader(false));
    }
  };

const additionOf = (state: GuardianWizardState, keys: PictureKeys = {}, isVerified = false) => ({
  guardianInfo: guardianInfoOf(state, keys, isVerified),
  childRelations: childRelationsOf(state.access),
});
