import { askEitherForm } from '../../../core/ask';
import { DATE_FORMAT_IS, DATETIME_FORMAT, FEATURE_FLAGS, MODULE_NAME } from '../../../core/constants/app';
import { now, readDate, schoolClock } from '../../../core/dates';
import type { GraphQLResult, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { HEALTH_ATTENDANCE_ENDPOINT, requestBase } from '../../checkin/attendanceService';
import { gqlGetClassAttendanceCount, gqlGetClassAttendanceList } from '../documents';
import { transformMSClassAttendance } from '../serviceReplies';
import { attendanceCountsLoaded, attendanceLoaded } from '../slices';
import type { AttendanceCount, ClassAttendanceQuery, ClassAttendanceResult } from '../types';

type CountResult = GraphQLResult<{ getCountClassAttendance?: AttendanceCount }>;

const ofAttendance = {
  flag: FEATURE_FLAGS.MS_ATTTENDANCE_PARENT_DISABLED,
  module: MODULE_NAME.CLASS_ATTENDANCE,
};

/** What both backends' requests have in common. */
type Filter = Omit<ClassAttendanceQuery['filter'], 'status'> & { status?: string | null };

const today = () => now().format(DATE_FORMAT_IS);

/**
 * Whose attendance the store holds, of which days; for the list also which status. What ends today goes on tomorrow: the
 * days so far stay while the new one is asked for.
 */
export const attendanceOwner = ({ fkChild, date: days, ...only }: Filter) => ({
  child: fkChild,
  from: days?.[0]?.gte,
  to: days?.[1]?.lte === today() ? 'today' : days?.[1]?.lte,
  ...only,
});

const serviceFilter = ({ fkChild, date, status }: Filter) => ({
  fkChild: [{ eq: fkChild }],
  ...(date?.length && { date: [{ gte: date[0].gte, lte: date[1].lte }] }),
  ...(status && { status: [{ eq: status }] }),
});

interface ListRequest extends ClassAttendanceQuery {
  idClasses: number[];
  date: string;
  filterOnDate: unknown;
}

async function msGetClassAttendance({ idClasses, date, filter }: ListRequest) {
  const service = requestBase();
  const body = { idClasses, date, filter: serviceFilter(filter), pagination: { sort: ['-date'] } };
  const rows = await service.post(HEALTH_ATTENDANCE_ENDPOINT.GET_CLASS_ATTENDANCE, body);
  const first = rows.data?.data?.[0];
  if (!first) return transformMSClassAttendance(rows);
  const month = readDate(date);
  const [end, clock] = [month.endOf('month'), schoolClock()];
  const checkInOuts = await service.post(`${HEALTH_ATTENDANCE_ENDPOINT.FIND_CHILD_CHECK_IN_OUT}?sort=time`, {
    child_ids: [first.fk_child],
    from: month.startOf('month').format(DATETIME_FORMAT),
    to: (clock.isBefore(end) ? clock : end).format(DATETIME_FORMAT),
  });
  return transformMSClassAttendance(rows, checkInOuts);
}

/**
 * Fetches a child's attendance between two days into the store, then its counts. Resolves to nothing when the list
 * couldn't be had; the store then stays as it was.
 */
export const getClassAttendance =
  (input: ClassAttendanceQuery): Thunk<Promise<ClassAttendanceResult | undefined>> =>
  async dispatch => {
    const reqParam: ListRequest = {
      filter: { ...input.filter },
      idClasses: input.idClasses ?? [],
      pagination: { sort: ['-date'], ...input.pagination } as ListRequest['pagination'],
      date: input.date ?? today(),
      filterOnDate: input.filter.date ?? today(),
    };
    const request = startRequest('classAttendance', attendanceOwner(input.filter));
    const value = await askEitherForm<ClassAttendanceResult>(dispatch, {
      ...ofAttendance,
      name: 'GetClassAttendance',
      mono: {
        query: gqlGetClassAttendanceList,
        variables: reqParam,
        read: (data: ClassAttendanceResult['data']) => ({ data }),
      },
      ms: () => msGetClassAttendance(reqParam),
    });
    if (value) dispatch(attendanceLoaded({ value, reqParam, request }));
    const counts = dispatch(getClassAttendanceCount(input));
    if (value) await counts;
    return value;
  };

/** Counts the days of the whole range by status, whichever status is listed. */
export const getClassAttendanceCount =
  ({
    filter: { fkChild, date: range },
    idClasses = [],
    date = '',
    searchKeyWord,
  }: ClassAttendanceQuery): Thunk<Promise<CountResult | undefined>> =>
  async dispatch => {
    const filter = { fkChild, date: range };
    const reqParam = { idClasses, date, filter, ...(searchKeyWord && { searchKeyWord }) };
    const request = startRequest('classAttendanceCount', attendanceOwner(filter));
    const value = await askEitherForm<CountResult>(dispatch, {
      ...ofAttendance,
      name: 'GetClassAttendanceCount',
      mono: {
        query: gqlGetClassAttendanceCount,
        variables: reqParam,
        read: (data: CountResult['data']) => ({ data }),
      },
      async ms() {
        const body = { idClasses, date, filter: serviceFilter(filter) };
        const reply = await requestBase().post(HEALTH_ATTENDANCE_ENDPOINT.CLASS_ATTENDANCE_COUNT, body);
        return { data: { getCountClassAttendance: reply.data } };
      },
    });
    if (value) dispatch(attendanceCountsLoaded({ value, reqParam, request }));
    return value;
  };
