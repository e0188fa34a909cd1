import { listOf, mapBy, paged, serviceForm } from '../../core/query';
import { presignedURL } from '../../core/presign';
import { today } from '../../core/time';
import type { App, Caller, Data } from '../../core/types';
import { classes, levels } from '../../family';
import { childrenOf, relationsOfChild } from '../children';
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

/** The caller's own among the asked children. */
const asked = (caller: Caller, ids: number[] = []) => childrenOf(caller).filter(({ ID }) => ids.includes(ID));

export function childServices(app: App) {
  app.get('/child/v1/find-all-children-by-parent', c => {
    const caller = c.get('caller');
    const children = childrenOf(caller).map(child => ({
      ...serviceForm(child),
      image_key_presigned_url: presignedURL(caller.origin, child.imageKey),
    }));
    return c.json(listOf(children));
  });

  app.post('/child/v1/get-by-child-ids', async c => {
    const { childIds } = await c.req.json();
    return c.json(listOf(asked(c.get('caller'), childIds).map(child => ({ child: serviceForm(child) }))));
  });

  app.post('/child/v1/child-level/get-level-by-child-ids', async c => {
    const { childIds } = await c.req.json();
    const rows = asked(c.get('caller'), childIds)
      .filter(({ fkLevel }) => fkLevel)
      .map(({ ID, fkCentre, fkLevel }) => ({ id: ID * 100 + fkLevel!, fk_child: ID, fk_centre: fkCentre }));
    return c.json(listOf(rows));
  });

  app.post('/child/v1/child-level/get-child-level-at-by-child-ids', async c => {
    const { child_ids } = await c.req.json();
    const children = asked(c.get('caller'), child_ids).filter(({ fkLevel }) => fkLevel);
    return c.json({
      data: Object.fromEntries(children.map(child => [child.ID, named(levels, child.fkLevel)])),
    });
  });

  app.post('/child/v1/child-class/get-child-class-at-by-child-ids', async c => {
    const { child_ids } = await c.req.json();
    const children = asked(c.get('caller'), child_ids).filter(({ fkClass }) => fkClass);
    return c.json({
      data: Object.fromEntries(children.map(child => [child.ID, named(classes, child.fkClass)])),
    });
  });

  app.post('/user/v1/child-relations/get-by-child-ids', async c => {
    const caller = c.get('caller');
    const { child_ids } = await c.req.json();
    const relations = asked(caller, child_ids).map(child => {
      const ties = relationsOfChild(caller.data, child);
      return [
        child.ID,
        {
          child_relation: listOf(ties.map(({ ID, parent }) => ({ id: ID, fk_parent: parent.ID }))),
          parent: listOf(
            ties.map(({ parent: { ID, firstname, lastname, identificationNo } }) =>
              serviceForm({ ID, firstname, lastname, identificationNo }),
            ),
          ),
        },
      ];
    });
    return c.json({ data: Object.fromEntries(relations) });
  });
}

const named = (all: { ID: number; label: string }[], id: number | null) => {
  const found = all.find(({ ID }) => ID === id);
  return found && { id: found.ID, label: found.label };
};

const base = '/health-attendance/v1';

export function attendanceServices(app: App) {
  app.post(`${base}/check-in-out/get-by-children-id`, async c => {
    const caller = c.get('caller');
    const { child_ids } = await c.req.json();
    const ids = asked(caller, child_ids).map(({ ID }) => ID);
    return c.json(mapBy(ids, id => checkInList(caller.data, checkInsOf(caller.data, id, today()))));
  });

  app.post(`${base}/check-in-out/child/find-child-check-in-out`, async c => {
    const caller = c.get('caller');
    const { child_ids, from, to } = await c.req.json();
    const days = [{ gte: from.slice(0, 10), lte: to.slice(0, 10) }];
    const ids = asked(caller, child_ids).map(({ ID }) => ID);
    return c.json({ data: mapBy(ids, id => checkInList(caller.data, checkInsOf(caller.data, id, days))) });
  });

  app.post(`${base}/check-in-out/child/add-child-check-in-out`, async c => {
    const body = await c.req.json();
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
    return c.json(listOf(attendanceOf(c.get('caller'), filter, idClasses).map(serviceForm)));
  });

  app.post(`${base}/attendance/get-count-class-attendance`, async c => {
    const { filter, idClasses } = await c.req.json();
    return c.json(countAttendance(attendanceOf(c.get('caller'), filter, idClasses)));
  });

  app.get(`${base}/child-health/get-child-health-records`, c => {
    const { childID, fromDate, toDate, page, perPage } = c.req.query();
    const records = healthRecords(c.get('caller'), childID, fromDate, toDate, { page, perPage });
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

export const healthRecords = (caller: Caller, child: unknown, from: string, to: string, page: object) =>
  healthChecksOf(caller, child, from, to).map(({ child: Child, checks }) => ({
    Child,
    HealthCheckRecords: paged(checks, page).data,
  }));
