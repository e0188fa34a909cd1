import type { Action } from '../core/types';
import { homeSlices } from '../features/home/slices';
import { ActionTypes } from './actionTypes';
import { account } from './slices/account';
import { activities } from './slices/activities';
import { events } from './slices/events';
import { family } from './slices/family';
import { fees } from './slices/fees';
import { messages } from './slices/messages';
import { overlays } from './slices/overlays';
import type { Slice } from './slice';

export const slices = {
  ...homeSlices,
  ...account,
  ...overlays,
  ...activities,
  ...messages,
  ...events,
  ...family,
  ...fees,
};

export type RootState = { [Name in keyof typeof slices]: (typeof slices)[Name]['initial'] };

const all = Object.entries<Slice>(slices);

const activeChild = (state: Partial<RootState>) => state.activeChildId?.childId?.data;

/** Each slice's own change; the same state when nothing changed. */
export function reducer(state: Partial<RootState> = {}, action: Action): RootState {
  const held: Record<string, unknown> = state;
  const changed: Record<string, unknown> = {};
  for (const [name, { initial, on }] of all) {
    const before = name in held ? held[name] : initial;
    const after = on?.[action.type as keyof typeof on]?.(before, action) ?? before;
    if (after !== held[name]) changed[name] = after;
  }
  return (Object.keys(changed).length ? { ...state, ...changed } : state) as RootState;
}

/** A parent never sees one child's photos, people or bills under another's name. */
function withoutFormerChild(state: RootState): RootState {
  const emptied = all.flatMap(([name, { initial, ofChild }]) => {
    if (!ofChild) return [];
    if (ofChild === true) return [[name, initial]];
    const members = ofChild.map(member => [member, initial[member]]);
    return [[name, { ...(state[name as keyof RootState] as object), ...Object.fromEntries(members) }]];
  });
  return { ...state, ...Object.fromEntries(emptied) };
}

export function rootReducer(state: Partial<RootState> = {}, action: Action): RootState {
  const next = reducer(action.type === ActionTypes.LOG_OUT ? {} : state, action);
  const former = activeChild(state);
  const switched =
    action.type === ActionTypes.ACTIVE_CHILD_ID &&
    former !== undefined &&
    String(former) !== String(activeChild(next));
  return switched ? withoutFormerChild(next) : next;
}
