/*
 * Supplies what the care journal lets a parent choose from. The kinds of activity come from the
 * service and go into the store, while the schema of one kind goes to the caller alone. The
 * choices for a poo are fixed lists in the app, put into the store by thunks that `fill` builds.
 */
import { askService } from '../../../core/ask';
import type { Creator } from '../../../core/action';
import { checkIfJson } from '../../../core/text';
import type { Thunk } from '../../../core/types';
import { ofCareJournal, requestBaseCJ, SERVICE_ENDPOINT_CJ } from '../endpoints';
import { consistencyOptions, pooColorOptions } from '../options';
import { activityTypesLoaded, pooColorLoaded, pooConsistencyLoaded } from '../slices';
import type { ActivityItem, ActivityItemSchema, DropdownOption } from '../types';

/** Fetches the kinds of activity, and by which ids the service knows them. */
export const fetchCareJournalActivityItems = (): Thunk<Promise<void>> => async dispatch => {
  const value = await askService<ActivityItem[]>(dispatch, {
    ...ofCareJournal,
    name: 'fetchCareJournalActivityItems',
    isQuiet: true,
    // A reply without a list counts as an empty one. That is truthy, so it is stored, whereas no
    // answer at all leaves the store as it was.
    ms: async () =>
      (await requestBaseCJ().get(SERVICE_ENDPOINT_CJ.FETCH_CARE_JOURNAL_ACTIVITY_ITEMS)).data?.data ?? [],
  });
  if (value) dispatch(activityTypesLoaded({ value }));
};

/** What the service takes for one kind of activity. */
export const fetchCareJournalActivityItemsSchemaByIds =
  (id: number): Thunk<Promise<ActivityItemSchema | undefined>> =>
  dispatch =>
    askService<ActivityItemSchema | undefined>(dispatch, {
      ...ofCareJournal,
      name: 'fetchCareJournalActivityItemsSchemaByIds',
      isQuiet: true,
      async ms() {
        const path = SERVICE_ENDPOINT_CJ.FETCH_CARE_JOURNAL_ACTIVITY_ITEMS_SCHEMA_BY_IDS;
        // The service takes a list of ids and keys its reply by them, so the one id asked for is
        // also the key to read.
        const { data } = await requestBaseCJ().post(path, { activity_ids: [id] });
        return checkIfJson(data?.data?.[id]?.data?.[0]?.schema) || undefined;
      },
    });

/** Puts a fixed list into the store. */
export const fill =
  <Entry>(loaded: Creator<{ value?: Entry[] }>, value: Entry[]) =>
  (): Thunk<Entry[]> =>
  dispatch => {
    dispatch(loaded({ value }));
    return value;
  };

/**
 * The id is the place in the list, counted from 0. A saved entry counts from 1, so the first
 * choice, id 0, is sent as 1.
 */
const choices = (texts: string[]): DropdownOption[] =>
  texts.map((text, id) => ({ id, name: text, value: text }));

export const fetchPooConsistency = fill(pooConsistencyLoaded, choices(consistencyOptions));
export const fetchPooColor = fill(pooColorLoaded, choices(pooColorOptions));
