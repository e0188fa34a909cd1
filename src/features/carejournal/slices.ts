import { action } from '../../core/action';
import { on, ownerOf, slice } from '../../state/slice';
import type { Labelled } from './options';
import type { ActivityItem, CareJournalActivities, ChildTag, DropdownOption, ParentNotes } from './types';

interface Listed<Entry> {
  value?: Entry[];
}

export const milkTypesLoaded = action<Listed<Labelled>>('FETCH_MILK_TYPES');
export const mealTypesLoaded = action<Listed<Labelled>>('FETCH_MEAL_TYPES');
export const pooConsistencyLoaded = action<Listed<DropdownOption>>('FETCH_POO_CONSISTENCY');
export const pooColorLoaded = action<Listed<DropdownOption>>('FETCH_POO_COLOR');
export const activityTypesLoaded = action<Listed<ActivityItem>>('FETCH_ACTIVITY_TYPE');
export const childTagsLoaded = action<Listed<ChildTag>>('FETCH_ALL_CHILD_TAGS');
export const careJournalLoaded = action<{ value?: CareJournalActivities }>('FETCH_ACTIVITIES');
export const parentNotesLoaded = action<{ value?: ParentNotes }>('FETCH_ALL_PARENT_NOTES');

interface CareJournal {
  milkTypes: Labelled[];
  mealTypes: Labelled[];
  pooConsistency: DropdownOption[];
  pooColor: DropdownOption[];
  activityTypes: ActivityItem[];
  careJournalChildTags: ChildTag[];
  careJournalActivities: CareJournalActivities;
  careJournalParentNotes: ParentNotes;
}

/** The figures are those of the latest page; only the notes themselves add up. */
function withNotes(held: ParentNotes, value: ParentNotes = {}): ParentNotes {
  if ((value.page ?? 1) <= 1) return value;
  const { notes, unacknowledged_data = {}, today_unack_count = 0 } = value;
  const data = [...(held.notes?.data ?? []), ...(notes?.data ?? [])];
  return { notes: { totalCount: notes?.totalCount ?? 0, data }, unacknowledged_data, today_unack_count };
}

export const careJournalSlices = {
  careJournal: slice<CareJournal>({
    initial: {
      milkTypes: [],
      mealTypes: [],
      pooConsistency: [],
      pooColor: [],
      activityTypes: [],
      careJournalChildTags: [],
      careJournalActivities: {},
      careJournalParentNotes: {},
    },
    on: [
      on(milkTypesLoaded, (held, { value = [] }) => ({ ...held, milkTypes: value })),
      on(mealTypesLoaded, (held, { value = [] }) => ({ ...held, mealTypes: value })),
      on(pooConsistencyLoaded, (held, { value = [] }) => ({ ...held, pooConsistency: value })),
      on(pooColorLoaded, (held, { value = [] }) => ({ ...held, pooColor: value })),
      on(activityTypesLoaded, (held, { value = [] }) => ({ ...held, activityTypes: value })),
      on(childTagsLoaded, (held, { value = [] }) => ({ ...held, careJournalChildTags: value })),
      on(careJournalLoaded, (held, { value = {}, request }) => ({
        ...held,
        careJournalActivities: { ...value, ...ownerOf(request) },
      })),
      on(parentNotesLoaded, (held, { value, request }) => ({
        ...held,
        careJournalParentNotes: { ...withNotes(held.careJournalParentNotes, value), ...ownerOf(request) },
      })),
    ],
    ofChild: ['careJournalChildTags', 'careJournalActivities', 'careJournalParentNotes'],
  }),
};
