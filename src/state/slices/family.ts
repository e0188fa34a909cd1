/*
 * Copies one part of each reply into a named member, with an empty default where the answer lacks
 * it, so an empty reply clears what was held. The option lists are the same for each child and
 * stay when another one is chosen; the members named in `ofChild` go. `getAllGuardianV2` and
 * `guardianProfileV2` read the same query, the first keeping its whole answer and the second just
 * the `data` within.
 */
import { given, merge, put, type Loose, type Slice } from './slice';

/** The people around a child, and the child's day of meals, sleep and notes. */
export const family = {
  guardian: {
    initial: { relationshipOptions: [], guardianDetailsByNRIC: {} },
    on: {
      SET_RELATIONSHIP_OPTIONS: put('relationshipOptions', 'payload'),
      GET_GUARDIAN_DETAILS_BY_NRIC: put('guardianDetailsByNRIC', 'payload.data.guardianDetailsByNRIC', {}),
      GET_ALL_GUARDIAN_V2: put('getAllGuardianV2', 'payload.data.getAllGuardianV2', {}),
      VERIFY_ADD_GUARDIAN: put('verifiedGuardian', 'payload.data.verifyAddGuardian', {}),
      GUARDIAN_PROFILE_V2: put('guardianProfileV2', 'payload.data.getAllGuardianV2.data', {}),
    },
    ofChild: ['getAllGuardianV2', 'guardianProfileV2'],
  } as Slice<Loose>,

  allRelationship: {
    initial: {},
    on: { GET_ALL_RELATIONSHIP_OPTION: given('payload', merge('payload')) },
  } as Slice<Loose>,

  allDocumentTypes: {
    initial: {},
    on: { GET_ALL_DOCUMENT_TYPE_CONFIG: given('payload', merge('payload')) },
  } as Slice<Loose>,

  careJournal: {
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
    on: {
      FETCH_MILK_TYPES: put('milkTypes', 'value', []),
      FETCH_MEAL_TYPES: put('mealTypes', 'value', []),
      FETCH_POO_CONSISTENCY: put('pooConsistency', 'value', []),
      FETCH_POO_COLOR: put('pooColor', 'value', []),
      FETCH_ACTIVITY_TYPE: put('activityTypes', 'value', []),
      FETCH_ALL_CHILD_TAGS: put('careJournalChildTags', 'value', []),
      FETCH_ACTIVITIES: put('careJournalActivities', 'value', {}),
      FETCH_ALL_PARENT_NOTES: (held, { value }) => {
        // A missing value counts as page 1 and empties the notes, so below this line `value` is
        // present and its page is above 1.
        if ((value?.page ?? 1) <= 1) return { ...held, careJournalParentNotes: value ?? {} };
        const { notes, unacknowledged_data = {}, today_unack_count = 0 } = value;
        // Only the notes add up; the total and both unacknowledged fields come from the newest
        // page. With 10 notes held, a second page of 10 and a total of 25 leave 20 notes and a
        // `totalCount` of 25.
        const data = [...(held.careJournalParentNotes.notes?.data ?? []), ...(notes?.data ?? [])];
        return {
          ...held,
          careJournalParentNotes: {
            notes: { totalCount: notes?.totalCount ?? 0, data },
            unacknowledged_data,
            today_unack_count,
          },
        };
      },
    },
    ofChild: ['careJournalChildTags', 'careJournalActivities', 'careJournalParentNotes'],
  } as Slice<Loose>,
};
