import { action } from '../../core/action';
import { on, slice } from '../../state/slice';
import type { CareJournalActivities, Choice, ParentNotes } from './types';

interface Choices {
  value?: Choice[];
}

export const milkTypesLoaded = action<Choices>('FETCH_MILK_TYPES');
export const mealTypesLoaded = action<Choices>('FETCH_MEAL_TYPES');
export const pooConsistencyLoaded = action<Choices>('FETCH_POO_CONSISTENCY');
export const pooColorLoaded = action<Choices>('FETCH_POO_COLOR');
export const activityTypesLoaded = action<Choices>('FETCH_ACTIVITY_TYPE');
export const childTagsLoaded = action<Choices>('FETCH_ALL_CHILD_TAGS');
export const careJournalLoaded = action<{ value?: CareJournalActivities }>('FETCH_ACTIVITIES');
export const parentNotesLoaded = action<{ value?: ParentNotes }>('FETCH_ALL_PARENT_NOTES');

interface CareJournal {
  milkTypes: Choice[];
  mealTypes: Choice[];
  pooConsistency: Choice[];
  pooColor: Choice[];
  activityTypes: Choice[];
  careJournalChildTags: Choice[];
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
      on(careJournalLoaded, (held, { value = {} }) => ({ ...held, careJournalActivities: value })),
      on(parentNotesLoaded, (held, { value }) => ({
        ...held,
        careJournalParentNotes: withNotes(held.careJournalParentNotes, value),
      })),
    ],
    ofChild: ['careJournalChildTags', 'careJournalActivities', 'careJournalParentNotes'],
  }),
};
