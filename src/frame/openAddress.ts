import { Linking } from 'react-native';
import { Config } from '../core/config';
import { registered } from '../core/registry';
import { readId } from '../core/text';
import type { Thunk } from '../core/types';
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

let latest = 0;

/**
 * Makes the child active that a link or a notification names, if it is one of the parent's, and then opens. The screen
 * isn't told the id: so it can't show another child than its header does, now or after the next switch. A message can
 * concern several `children`; the first of them who is the parent's goes before the one that its link names.
 */
export const openForChild =
  (
    route: string,
    params: Params,
    open: (left: Params) => void,
    children: number[] = [],
  ): Thunk<Promise<void>> =>
  async dispatch => {
    const turn = ++latest;
    const id = [...children, namedChild(params)].find(child => child && dispatch(isOwn(child)));
    // Also when the store holds this child already: at a start it may be behind what the phone has noted.
    if (id) await dispatch(switchChild(id));
    if (turn !== latest) return;
    const { childID: _, childId: __, ...left } = params;
    open(route === TAKES_A_CHILD && dispatch(isOwn(namedChild(params))) ? params : left);
  };

/**
 * Follows an address that a message or a page of the school holds: into the app, or to the phone's browser, mail or
 * telephone. Says whether it led anywhere.
 */
export async function openAddress(address: string, children?: number[]): Promise<boolean> {
  if (address.startsWith(Config.DEEP_LINK_PREFIX)) return registered.openLink(address, children);
  if (!/^(https?|mailto|tel):/i.test(address)) return false;
  return Linking.openURL(address).then(
    () => true,
    () => false,
  );
}
