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
import { activeChildFound, coreSlices, fetchedDropped, loggedOut } from './coreSlices';
import { overlays } from './overlays';
import { activeChild } from './selectors';
import type { Slice } from './slice';

const { nricAlertOrToast } = guardianSlices;

/** Who is in, what was put off, and what the app is doing. No screen asks for these again; for all the rest, each does. */
const session = { ...overlays, ...coreSlices, ...authSlices, nricAlertOrToast };

export const slices = {
  ...session,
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

/** Each slice's own change; the same state when nothing changed. */
export function reducer(state: Partial<RootState> = {}, action: Action): RootState {
  const held: Record<string, unknown> = state;
  const changed: Record<string, unknown> = {};
  for (const [name, { initial, on }] of all) {
    const before = name in held ? held[name] : initial;
    const after = changedBy(action, on[action.type], before, initial);
    if (after !== held[name]) changed[name] = after;
  }
  return (Object.keys(changed).length ? { ...state, ...changed } : state) as RootState;
}

function changedBy(action: Action, change: Slice['on'][string] | undefined, held: unknown, initial: unknown) {
  if (!change) return held;
  try {
    return change(held, action);
  } catch {
    // What an earlier run has stored may be anything, and must not keep the answer out.
    return change(initial, action);
  }
}

/** Sets slices, or the members named, back to what they start as. */
function emptied(
  state: RootState,
  parts: (slice: Slice, name: string) => boolean | PropertyKey[] | undefined,
): RootState {
  const fresh = all.flatMap(([name, slice]) => {
    const part = parts(slice, name);
    if (!part) return [];
    if (part === true) return [[name, slice.initial]];
    const members = part.map(member => [member, slice.initial[member]]);
    return [[name, { ...(state[name as keyof RootState] as object), ...Object.fromEntries(members) }]];
  });
  return { ...state, ...Object.fromEntries(fresh) };
}

export function rootReducer(state: Partial<RootState> = {}, action: Action): RootState {
  const next = reducer(action.type === loggedOut.type ? {} : state, action);
  if (action.type === fetchedDropped.type)
    return emptied(next, ({ ofChild }, name) => !!ofChild || !(name in session));
  const former = activeChild(state);
  const isSwitched =
    action.type === activeChildFound.type &&
    former !== undefined &&
    String(former) !== String(activeChild(next));
  // A parent never sees one child's photos, people or bills under another's name.
  return isSwitched ? emptied(next, ({ ofChild }) => ofChild) : next;
}
