import { showErrorMessage } from '../core/errors';
import { setCurrentChildId, setFkLevel } from '../core/storage';
import type { Thunk } from '../core/types';
import { fetchActiveChildId } from '../state/coreActions';
import { t } from '../i18n/t';
import { levelOf } from './childCard';

let latest = 0;

/**
 * Makes a child of the parent's list the active one, on the device, in the store and thereby on every screen: they
 * reload when the store's child changes.
 */
export const switchChild =
  (id: number): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const choice = ++latest;
    const relation = getState().childList.find(each => each.child.ID === id);
    await Promise.all([setFkLevel(relation ? levelOf(relation) : 0), setCurrentChildId(id)]);
    const shown = await dispatch(fetchActiveChildId());
    if (choice === latest && shown !== id) dispatch(showErrorMessage(true, t('error.defaultError')));
  };
