import { HEALTH_ATTENDANCE_ENDPOINT, requestBase, runAttendanceForm } from '../../checkin/attendanceService';
import { DATETIME_FORMAT, MAX_HEALTH_RECORDS, MODULE_NAME } from '../../../core/constants/app';
import { readDate } from '../../../core/dates';
import { extraWithEnv, ShowErrorWithLog } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { startRequest, type RequestMark } from '../../../state/requests';
import { gqlChildHealthInfo, gqlGetChildHealthRecords } from '../documents';
import { transformMsHealthData } from '../serviceReplies';
import { healthChecksLoaded } from '../slices';
import type { ChildHealthRecord, HealthRecordQuery } from '../types';

const module = MODULE_NAME.HEALTH;

interface Outcome {
  /** What the store then holds; nothing leaves it as it was. */
  records?: ChildHealthRecord[];
  failed?: boolean;
}

const withoutEmpty = (fields: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => (Array.isArray(value) ? value[0] : value)));

export async function monoGetChildHealthRecords(
  dispatch: Dispatch,
  request: HealthRecordQuery,
): Promise<Outcome> {
  const { fromDate, toDate, filter, pagingForChild = false, classID, search, pagination } = request;
  const variables = {
    ...{ fromDate, toDate, filter, pagingForChild },
    ...withoutEmpty({ classID, search, ...pagination }),
  };
  try {
    const result = await graphQLQueryOrMutation({
      dispatch,
      params: { query: gqlGetChildHealthRecords, variables },
      shouldShowLoader: true,
      moduleName: module,
    });
    const records = (result && result.data?.getChildHealthRecords?.data) || undefined;
    return { records: records ?? [], failed: !records };
  } catch (e) {
    const extraData = extraWithEnv({ query: gqlGetChildHealthRecords, params: request });
    ShowErrorWithLog({ e, extraData, module }, { functionName: 'monoGetChildHealthRecords' });
    return { failed: true };
  }
}

/** The service is asked for whole months, on the clocks of the schools. */
export async function msGetChildHealthRecords(_: Dispatch, request: HealthRecordQuery): Promise<Outcome> {
  const { fromDate, toDate, filter, pagingForChild = false, pagination } = request;
  const params = {
    childID: filter.fkChild,
    fromDate: fromDate && readDate(fromDate).startOf('month').format(DATETIME_FORMAT),
    toDate: toDate && readDate(toDate).endOf('month').format(DATETIME_FORMAT),
    pagingForChild,
    ...withoutEmpty({ ...pagination }),
  };
  try {
    const reply = await requestBase().get(HEALTH_ATTENDANCE_ENDPOINT.GET_CHILD_HEALTH_RECORDS, params);
    return { records: transformMsHealthData(reply) };
  } catch (e) {
    const extraData = extraWithEnv({ params });
    ShowErrorWithLog({ e, extraData, module }, { functionName: 'msGetChildHealthRecords' });
    return { records: [], failed: true };
  }
}

let firstPage: RequestMark | undefined;

/** Later pages go with the first one's request, so that a quick scroll loses none of them. */
function markOf(child: number, month: string, page = 1): RequestMark {
  const { owner } = firstPage ?? {};
  if (page > 1 && firstPage && owner?.child === child && owner.month === month) return firstPage;
  return (firstPage = startRequest('allHealthChecks', { child, month }));
}

/**
 * Fetches a child's health checks of a month into the store, whose `owner` then names the child, and the month too
 * unless the fetch failed.
 */
export const getChildHealthRecords =
  (input: HealthRecordQuery): Thunk<Promise<ChildHealthRecord[] | undefined>> =>
  async dispatch => {
    const pagination = { sort: ['-date'], perPage: MAX_HEALTH_RECORDS, ...input.pagination };
    const query = { ...input, filter: { ...input.filter }, pagination };
    const child = input.filter.fkChild;
    const mark = markOf(child, input.fromDate, pagination.page);
    const { records, failed } = await runAttendanceForm(
      dispatch,
      monoGetChildHealthRecords,
      msGetChildHealthRecords,
      query,
    );
    const request = failed ? { ...mark, owner: { child } } : mark;
    dispatch(healthChecksLoaded({ payload: records, pagination, request }));
    return records;
  };

export interface Condition {
  disease: string;
  exists: boolean;
  remarks: string;
}

export interface Conditions {
  medicalConditions: Condition[];
  medicalConditionRemarks: string;
}

export interface ChildHealthInfo {
  immunizations?: { isImmunized: boolean; immunizationDetails: Condition[] };
  physicalConditions?: Conditions;
  nonFoodAllergies?: Conditions;
  foodAllergies?: Conditions;
}

type HealthInfoResult = GraphQLResult<{ getChildHealthInfoByChildID: ChildHealthInfo | null }>;

export const getChildMedicalConditionsByChildId =
  (childId: number): Thunk<Promise<HealthInfoResult | undefined>> =>
  async dispatch => {
    const query = gqlChildHealthInfo;
    try {
      const params = { query, variables: { childId } };
      return (await graphQLQueryOrMutation({ dispatch, params, moduleName: module })) || undefined;
    } catch (e) {
      ShowErrorWithLog({ e, extraData: { query, childId }, module, dispatch });
    }
  };
