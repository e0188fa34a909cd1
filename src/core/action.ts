import type { ActionTypes } from './actionTypes';

/** Whose data a request asks for. With `child`, its reply counts only while that child is the active one. */
export interface Owner {
  child?: number | string;
  [member: string]: unknown;
}

/** Which request a reply belongs to; made by `startRequest`. */
export interface RequestMark {
  list: string;
  number: number;
  owner?: Owner;
}

/** What any change may carry besides its own fields. */
interface Marks {
  /** The request that it answers: the store drops it when that came late. */
  request?: RequestMark;
  /** Holds it back for so long; a newer one of its type takes its place. */
  meta?: { debounce: { time: number } };
}

declare const made: unique symbol;

/** One change of the store. Only a creator makes them, so that sender and slice agree on the fields. */
export interface Action extends Marks {
  readonly type: string;
  readonly [made]: true;
}

export interface Creator<Fields> {
  (...fields: object extends Fields ? [(Fields & Marks)?] : [Fields & Marks]): Action & Fields;
  readonly type: string;
}

/** The creator of one type of change, with the fields that it carries; `key` is a label for whoever reads a trace. */
export function action<Fields extends object = object>(
  type: (typeof ActionTypes)[keyof typeof ActionTypes],
  key?: string,
): Creator<Fields> {
  const create = (fields?: Fields & Marks) => ({ type, ...(key && { key }), ...fields });
  return Object.assign(create, { type }) as unknown as Creator<Fields>;
}
