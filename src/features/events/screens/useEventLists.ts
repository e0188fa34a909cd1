/*
 * Supplies the event lists of the active child, both the upcoming ones and the paged list of all.
 * Each hook builds an owner from the child and its class, passes it to useLoaded with what the
 * store holds, and dispatches a fetch for that same owner. Held data carries its own owner, so a
 * list can be matched to the child it was fetched for.
 */
import { getFullName, readId } from '../../../core/text';
import type { Right } from '../../../frame/permissionRules';
import { useGuard } from '../../../frame/useGuard';
import { activeChild, activeRelation } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { fetchAllEvent, fetchUpcomingEvents } from '../actions/events';

/** A reply given elsewhere shows when the parent comes back. */
const askAtEachVisit = () => false;

const useOwner = (right: Right) => {
  const mayView = useGuard(right);
  const child = useAppSelector(activeChild);
  const fkClass = readId(useAppSelector(activeRelation)?.child.currentClass?.fkClass);
  // No right or no child gives no owner, and then nothing is fetched. A child without a class
  // still gets one, with an empty list of classes.
  return mayView && child ? { child, classes: fkClass ? [fkClass] : [] } : undefined;
};

/** All events to come for the active child. */
export function useUpcomingEvents(right: Right) {
  const dispatch = useAppDispatch();
  const owner = useOwner(right);
  const held = useAppSelector(state => state.upcomingEventList);
  return useLoaded({
    owner,
    held: { owner: held.owner, data: held.data?.getUpcomingEvents ?? undefined },
    load: async () => {
      const list = owner && (await dispatch(fetchUpcomingEvents(owner)));
      // A falsy result is passed on as it is, while an answer without data becomes an empty list.
      // That keeps "nothing came" apart from "there are no events".
      return list && (list.data ?? []);
    },
    isFresh: askAtEachVisit,
  });
}

/** The active child's events of all times, page by page. */
export function useAllEvents(right: Right) {
  const dispatch = useAppDispatch();
  const owner = useOwner(right);
  const held = useAppSelector(state => state.fetchAllEventList);
  return useLoaded({
    owner,
    held: { owner: held.owner, data: held.data?.data?.getAllEvents ?? undefined },
    load: async page => {
      const list = owner && (await dispatch(fetchAllEvent(owner, { page })));
      return list && (list.data ?? []);
    },
    isFresh: askAtEachVisit,
  });
}

export function useActiveChildName(): string {
  const child = useAppSelector(activeRelation)?.child;
  return getFullName(child?.firstname, child?.lastname);
}
