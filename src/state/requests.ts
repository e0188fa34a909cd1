import type { Action } from '../core/types';

/** Whose data a request asks for. With `child`, its reply counts only while that child is the active one. */
export interface Owner {
  child?: number | string;
  [member: string]: unknown;
}

export interface RequestMark {
  list: string;
  number: number;
  owner?: Owner;
}

let count = 0;
const newest = new Map<string, number>();

/**
 * Marks the start of a request. The action that brings its reply carries the mark as `request`; the store drops it
 * when a newer request for the same list has begun, another child was chosen or the parent signed out meanwhile,
 * and otherwise keeps `owner` beside the data.
 */
export function startRequest(list: string, owner?: Owner): RequestMark {
  newest.set(list, ++count);
  return { list, number: count, owner };
}

export function isLate({ list, number, owner }: RequestMark, activeChild: unknown): boolean {
  if (newest.get(list) !== number) return true;
  return owner?.child !== undefined && String(owner.child) !== String(activeChild);
}

export const forgetRequests = () => newest.clear();

export const isLateReply = (action: Action, activeChild: unknown) =>
  action.request !== undefined && isLate(action.request, activeChild);
