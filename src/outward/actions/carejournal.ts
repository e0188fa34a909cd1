/*
 * Gives the care journal's thunks and option lists the signatures that callers use. The day and
 * the notes are left to the feature's own actions, while the three option fillers are built once,
 * when the module loads, from imported lists.
 */
import { ofAnyChild } from './replying';
import { fill } from '../../features/carejournal/actions/activityItems';
import { askForCheckInOuts, loadDay } from '../../features/carejournal/actions/day';
import { acknowledgeNote } from '../../features/carejournal/actions/parentNotes';
import { recorded } from '../../features/carejournal/kinds';
import { mealTypeOptions, milkTypeOptions } from '../../features/carejournal/options';
import { activityTypesLoaded, mealTypesLoaded, milkTypesLoaded } from '../../features/carejournal/slices';
import type { ActivityItem, CheckInOut } from '../../features/carejournal/types';
import type { Thunk } from '../../core/types';

export const fetchAllCareJournal = (query: Parameters<typeof loadDay>[0]) => loadDay(query);

export const acknowledgeParentNotes = (noteId: number) =>
  ofAnyChild(children => acknowledgeNote(noteId, children));

export const fetchMilkTypes = fill(milkTypesLoaded, milkTypeOptions);
export const fetchMealTypes = fill(mealTypesLoaded, mealTypeOptions);
/**
 * Each recorded kind becomes an option whose value is its id, so a kind with id 3 gives both `id:
 * 3` and `value: 3`; its other fields are dropped.
 */
export const fetchActivityType = fill<ActivityItem>(
  activityTypesLoaded,
  recorded.map(({ id, label }) => ({ id, label, value: id })),
);

/** Today's check-ins and check-outs of a child; a failure counts as none. */
export const fetchChildCheckInOut =
  (childId: number): Thunk<Promise<CheckInOut[]>> =>
  async dispatch =>
    (await dispatch(askForCheckInOuts(childId))) ?? [];
