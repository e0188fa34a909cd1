import { at } from '../../core/at';
import type { Action } from '../../core/types';
import type { ActionTypes } from '../actionTypes';

export type Change<S> = (held: S, action: Action) => S;

/** One member of the store: what it starts as, and what each action type makes of it. */
export interface Slice<S = any> {
  initial: S;
  on?: { [Type in keyof typeof ActionTypes]?: Change<S> };
  /** What the device keeps of it: all of it unless said, nothing when false. */
  stored?: false | ((held: S) => unknown);
  /** What belongs to the active child and goes when another one is chosen: everything, or the members named. */
  ofChild?: true | string[];
}

/** A record that fills as replies come in. */
export type Loose = Record<string, any>;

/** Whose data an action brings, for the record that keeps it. */
const ownerOf = (action: Action) => action.request?.owner && { owner: action.request.owner };

export const merge =
  (from: 'value' | 'payload' = 'value'): Change<Loose> =>
  (held, action) => ({ ...held, ...action[from], ...ownerOf(action) });

/** Sets one member to what stands at `from`, or to `otherwise` when nothing does. */
export const put =
  (member: string, from = 'value', otherwise?: unknown): Change<any> =>
  (held, action) => ({ ...held, [member]: at(action, from) ?? otherwise });

/** Leaves the slice alone when the action brings nothing at `from`. */
export const given =
  <S>(from: string, change: Change<S>): Change<S> =>
  (held, action) =>
    at(action, from) ? change(held, action) : held;

export const firstOfEach = <T>(list: T[], id: (entry: T) => unknown): T[] => {
  const seen = new Set();
  return list.filter(entry => !seen.has(id(entry)) && seen.add(id(entry)));
};

interface List {
  data?: any[];
  owner?: unknown;
}

const append = (held: any[], more: any[]) => [...held, ...more];

/** A list with one more page. The first page starts it anew; so does a page that belongs to somebody else. */
export function withPage(held: List = {}, action: Action, from: string, page = 1, join = append) {
  const owner = ownerOf(action);
  const continues = page > 1 && (!owner || JSON.stringify(owner.owner) === JSON.stringify(held.owner));
  const entries = at(action, from) ?? [];
  return { data: continues ? join(held.data ?? [], entries) : entries, ...owner };
}

/** Keeps a query's whole result; a later page leaves only the lengthened list of it. */
export const pagedResult =
  (query: string, pageAt: string, also: Loose = {}): Change<Loose> =>
  (held, action) => {
    const path = `data.${query}.data`;
    if ((at(action, pageAt) ?? 1) <= 1) return { data: action.value, ...also, ...ownerOf(action) };
    const { data, ...owner } = withPage(
      { data: at(held, `data.${path}`), owner: held.owner },
      action,
      `value.${path}`,
      at(action, pageAt),
    );
    return { data: { data: { [query]: { data } } }, ...also, ...owner };
  };
