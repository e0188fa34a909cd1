/*
 * Offers check-ins, attendance and health records as HTTP routes that answer in the service form
 * of the data. Each handler takes the caller from the request context, which has to be set before
 * these routes run, then renames the body's fields and calls the functions in `records`. Reads are
 * narrowed to the caller's own children, and writes go through `recordCheckIn`, the same path that
 * the GraphQL mutations take. A refused write throws, so a handler that reaches its answer has
 * succeeded.
 */
import { listOf, mapBy, paged, serviceForm } from '../../core/query';
import { today } from '../../core/time';
import type { App, Caller, Data } from '../../core/types';
import { ownChildren } from '../children/relations';
import {
  attendanceOf,
  bringer,
  type CheckIn,
  checkInsOf,
  codeIsValid,
  countAttendance,
  healthChecksOf,
  recordCheckIn,
} from './records';

/**
 * Adds the fields that a service answer has beyond the stored record. When nobody matches
 * `droppedBy`, `parent` is undefined and JSON leaves the key out, whereas `guardian` is sent as
 * null.
 */
const serviceCheckIn = (data: Data, record: CheckIn) => {
  const parent = bringer(data, record);
  return {
    ...serviceForm(record),
    type_string: record.type,
    status_string: record.status,
    source_string: record.source,
    fk_staff: null,
    decline_others: '',
    fk_reason_code: null,
    parent: parent && { firstname: parent.firstname, lastname: parent.lastname },
    guardian: null,
  };
};

const checkInList = (data: Data, records: CheckIn[]) =>
  listOf(records.map(record => serviceCheckIn(data, record)));

const base = '/health-attendance/v1';

export function attendanceServices(app: App) {
  app.post(`${base}/check-in-out/get-by-children-id`, async c => {
    const caller = c.get('caller');
    const { child_ids } = await c.req.json();
    // Ids of other families' children drop out silently here, where a write would refuse the whole
    // request.
    const ids = ownChildren(caller, child_ids).map(({ ID }) => ID);
    // Covers today only; other days are served by the route below. The map is the whole answer
    // here, while that route puts it under `data`.
    return c.json(mapBy(ids, id => checkInList(caller.data, checkInsOf(caller.data, id, today()))));
  });

  app.post(`${base}/check-in-out/child/find-child-check-in-out`, async c => {
    const caller = c.get('caller');
    const { child_ids, from, to } = await c.req.json();
    // Both `from` and `to` have to be texts, since `slice` is called on them directly. The range
    // has the same shape as a GraphQL `date` filter, so `checkInsOf` treats the two alike.
    const days = [{ gte: from.slice(0, 10), lte: to.slice(0, 10) }];
    const ids = ownChildren(caller, child_ids).map(({ ID }) => ID);
    return c.json({ data: mapBy(ids, id => checkInList(caller.data, checkInsOf(caller.data, id, days))) });
  });

  app.post(`${base}/check-in-out/child/add-child-check-in-out`, async c => {
    const body = await c.req.json();
    // The body has not been checked against any schema at this point; `recordCheckIn` checks the
    // children, the centre and the type.
    const value = recordCheckIn(c.get('caller'), {
      idChildren: body.child_ids,
      idCentre: body.centre_id,
      checkInOutType: body.check_in_out_type,
      droppedBy: body.dropped_by,
      remarks: body.remarks,
      source: body.source,
      at: body.at,
    });
    return c.json({ value });
  });

  app.post(`${base}/check-in-out/child/guardian-add-child-check-in-out`, async c => {
    const body = await c.req.json();
    // Differs from the route above in two fields: the guardian takes the place of `droppedBy`, and
    // the source is read from `check_in_out_source`.
    const value = recordCheckIn(c.get('caller'), {
      idChildren: body.child_ids,
      idCentre: body.centre_id,
      checkInOutType: body.check_in_out_type,
      guardianID: body.guardian_id,
      remarks: body.remarks,
      source: body.check_in_out_source,
      at: body.at,
    });
    return c.json({ value });
  });

  app.post(`${base}/check-in-out/check-valid-qr-code-expiration`, async c => {
    const { ciosToken } = await c.req.json();
    return c.json({ is_valid: codeIsValid(c.get('caller').data, ciosToken) });
  });

  app.post(`${base}/attendance/get-class-attendance`, async c => {
    const { filter, idClasses } = await c.req.json();
    // Returns all matching rows without paging, unlike the GraphQL query over the same function.
    return c.json(listOf(attendanceOf(c.get('caller'), filter, idClasses).map(serviceForm)));
  });

  app.post(`${base}/attendance/get-count-class-attendance`, async c => {
    const { filter, idClasses } = await c.req.json();
    return c.json(countAttendance(attendanceOf(c.get('caller'), filter, idClasses)));
  });

  app.get(`${base}/child-health/get-child-health-records`, c => {
    const { childID, fromDate, toDate, page, perPage } = c.req.query();
    const records = healthRecords(c.get('caller'), childID, fromDate, toDate, { page, perPage });
    // Only these four fields of the child are passed on; the rest of the stored child stays out of
    // the answer.
    return c.json(
      listOf(
        records.map(({ Child: { ID, firstname, lastname, imageKey }, HealthCheckRecords }) => ({
          child: { id: ID, firstname, lastname, imageKey },
          health_check_records: HealthCheckRecords.map(serviceForm),
        })),
      ),
    );
  });
}

/**
 * Shared with the GraphQL resolver, which is why the keys are spelt like the fields of
 * `ChildHealthRecord`. Each child's checks are paged separately, so a page size of 5 can give up
 * to 5 checks for each child. The paged total is dropped and only the rows are kept.
 */
export const healthRecords = (caller: Caller, child: unknown, from: string, to: string, page: object) =>
  healthChecksOf(caller, child, from, to).map(({ child: Child, checks }) => ({
    Child,
    HealthCheckRecords: paged(checks, page).data,
  }));
