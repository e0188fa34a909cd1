import { Linking } from 'react-native';
import { Config } from '../core/config';
import { findChild } from '../core/children';
import { showErrorMessage } from '../core/errors';
import { registered } from '../core/registry';
import { readId } from '../core/text';
import type { Dispatch, Thunk } from '../core/types';
import { t } from '../i18n/t';
import { store } from '../state/store';
import { childFor } from './childOfPage';
import { switchChild } from './switchChild';

type Params = Record<string, unknown>;

/** Does one thing for the child that it is given, and forgets it. Every other screen shows the active child. */
const TAKES_A_CHILD = 'CheckInOutHome';

const namedChild = ({ childID, childId }: Params) => readId(childID ?? childId);

const isOwn =
  (id?: number): Thunk<boolean> =>
  (_, getState) =>
    getState().childList.some(relation => relation.child.ID === id);

/** Whether the phone knows the child that is meant: one of `children`, else the one that the parameters name, if any. */
export const isChildKnown =
  (params: Params, children: number[] = []): Thunk<boolean> =>
  dispatch => {
    if (children.length) return children.some(id => dispatch(isOwn(id)));
    const id = namedChild(params);
    return !id || dispatch(isOwn(id));
  };

/** For what leads to nothing that this parent's app has. */
export const sayNotFound = (dispatch: Dispatch) =>
  dispatch(showErrorMessage(true, t('common.page_not_found')));

/**
 * Makes the child active that a link or a notification names, if it is one of the parent's, and then opens. The screen
 * isn't told the id: so it can't show another child than its header does, now or after the next switch. A message can
 * concern several `children`, who go before the one that its link names: the first counts for whom the page is open. It
 * opens for nobody else.
 */
export const openForChild =
  (
    route: string,
    params: Params,
    open: (left: Params) => void,
    children: number[] = [],
  ): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { childList } = getState();
    const own = (ids: (number | undefined)[]) => ids.flatMap(id => findChild(id, childList) ?? []);
    const meant = own([...children, namedChild(params)]);
    const isTaken = route === TAKES_A_CHILD && own([namedChild(params)]).length > 0;
    const child = childFor(route, meant);
    if (meant.length && !child && !isTaken) return void (route && sayNotFound(dispatch));
    const { childID: _, childId: __, ...left } = params;
    // Also when the store holds this child already: at a start it may be behind what the phone has noted.
    const noted = child && dispatch(switchChild(child.child.ID));
    // At once: the page in front would give way to such a child, with what was typed in it.
    open(isTaken ? params : left);
    await noted;
  };

/**
 * Follows an address that a message or a page of the school holds: into the app, or to the phone's browser, mail or
 * telephone. Answers whether it led anywhere; if not, the parent has been told.
 */
export async function openAddress(address: string, children?: number[]): Promise<boolean> {
  if (address.startsWith(Config.DEEP_LINK_PREFIX)) return registered.openLink(address, children);
  const isOpen =
    /^(https?|mailto|tel):/i.test(address) &&
    (await Linking.openURL(address).then(
      () => true,
      () => false,
    ));
  if (!isOpen) sayNotFound(store.dispatch);
  return isOpen;
}
