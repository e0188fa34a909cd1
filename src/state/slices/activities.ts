/*
 * Keeps paged lists beside the owner they were asked for, so that a later page is appended only to
 * the same owner's list and a first page starts it anew. `withPage` knows a list only as `data`,
 * so slices with another member name hand theirs in under `data` and rename it on the way out. The
 * slices marked `ofChild` are emptied when another child is chosen.
 */
import { at } from '../../core/at';
import { firstOfEach, given, put, withPage, pagedResult, type Loose, type Slice } from './slice';

/** Joins a later page by child: by place in the list, one child's temperatures would stand under another's name. */
function joinHealthRecords(held: Loose[], more: Loose[]): Loose[] {
  // The held array belongs to the store, so pushes and replacements go into a copy, and a changed
  // entry becomes a new object.
  const joined = [...held];
  for (const entry of more) {
    // Without the check for undefined, two entries that both lack a child ID would match and mix
    // their records; such an entry is appended instead.
    const place = joined.findIndex(({ Child }) => Child?.ID !== undefined && Child.ID === entry.Child?.ID);
    if (place < 0) {
      joined.push(entry);
      continue;
    }
    // Held records come first, so a repeated ID keeps its held version: IDs 1, 2 joined with 2, 3
    // give 1, 2, 3 with the old 2. The child's other fields come from the later page.
    const records = [...(joined[place].HealthCheckRecords ?? []), ...(entry.HealthCheckRecords ?? [])];
    joined[place] = {
      ...joined[place],
      ...entry,
      HealthCheckRecords: firstOfEach(records, ({ ID }) => ID),
    };
  }
  return joined;
}

/** What the children did: attendance, health and documents. */
export const activities = {
  childCheckInOut: {
    initial: { allChildByParent: [], allChildByParentLoading: true },
    on: {
      TOGGLE_FIND_ALL_CHILD_BY_PARENT_LOADING: put('allChildByParentLoading', 'loading'),
      FIND_ALL_CHILD_BY_PARENT: (_, { value }) => ({
        allChildByParent: value,
        allChildByParentLoading: false,
      }),
    },
  } as Slice<{ allChildByParent: any[]; allChildByParentLoading: boolean }>,

  allHealthChecks: {
    initial: {},
    on: {
      GET_CHILD_HEALTH_CHECKS: given('payload', (held, action) =>
        withPage(held, action, 'payload', action.pagination?.page, joinHealthRecords),
      ),
    },
    ofChild: true,
  } as Slice<Loose>,

  allConfigCategory: { initial: {}, on: { FIND_ALL_CONFIG_BY_CATEGORY: put('data') } } as Slice<Loose>,

  classAttendanceList: {
    initial: { classAttendanceList: {}, classAttendanceCount: {} },
    on: {
      GET_CLASS_ATTENDANCE: given('value', (held, action) => {
        // The spread hands over the held `owner` too, which `withPage` compares before it appends.
        // The counts have their own `countOwner`, since they come with another action.
        const { data: childAttendance, ...owner } = withPage(
          { ...held.classAttendanceList, data: held.classAttendanceList.childAttendance },
          action,
          'value.data.getClassAttendance.data',
          action.reqParam?.pagination?.page,
        );
        return { ...held, classAttendanceList: { ...held.classAttendanceList, childAttendance, ...owner } };
      }),
      GET_CLASS_ATTENDANCE_COUNTS: given('value', (held, action) => ({
        ...held,
        classAttendanceCount: at(action, 'value.data.getCountClassAttendance') ?? {},
        countOwner: action.request?.owner,
      })),
    },
    ofChild: true,
  } as Slice<{ classAttendanceList: Loose; classAttendanceCount: Loose; countOwner?: Loose }>,

  allClassResources: {
    initial: {},
    on: {
      FIND_ALL_CLASS_RESOURCES: (held, action) => {
        const sections: Loose[] = at(action, 'value.data.findAllClassResources.data') ?? [];
        // Sections with a `totalCount` of 0 or none are left out before paging: of counts 3, 0 and
        // undefined only the first stays. The filtered list replaces `value`, which is why the
        // path here is just 'value'.
        const { data: allClassResources, ...owner } = withPage(
          { ...held, data: held.allClassResources },
          { ...action, value: sections.filter(({ classResources }) => classResources?.totalCount > 0) },
          'value',
          action.reqParam?.page,
        );
        return { allClassResources, ...owner };
      },
    },
    ofChild: true,
  } as Slice<Loose>,

  fetchAllPortfolios: {
    initial: {},
    on: { FETCH_PORTFOLIOS: pagedResult('getMyDownloadPortfolio', 'reqParam.page') },
    ofChild: true,
  } as Slice<Loose>,
};
