import { attendanceDays } from './attendanceDays';
import { transformMSClassAttendance, transformMsHealthData } from './serviceReplies';
import { shownChecks } from './shownChecks';

const row = (id: number, fk_child: number, date: string) => ({
  id,
  fk_child,
  fk_class: 5,
  status: null,
  date,
});
const check = (id: number, type_string: string, date: string) => ({
  ...{ id, type_string, date, status_string: 'verified', source_string: 'manual', time: `${date} 08:10:00` },
  guardian: { id: 3, firstname: 'Lee' },
});

test('a service’s attendance becomes days, each with its own check-ins', () => {
  const rows = [row(2, 1, '2025-03-04'), row(1, 1, '2025-03-03'), row(3, 9, '2025-03-03')];
  const checks = [check(11, 'check_in', '2025-03-03'), check(12, 'check_out', '2025-03-04')];
  const reply = { data: { data: { 1: { totalCount: 2, data: checks } } } };
  const { data, totalCount } = transformMSClassAttendance({ data: { data: rows, totalCount: 3 } }, reply)
    .data!.getClassAttendance!;
  expect(totalCount).toBe(3);
  expect(data[0].child!.checkInOuts).toEqual(data[1].child!.checkInOuts);
  expect(data[2].child!.checkInOuts).toEqual({ totalCount: 0, data: [] });

  const days = attendanceDays(data).map(({ checkIn, checkOut }) => [checkIn, checkOut]);
  expect(days).toMatchObject([
    [[], [{ ID: 12, type: 'check_out', onLeave: false, status: 'verified', source: 'manual' }]],
    [[{ ID: 11, guardian: { ID: 3, firstname: 'Lee' } }], []],
    [[], []],
  ]);
});

test('missing lists of the service are empty', () => {
  const none = { data: { getClassAttendance: { totalCount: 4, data: [] } } };
  expect(transformMSClassAttendance({ data: { data: null, totalCount: 4 } })).toEqual(none);
  expect(transformMsHealthData({ data: { data: null } })).toEqual([]);
  const ann = { child: { id: 1, firstname: 'Ann', imageKey: 'a.png' }, health_check_records: null };
  expect(transformMsHealthData({ data: { data: [ann] } })).toMatchObject([
    { Child: { ID: 1, firstname: 'Ann', imageKey: 'a.png' }, HealthCheckRecords: [] },
  ]);
});

test.each([
  ['others', undefined],
  ['rash,others', ['Rash', 'Something else']],
  ['unheard-of', undefined],
  ['cough,unheard-of', ['Cough']],
])('a check of %j shows %j', (healthTypes, descriptions) => {
  const codes = [
    { ID: 1, label: 'rash', description: 'Rash' },
    { ID: 2, label: 'others', description: 'Something else' },
    { ID: 3, label: 'cough', description: 'Cough' },
  ];
  expect(shownChecks([{ healthTypes }], codes)[0]?.descriptions).toEqual(descriptions);
});
