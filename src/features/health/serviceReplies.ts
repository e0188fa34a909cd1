/*
 * Turns the replies of the REST service into the shapes that the rest of the app knows from
 * GraphQL. The field lists say what is taken from a record, and retrieveObjectMapper applies them;
 * nested people and check-ins are mapped on their own. Missing lists become empty ones, so callers
 * can go through them without a check.
 */
import type { CheckInOut } from '../checkin/attendanceService';
import { DATETIME_FORMAT } from '../../core/constants/app';
import { formatDate } from '../../core/dates';
import type { HttpReply } from '../../core/http';
import { retrieveObjectMapper } from '../../core/mapping';
import type { ChildAttendance, ChildHealthRecord, ClassAttendanceResult } from './types';

/**
 * In a pair such as "ID:id" the app's name comes first and the service's second.
 */
const ROW = ['ID:id', 'fk_child', 'fk_class', 'status', 'remarks', 'date', 'time'];
const CHECK_IN_OUT = [
  ...['ID:id', 'type:type_string', 'status:status_string', 'source:source_string'],
  ...['date', 'time', 'remarks', 'fk_staff', 'decline_others', 'fk_reason_code'],
];
const NAME = ['firstname', 'lastname'];
const PERSON = ['ID:id', ...NAME];

type Reply = Pick<HttpReply, 'data'>;

/**
 * A missing on_leave counts as false. An absent parent or guardian stays absent instead of
 * becoming an empty object.
 */
const checkInOutOf = (record: any) =>
  ({
    ...retrieveObjectMapper(record, CHECK_IN_OUT),
    onLeave: record.on_leave ?? false,
    parent: record.parent && retrieveObjectMapper(record.parent, NAME),
    guardian: record.guardian && retrieveObjectMapper(record.guardian, PERSON),
  }) as CheckInOut;

/** The service's rows of attendance, each with all check-ins of its child, as the GraphQL backend answers them. */
export function transformMSClassAttendance(rows: Reply, checkInOuts?: Reply): ClassAttendanceResult {
  // The check-ins are keyed by child: a row with fk_child 7 takes the entry under 7. Several days
  // of that child each get the full list, and a child without an entry gets a total of 0 and no
  // check-ins.
  const listOfChild = (id: number) => {
    const found = checkInOuts?.data?.data?.[id];
    return { totalCount: found?.totalCount ?? 0, data: (found?.data ?? []).map(checkInOutOf) };
  };
  const data = (rows.data?.data ?? []).map((row: any) => ({
    ...retrieveObjectMapper(row, ROW),
    child: { checkInOuts: listOfChild(row.fk_child) },
  })) as ChildAttendance[];
  return { data: { getClassAttendance: { totalCount: rows.data?.totalCount ?? 0, data } } };
}

/**
 * Date and time are both rewritten in DATETIME_FORMAT, so later code can read them in one form.
 */
export const transformMsHealthData = (reply: Reply): ChildHealthRecord[] =>
  (reply.data?.data ?? []).map(({ child, health_check_records }: any) => ({
    Child: retrieveObjectMapper(child, [...PERSON, 'imageKey']),
    HealthCheckRecords: (health_check_records ?? []).map((record: any) => ({
      ...retrieveObjectMapper(record, ['ID:id', 'health_types', 'remarks', 'value']),
      date: formatDate(record.date, DATETIME_FORMAT),
      time: formatDate(record.time, DATETIME_FORMAT),
    })),
  }));
