import type { Action } from '../../core/types';

type Change<S> = (held: S, action: Action) => S;

/** One member of the store: what it starts as, and what each action type makes of it. */
export interface Slice<S = any> {
  initial: S;
  on?: Record<string, Change<S>>;
  /** What the device keeps of it: all of it unless said, nothing when false. */
  stored?: false | ((held: S) => unknown);
  /** What belongs to the active child and goes when another one is chosen: everything, or the members named. */
  ofChild?: true | string[];
}

/** A record that fills as replies come in. */
export type Loose = Record<string, any>;

export const at = (record: any, path: string): any =>
  path.split('.').reduce((found, name) => found?.[name], record);

/** Whose data an action brings, for the record that keeps it. */
export const ownerOf = (action: Action) => action.request?.owner && { owner: action.request.owner };

export const merge =
  (from: 'value' | 'payload' = 'value'): Change<Loose> =>
  (held, action) => ({ ...held, ...action[from], ...ownerOf(action) });

/** Sets one member to what stands at `from`, or to `otherwise` when nothing does. */
export const put =
  (member: string, from = 'value', otherwise?: unknown): Change<any> =>
  (held, action) => ({ ...held, [member]: at(action, from) ?? otherwise, ...ownerOf(action) });

/** Leaves the slice alone when the action brings nothing at `from`. */
export const given =
  <S>(from: string, change: Change<S>): Change<S> =>
  (held, action) =>
    at(action, from) ? change(held, action) : held;

export const firstOfEach = <T>(list: T[], id: (entry: T) => unknown): T[] => {
  const seen = new Set();
  return list.filter(entry => !seen.has(id(entry)) && seen.add(id(entry)));
};
