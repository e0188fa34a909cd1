import { askService, sendChange } from '../../../core/ask';
import { ShowErrorWithLog } from '../../../core/errors';
import type { Thunk } from '../../../core/types';
import { isLate, startRequest } from '../../../state/requests';
import { activeChild } from '../../../state/selectors';
import {
  ofCareJournal,
  requestBaseAttendance,
  requestBaseCJ,
  SERVICE_ENDPOINT_CJ,
  SERVICE_HEALTH_ATTENDANCE_ENDPOINT,
} from '../endpoints';
import { checkIfActivityAlreadyCreatedByParent, fetchCJUserNames, getActivityData } from '../replies';
import { careJournalLoaded, childTagsLoaded } from '../slices';
import type { CareJournalActivities, CareJournalActivityInput, CheckInOut, ChildTag } from '../types';
import { fetchStaffUsers } from './staff';

interface DayQuery {
  child_list: [child: number];
  /** "YYYY-MM-DD" */
  date: string;
}

const searchDay = (query: DayQuery) =>
  requestBaseCJ().post(`${SERVICE_ENDPOINT_CJ.FETCH_CARE_JOURNAL}?sort=-activity_time`, query);

async function isRecorded({ child_id, activity_item, date }: CareJournalActivityInput) {
  const { data } = await searchDay({ child_list: [child_id], date });
  return checkIfActivityAlreadyCreatedByParent(data?.data?.[child_id]?.[activity_item], child_id);
}

/** Whose entries the store holds, of which day. */
export const dayOwner = ({ child_list: [child], date }: DayQuery) => ({ child, date });

type Day = ({ success: true } & CareJournalActivities) | { success: false; data: 'unauthorized' };

const startDay = (query: DayQuery) => startRequest('careJournalDay', dayOwner(query));

/**
 * Fetches a child's day into the store. "unauthorized" is the service's own word that it keeps no journal for this
 * child. Resolves to nothing when the day couldn't be had.
 */
export const loadDay =
  (query: DayQuery, request = startDay(query)): Thunk<Promise<Day | undefined>> =>
  async dispatch => {
    const name = 'fetchAllCareJournal';
    const day = await askService<Day>(dispatch, {
      ...ofCareJournal,
      name,
      async ms() {
        const reply = await searchDay(query).catch(e => {
          if (e.isUnclear !== false) throw e;
          ShowErrorWithLog({ e, module: ofCareJournal.module }, { functionName: name });
        });
        if (!reply) return { success: false, data: 'unauthorized' };
        const { data, staff_user, created_by_users } = reply.data ?? {};
        const staffUsers = await fetchStaffUsers(fetchCJUserNames(staff_user));
        const groups = getActivityData(data?.[query.child_list[0]]);
        return { success: true, ...groups, createdUsers: created_by_users, staffUsers };
      },
    });
    if (day?.success) {
      const { success: _, ...value } = day;
      dispatch(careJournalLoaded({ value, request }));
    }
    return day;
  };

/** The same for a screen: it also resolves to nothing when the day is no longer wanted. */
export const fetchAllCareJournal =
  (query: DayQuery): Thunk<Promise<Day | undefined>> =>
  async (dispatch, getState) => {
    const request = startDay(query);
    const day = await dispatch(loadDay(query, request));
    return isLate(request, activeChild(getState())) ? undefined : day;
  };

/**
 * Records what the parent has entered; true when the service says that it has. One that is there already, from the other
 * parent or an earlier try whose answer was lost, is no failure, but the answer is false.
 */
export const addCareJournal =
  (entry: CareJournalActivityInput): Thunk<Promise<boolean>> =>
  async dispatch => {
    const { done } = await sendChange<boolean | 'found'>(dispatch, {
      ...ofCareJournal,
      name: 'addCareJournal',
      async ms() {
        // The service takes a second one like the first.
        if (await isRecorded(entry)) return 'found';
        return !!(await requestBaseCJ().post(SERVICE_ENDPOINT_CJ.CREATE_CARE_JOURNAL, entry)).data?.id;
      },
      findOut: async () => ((await isRecorded(entry)) ? 'found' : undefined),
    });
    return done === true;
  };

/** Today's check-ins and check-outs of a child; nothing when they can't be had. */
export const askForCheckInOuts =
  (childId: number): Thunk<Promise<CheckInOut[] | undefined>> =>
  dispatch =>
    askService<CheckInOut[]>(dispatch, {
      ...ofCareJournal,
      name: 'fetchChildCheckInOut',
      isQuiet: true,
      async ms() {
        const { GET_CHILD_CHECK_IN_OUT_BY_IDS } = SERVICE_HEALTH_ATTENDANCE_ENDPOINT;
        const body = { child_ids: [childId] };
        const { data } = await requestBaseAttendance().post(GET_CHILD_CHECK_IN_OUT_BY_IDS, body);
        return data?.[childId]?.data ?? [];
      },
    });

/** Fetches a child's tags into the store. */
export const fetchAllTags =
  (childId: number): Thunk<Promise<void>> =>
  async dispatch => {
    const request = startRequest('childTags', { child: childId });
    const value = await askService<ChildTag[]>(dispatch, {
      ...ofCareJournal,
      name: 'fetchAllTags',
      isQuiet: true,
      async ms() {
        const service = requestBaseCJ();
        const [tags, links] = await Promise.all([
          service.get(SERVICE_ENDPOINT_CJ.FETCH_ALL_TAGS),
          service.post(SERVICE_ENDPOINT_CJ.FETCH_ALL_CHILD_TAGS, { child_ids: [childId] }),
        ]);
        const ofChild: { fk_tag?: number }[] = links.data?.data?.[childId]?.data ?? [];
        const all: ChildTag[] = tags.data?.data ?? [];
        return all.filter(({ id }) => ofChild.some(({ fk_tag }) => fk_tag === id));
      },
    });
    if (value) dispatch(childTagsLoaded({ value, request }));
  };
