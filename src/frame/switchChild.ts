import { findChild } from '../core/children';
import { setCurrentChildId, setFkLevel } from '../core/storage';
import type { Thunk } from '../core/types';
import { showChild } from '../state/coreActions';
import { activeRelation } from '../state/selectors';
import { levelOf } from './childCard';
import { childFor, isCompanionOnly } from './childOfPage';

/** Whom to come back to from a child whom the parent may merely bring and fetch. */
let former: number | undefined;
let chosen: number | undefined;

/** Whether this child is the last that the parent or a link has asked for since the app started. */
export const wasChosen = (id: number) => id === chosen;

/**
 * Makes a child of the parent's list the active one, in the store, and thereby on every screen, and on the device.
 * Screens reload when the store's child changes.
 */
export const switchChild =
  (id: number): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const active = activeRelation(getState());
    if (active && !isCompanionOnly(active)) former = active.child.ID;
    chosen = id;
    const relation = findChild(id, getState().childList);
    // Whoever reads them from now on waits for these.
    const noted = [setFkLevel(relation ? levelOf(relation) : 0), setCurrentChildId(id)];
    dispatch(showChild(id));
    await Promise.all(noted);
  };

/** Shows the child again who was in view before one whose page this isn't. */
export const handBack =
  (route: string): Thunk<void> =>
  (dispatch, getState) => {
    const { childList } = getState();
    const earlier = findChild(former, childList);
    const next = childFor(route, earlier ? [earlier] : []) ?? childFor(route, childList);
    if (next) void dispatch(switchChild(next.child.ID));
  };
