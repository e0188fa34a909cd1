import type { Outcome } from '../../../core/ask';
import { showErrorMessage, showLoader } from '../../../core/errors';
import { followSession } from '../../../core/session';
import type { Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { activeChild } from '../../../state/selectors';
import { centreOf } from '../relations';
import type { Guardian, GuardianRelationDTO } from '../types';
import {
  changedOnly,
  childRelationsOf,
  guardianInfoOf,
  isOvertaken,
  openingState,
  unseenRelations,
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

/** A guardian as she is now, whom the other parent can change as well; nothing when that isn't known. */
const asOfNow =
  (
    ID: number,
    opened: GuardianWizardState,
  ): Thunk<Promise<{ now: GuardianWizardState; unseen: GuardianRelationDTO[] } | undefined>> =>
  async (dispatch, getState) => {
    const { childList, userDetails } = getState();
    const found = await dispatch(findGuardian(ID, centreOf(childList, activeChild(getState()))));
    if (found === undefined) return undefined;
    if (!found) return { now: { ...opened, access: nobodys }, unseen: [] };
    const own = userDetails.data?.me?.childRelations?.data ?? [];
    return {
      now: openingState(opened.identity, found, childList),
      unseen: unseenRelations(found, own, childList),
    };
  };

/** A try to add a guardian to which no answer came. */
export interface Attempt {
  state: GuardianWizardState;
  keys: PictureKeys;
}

interface Submission {
  state: GuardianWizardState;
  /** How the parent found the guardian. */
  opened: GuardianWizardState;
  /** Whom to change; without one, a new guardian is added. */
  guardian?: Pick<Guardian, 'ID'>;
  isVerified: boolean;
  unanswered?: Attempt;
}

interface Submitted extends Outcome<unknown> {
  unanswered?: Attempt;
  /** Nothing was sent: somebody else has changed the same. `merged` holds that with the parent's own changes. */
  overtaken?: { now: GuardianWizardState; merged: GuardianWizardState };
}

/** Uploads the pictures, then adds or changes the guardian. Whatever kept it from being done has been shown. */
export const submitGuardian =
  ({ state, opened, guardian, isVerified, unanswered }: Submission): Thunk<Promise<Submitted>> =>
  async dispatch => {
    const isOver = followSession();
    dispatch(showLoader(true));
    try {
      const added =
        unanswered &&
        (await dispatch(findAdded(additionOf(unanswered.state, unanswered.keys))).catch(() => undefined));
      // As long as nobody can say whether she was added, another try may add her twice.
      if (unanswered && added === undefined) {
        if (!isOver()) dispatch(showErrorMessage(true, t('error.defaultError')));
        return {};
      }
      if (added && state === unanswered.state) return { done: added };
      const latest = guardian && (await dispatch(asOfNow(guardian.ID, opened)));
      if (guardian && !latest) return {};
      const merged = latest ? changedOnly(state, opened, latest.now) : state;
      if (latest && isOvertaken(state, opened, latest.now)) {
        dispatch(showErrorMessage(true, t('guardian.changedMeanwhile')));
        return { overtaken: { now: latest.now, merged } };
      }
      const keys = await dispatch(uploadPictures(state));
      if (!keys) {
        if (!isOver()) dispatch(showErrorMessage(true, t('error.upload_failed')));
        return {};
      }
      const { pin } = state.pin;
      const known = guardian ?? added;
      const change = additionOf(merged, keys, isVerified);
      change.childRelations.push(...(latest?.unseen ?? []));
      if (!known) {
        const outcome = await dispatch(addChildGuardianV2({ ...change, password: pin }));
        return { ...outcome, ...(outcome.isUnanswered && { unanswered: { state, keys } }) };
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
