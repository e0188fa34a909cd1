/*
 * Keeps the health checks, the attendance rows and the attendance counts in the store, each with
 * the owner of the request that brought them. The load actions carry the reply and the paging; the
 * reducers merge pages through withPage and leave the state as it is when no reply came. Screens
 * compare the owners with what they want before they show anything.
 */
import { action, type Owner } from '../../core/action';
import { firstOfEach, on, ownerOf, slice, withPage, type List, type Reply } from '../../state/slice';
import type { AttendanceCount, ChildAttendance, ChildHealthRecord } from './types';

interface Paging {
  page?: number;
  perPage?: number;
  sort?: string | string[];
}

export const healthChecksLoaded = action<{ payload?: ChildHealthRecord[]; pagination?: Paging }>(
  'GET_CHILD_HEALTH_CHECKS',
);
export const attendanceLoaded = action<
  Reply<'getClassAttendance', { data?: ChildAttendance[] }> & { reqParam?: { pagination?: Paging } }
>('GET_CLASS_ATTENDANCE', 'classAttendanceList');
export const attendanceCountsLoaded = action<
  Reply<'getCountClassAttendance', AttendanceCount> & { reqParam?: object }
>('GET_CLASS_ATTENDANCE_COUNTS', 'classAttendanceCounts');

/** Joins a later page by child: by place in the list, one child's temperatures would stand under another's name. */
function joinHealthRecords(held: ChildHealthRecord[], more: ChildHealthRecord[]): ChildHealthRecord[] {
  // A copy, because the held list belongs to the store's state and must not be changed in place.
  const joined = [...held];
  for (const entry of more) {
    // Entries without a child's ID never match, not even each other, and are added as they are.
    const place = joined.findIndex(({ Child }) => Child?.ID !== undefined && Child.ID === entry.Child?.ID);
    if (place < 0) {
      joined.push(entry);
      continue;
    }
    // Held checks come first, so the order of the pages stays. If checks are added between two
    // requests, a page can repeat one: held 1, 2, 3 and then 3, 4 become 1, 2, 3, 4.
    const records = [...(joined[place].HealthCheckRecords ?? []), ...(entry.HealthCheckRecords ?? [])];
    // The later entry's fields win, except for the checks, which are set last so that the joined
    // list isn't replaced by one page.
    joined[place] = {
      ...joined[place],
      ...entry,
      HealthCheckRecords: firstOfEach(records, ({ ID }) => ID),
    };
  }
  return joined;
}

/**
 * Rows and counts arrive by separate actions and may belong to different requests, so each has its
 * own owner.
 */
interface Attendance {
  classAttendanceList: { childAttendance?: ChildAttendance[]; owner?: Owner };
  classAttendanceCount: AttendanceCount;
  countOwner?: Owner;
}

export const healthSlices = {
  allHealthChecks: slice<List<ChildHealthRecord>>({
    initial: {},
    on: [
      on(healthChecksLoaded, (held, { payload, pagination, request }) =>
        payload
          ? withPage(held, { entries: payload, page: pagination?.page, request }, joinHealthRecords)
          : held,
      ),
    ],
    ofChild: true,
  }),

  classAttendanceList: slice<Attendance>({
    initial: { classAttendanceList: {}, classAttendanceCount: {} },
    on: [
      on(attendanceLoaded, (held, { value, reqParam, request }) => {
        // No value means no usable reply: the rows already held stay, along with their owner.
        if (!value) return held;
        const { childAttendance, owner } = held.classAttendanceList;
        const entries = value.data?.getClassAttendance?.data;
        // withPage works on `data`, while this state calls its rows childAttendance. So `data` is
        // taken out and renamed, and whatever else comes back, such as the owner, is spread beside
        // it.
        const { data, ...ofWhom } = withPage(
          { data: childAttendance, owner },
          { entries, page: reqParam?.pagination?.page, request },
        );
        // Spreading `held` keeps the counts and their owner, which this action knows nothing
        // about.
        return {
          ...held,
          classAttendanceList: { ...held.classAttendanceList, childAttendance: data, ...ofWhom },
        };
      }),
      on(attendanceCountsLoaded, (held, { value, request }) =>
        value
          ? {
              ...held,
              classAttendanceCount: value.data?.getCountClassAttendance ?? {},
              countOwner: ownerOf(request)?.owner,
            }
          : held,
      ),
    ],
    ofChild: true,
  }),
};
