import type { Action } from '../core/action';
import { authSlices } from '../features/auth/slices';
import { careJournalSlices } from '../features/carejournal/slices';
import { chatSlices } from '../features/chat/slices';
import { checkinSlices } from '../features/checkin/slices';
import { eventSlices } from '../features/events/slices';
import { feeSlices } from '../features/fees/slices';
import { guardianSlices } from '../features/guardians/slices';
import { healthSlices } from '../features/health/slices';
import { homeSlices } from '../features/home/slices';
import { messageSlices } from '../features/messages/slices';
import { notificationSlices } from '../features/notifications/slices';
import { photoSlices } from '../features/photos/slices';
import { surveySlices } from '../features/survey/slices';
import { transferSlices } from '../features/transfer/slices';
import { activeChildFound, coreSlices, loggedOut } from './coreSlices';
import { overlays } from './overlays';
import type { Slice } from './slice';

export const slices = {
  ...overlays,
  ...coreSlices,
  ...authSlices,
  ...homeSlices,
  ...checkinSlices,
  ...healthSlices,
  ...notificationSlices,
  ...messageSlices,
  ...surveySlices,
  ...chatSlices,
  ...eventSlices,
  ...photoSlices,
  ...careJournalSlices,
  ...guardianSlices,
  ...feeSlices,
  ...transferSlices,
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
    const after = on[action.type]?.(before, action) ?? before;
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
  const next = reducer(action.type === loggedOut.type ? {} : state, action);
  const former = activeChild(state);
  const switched =
    action.type === activeChildFound.type &&
    former !== undefined &&
    String(former) !== String(activeChild(next));
  return switched ? withoutFormerChild(next) : next;
}
