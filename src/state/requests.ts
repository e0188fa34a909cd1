import type { Action, Owner, RequestMark } from '../core/action';

export type { Owner, RequestMark };

let count = 0;
const newest = new Map<string, RequestMark>();
/** What is still asked for a former child, as after a change that was sent for it, makes no other child's reply late. */
const slotOf = (list: string, owner?: Owner) => `${list} ${owner?.child ?? ''}`;

/**
 * Marks the start of a request. The action that brings its reply carries the mark as `request`; the store drops it
 * when a newer request for the same list has begun, another child was chosen or the parent signed out meanwhile,
 * and otherwise keeps `owner` beside the data. A later page of the same owner's list makes no earlier one late.
 */
export function startRequest(list: string, owner?: Owner, page = 1): RequestMark {
  const slot = slotOf(list, owner);
  const running = newest.get(slot);
  if (page > 1 && running && JSON.stringify(running.owner) === JSON.stringify(owner)) return running;
  const mark = { list, number: ++count, owner };
  newest.set(slot, mark);
  return mark;
}

export function isLate({ list, number, owner }: RequestMark, activeChild: unknown): boolean {
  if (newest.get(slotOf(list, owner))?.number !== number) return true;
  return owner?.child !== undefined && String(owner.child) !== String(activeChild);
}

export const forgetRequests = () => newest.clear();

export const isLateReply = (action: Action, activeChild: unknown) =>
  action.request !== undefined && isLate(action.request, activeChild);
