import { HEALTH_ATTENDANCE_ENDPOINT, requestBase, runAttendanceForm } from '../../checkin/attendanceService';
import { DATE_FORMAT_IS, DATETIME_FORMAT, MODULE_NAME } from '../../../core/constants/app';
import { now, readDate, schoolClock } from '../../../core/dates';
import { extraWithEnv, ShowErrorWithLog } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { isLate, startRequest } from '../../../state/requests';
import { gqlGetClassAttendanceCount, gqlGetClassAttendanceList } from '../documents';
import { transformMSClassAttendance } from '../serviceReplies';
import { attendanceCountsLoaded, attendanceLoaded } from '../slices';
import type { AttendanceCount, ClassAttendanceQuery, ClassAttendanceResult } from '../types';

const NO_ROWS: ClassAttendanceResult = { data: { getClassAttendance: { totalCount: 0, data: [] } } };

type CountResult = GraphQLResult<{ getCountClassAttendance?: AttendanceCount }>;

/** What both backends' requests have in common, and what says whose attendance the store holds. */
type Filter = Omit<ClassAttendanceQuery['filter'], 'status'> & { status?: string | null };

export const rangeOf = ({ fkChild, date: [first, last] }: Filter) => [fkChild, first.gte, last.lte].join(' ');

const serviceFilter = ({ fkChild, date, status }: Filter) => ({
  fkChild: [{ eq: fkChild }],
  ...(date?.length && { date: [{ gte: date[0].gte, lte: date[1].lte }] }),
  ...(status && { status: [{ eq: status }] }),
});

function report(e: unknown, request: object, functionName: string, dispatch: Dispatch) {
  const extraData = extraWithEnv(request);
  ShowErrorWithLog({ e, extraData, module: MODULE_NAME.CLASS_ATTENDANCE, dispatch }, { functionName });
}

interface ListRequest extends ClassAttendanceQuery {
  idClasses: number[];
  date: string;
  filterOnDate: unknown;
}

export async function monoGetClassAttendance(dispatch: Dispatch, variables: ListRequest) {
  const params = { query: gqlGetClassAttendanceList, variables: { ...variables } };
  try {
    return await graphQLQueryOrMutation({ dispatch, params, moduleName: MODULE_NAME.CLASS_ATTENDANCE });
  } catch (e) {
    report(e, params, 'monoGetClassAttendance', dispatch);
    return NO_ROWS;
  }
}

export async function msGetClassAttendance(dispatch: Dispatch, request: ListRequest) {
  const { idClasses, date } = request;
  const body = { idClasses, date, filter: serviceFilter(request.filter), pagination: { sort: ['-date'] } };
  try {
    const service = requestBase();
    const rows = await service.post(HEALTH_ATTENDANCE_ENDPOINT.GET_CLASS_ATTENDANCE, body);
    const first = rows.data?.data?.[0];
    if (!first) return transformMSClassAttendance(rows);
    const month = readDate(date);
    const [end, clock] = [month.endOf('month'), schoolClock()];
    const checkInOuts = await service.post(
      `${HEALTH_ATTENDANCE_ENDPOINT.FIND_CHILD_CHECK_IN_OUT}?sort=time`,
      {
        child_ids: [first.fk_child],
        from: month.startOf('month').format(DATETIME_FORMAT),
        to: (clock.isBefore(end) ? clock : end).format(DATETIME_FORMAT),
      },
    );
    return transformMSClassAttendance(rows, checkInOuts);
  } catch (e) {
    report(e, body, 'msGetClassAttendance', dispatch);
    return NO_ROWS;
  }
}

/** Fetches a child's attendance between two days into the store, then its counts. */
export const getClassAttendance =
  (input: ClassAttendanceQuery): Thunk<Promise<ClassAttendanceResult | false | undefined>> =>
  async dispatch => {
    const today = now().format(DATE_FORMAT_IS);
    const reqParam: ListRequest = {
      filter: { ...input.filter },
      idClasses: input.idClasses ?? [],
      pagination: { sort: ['-date'], ...input.pagination } as ListRequest['pagination'],
      date: input.date ?? today,
      filterOnDate: input.filter.date ?? today,
    };
    const owner = { range: rangeOf(input.filter), status: input.filter.status };
    const request = startRequest('classAttendance', owner);
    const value = await runAttendanceForm(dispatch, monoGetClassAttendance, msGetClassAttendance, reqParam);
    dispatch(attendanceLoaded({ value, reqParam, request }));
    // A newer fetch brings the counts as well.
    if (!isLate(request, undefined)) await dispatch(getClassAttendanceCount(input));
    return value;
  };

interface CountRequest {
  idClasses: number[];
  date: string;
  filter: Filter;
  searchKeyWord?: string;
}

export async function monoGetClassAttendanceCount(
  dispatch: Dispatch,
  variables: CountRequest,
): Promise<CountResult | false | undefined> {
  const params = { query: gqlGetClassAttendanceCount, variables: { ...variables } };
  try {
    return await graphQLQueryOrMutation({ dispatch, params, moduleName: MODULE_NAME.CLASS_ATTENDANCE });
  } catch (e) {
    report(e, params, 'monoGetClassAttendanceCount', dispatch);
    return {};
  }
}

export async function msGetClassAttendanceCount(
  dispatch: Dispatch,
  request: CountRequest,
): Promise<CountResult> {
  const { idClasses, date } = request;
  const body = { idClasses, date, filter: serviceFilter(request.filter) };
  try {
    const reply = await requestBase().post(HEALTH_ATTENDANCE_ENDPOINT.CLASS_ATTENDANCE_COUNT, body);
    return { data: { getCountClassAttendance: reply.data ?? {} } };
  } catch (e) {
    report(e, body, 'msGetClassAttendanceCount', dispatch);
    return { data: { getCountClassAttendance: {} } };
  }
}

/** Counts the days of the whole range by status, whichever status is listed. */
export const getClassAttendanceCount =
  ({ filter, idClasses = [], date = '', searchKeyWord }: ClassAttendanceQuery): Thunk<Promise<unknown>> =>
  async dispatch => {
    const reqParam: CountRequest = {
      idClasses,
      date,
      filter: { fkChild: filter.fkChild, date: filter.date },
      ...(searchKeyWord && { searchKeyWord }),
    };
    const request = startRequest('classAttendanceCount', { range: rangeOf(filter) });
    const value = await runAttendanceForm(
      dispatch,
      monoGetClassAttendanceCount,
      msGetClassAttendanceCount,
      reqParam,
    );
    dispatch(attendanceCountsLoaded({ value, reqParam, request }));
    return value;
  };
