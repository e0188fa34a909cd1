import { registered } from '../core/registry';
import { readId } from '../core/text';
import type { Thunk } from '../core/types';
import { switchChild } from './switchChild';

type Params = Record<string, unknown>;

/** Does one thing for the child that it is given, and forgets it. Every other screen shows the active child. */
const TAKES_A_CHILD = 'CheckInOutHome';

const namedChild = ({ childID, childId }: Params) => readId(childID ?? childId);

/** Whether the parameters name no child, or one that the parent is known to have. */
export const isChildKnown =
  (params: Params): Thunk<boolean> =>
  (_, getState) => {
    const id = namedChild(params);
    return !id || getState().childList.some((relation: any) => relation.child.ID === id);
  };

let latest = 0;

/**
 * Makes the child active that a link or a notification names, if it is one of the parent's, and then opens. The screen
 * isn't told the id: so it can't show another child than its header does, now or after the next switch.
 */
export const openForChild =
  (route: string, params: Params, open: (left: Params) => void): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const turn = ++latest;
    const id = dispatch(isChildKnown(params)) ? namedChild(params) : undefined;
    if (id && readId(getState().activeChildId.childId?.data) !== id) await dispatch(switchChild(id));
    if (turn !== latest) return;
    const { childID: _, childId: __, ...left } = params;
    open(id && route === TAKES_A_CHILD ? params : left);
  };

/** Opens a screen from outside the app's own pages, as a tapped notification does, for the child that `params` name. */
export const openScreen = (route: string, params: Params = {}) =>
  openForChild(route, params, left => registered.openScreen(route, left));
