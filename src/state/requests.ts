import type { Action, Owner, RequestMark } from '../core/action';

export type { Owner, RequestMark };

let count = 0;
const newest = new Map<string, RequestMark>();

/**
 * Marks the start of a request. The action that brings its reply carries the mark as `request`; the store drops it
 * when a newer request for the same list has begun, another child was chosen or the parent signed out meanwhile,
 * and otherwise keeps `owner` beside the data. A later page of the same owner's list makes no earlier one late.
 */
export function startRequest(list: string, owner?: Owner, page = 1): RequestMark {
  const running = newest.get(list);
  if (page > 1 && running && JSON.stringify(running.owner) === JSON.stringify(owner)) return running;
  const mark = { list, number: ++count, owner };
  newest.set(list, mark);
  return mark;
}

export function isLate({ list, number, owner }: RequestMark, activeChild: unknown): boolean {
  if (newest.get(list)?.number !== number) return true;
  return owner?.child !== undefined && String(owner.child) !== String(activeChild);
}

export const forgetRequests = () => newest.clear();

export const isLateReply = (action: Action, activeChild: unknown) =>
  action.request !== undefined && isLate(action.request, activeChild);
