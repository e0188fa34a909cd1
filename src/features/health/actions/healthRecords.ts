import { askEitherForm, askGraphQL } from '../../../core/ask';
import { DATETIME_FORMAT, FEATURE_FLAGS, MODULE_NAME } from '../../../core/constants/app';
import { readDate } from '../../../core/dates';
import type { GraphQLResult, Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { HEALTH_ATTENDANCE_ENDPOINT, requestBase } from '../../checkin/attendanceService';
import { gqlChildHealthInfo, gqlGetChildHealthRecords } from '../documents';
import { transformMsHealthData } from '../serviceReplies';
import { healthChecksLoaded } from '../slices';
import type { ChildHealthRecord, HealthRecordQuery } from '../types';

const MAX_HEALTH_RECORDS = 124;

const withoutEmpty = (fields: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => (Array.isArray(value) ? value[0] : value)));

const variablesOf = ({ classID, search, pagination, ...query }: HealthRecordQuery) => ({
  fromDate: query.fromDate,
  toDate: query.toDate,
  filter: query.filter,
  pagingForChild: query.pagingForChild ?? false,
  ...withoutEmpty({ classID, search, ...pagination }),
});

/** The service is asked for whole months, on the clocks of the schools. */
const serviceParams = ({
  fromDate,
  toDate,
  filter,
  pagingForChild = false,
  pagination,
}: HealthRecordQuery) => ({
  childID: filter.fkChild,
  fromDate: fromDate && readDate(fromDate).startOf('month').format(DATETIME_FORMAT),
  toDate: toDate && readDate(toDate).endOf('month').format(DATETIME_FORMAT),
  pagingForChild,
  ...withoutEmpty({ ...pagination }),
});

/** Whose checks the store holds, and how they were asked for: one screen's page is less than another's month. */
export const healthRecordsOwner = ({ filter, fromDate, pagination }: HealthRecordQuery) => ({
  child: filter.fkChild,
  month: fromDate,
  perPage: pagination?.perPage,
});

/** Fetches a child's health checks of a month into the store, which stays as it was when they couldn't be had. */
export const getChildHealthRecords =
  (input: HealthRecordQuery): Thunk<Promise<ChildHealthRecord[] | undefined>> =>
  async dispatch => {
    const pagination = { sort: ['-date'], perPage: MAX_HEALTH_RECORDS, ...input.pagination };
    const query = { ...input, filter: { ...input.filter }, pagination };
    const request = startRequest('allHealthChecks', healthRecordsOwner(input), pagination.page);
    const records = await askEitherForm<ChildHealthRecord[]>(dispatch, {
      flag: FEATURE_FLAGS.MS_ATTTENDANCE_PARENT_DISABLED,
      module: MODULE_NAME.HEALTH,
      name: 'GetChildHealthRecords',
      mono: {
        query: gqlGetChildHealthRecords,
        variables: variablesOf(query),
        read: (data: { getChildHealthRecords?: Listed<ChildHealthRecord> }) =>
          data.getChildHealthRecords?.data ?? [],
      },
      async ms() {
        const url = HEALTH_ATTENDANCE_ENDPOINT.GET_CHILD_HEALTH_RECORDS;
        return transformMsHealthData(await requestBase().get(url, serviceParams(query)));
      },
      isServiceQuiet: true,
    });
    if (records) dispatch(healthChecksLoaded({ payload: records, pagination, request }));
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
  dispatch =>
    askGraphQL(dispatch, {
      name: 'getChildMedicalConditionsByChildId',
      module: MODULE_NAME.HEALTH,
      query: gqlChildHealthInfo,
      variables: { childId },
      // Half of what is known of a child's health reads as if there were no more.
      read: (data: { getChildHealthInfoByChildID: ChildHealthInfo | null }, isPartial) =>
        isPartial ? undefined : { data },
    });
